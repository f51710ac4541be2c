// What the guild's contests share with each other and with the scene.
#pragma once

#include "world/World.h"

namespace world {

// The cart that a player escorts; null while he has none. His client drives it.
struct Escorted {
    Ref<config::PlayerVo> cart;
};

// A blow at somebody's cart, which pays the robber. Returns the health that the cart has left.
int32_t robCart(Player& owner, Player& robber, int32_t amount);

// Casts a skill of the cart or of the seal. False for any other skill.
bool castContestSkill(Player& player, int32_t skillId);
// Nothing is paid while the skill is not `usable`.
void defineContestSkill(World& world, int32_t skillId, std::function<bool(Player&)> usable,
                        World::Handler effect);

struct SkillCount {
    int32_t freeUses = 0, paidUses = 0;
};
SkillCount& skillCount(Player& player, int32_t skillId);

struct BossRaid {
    int32_t activity, map, seconds;
    std::vector<int32_t> bosses; // rows of monsterInfo
};
// Takes a player to bosses whose lost health the damage board shows.
void openBossRaid(Player& player, const BossRaid& raid);

// Counts a player's fall in the guild league. `rival` is null when a monster felled him.
void countFall(Player& player, Player* rival);

// The guild that holds a territory's altar; 0 for any other figure.
int32_t altarHolder(World& world, int32_t figure);
// Whether the siege bars the way into this map.
bool isBarred(World& world, int32_t map);

// Takes a player back to the city.
void leaveContest(Player& player);

} // namespace world
