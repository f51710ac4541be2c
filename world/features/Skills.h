// What the scene and the skill books need to know of a player's skills.
#pragma once

#include "world/Services.h"

namespace world {

// Takes the mana and starts the cool-down. False, with nothing taken, if he cannot cast the skill now.
bool beginCast(Player& player, int32_t skillId);
// What the skill makes of the player's attack.
int64_t skillAttack(Player& player, int32_t skillId);
// Adds what a passive skill or one of a guild gives at this level, with its combat power.
void addSkillBonus(Bonus& bonus, int32_t skillId, int32_t level);
// A skill that nobody learns, such as one of a dungeon. `cast` takes its price and applies it, or refuses.
void addSpecialSkill(World& world, int32_t skillId, std::function<bool(Player&)> cast);
// The ids of the three active skills of his sex.
std::array<int32_t, 3> activeSkills(const Player& player);
// Each of them becomes the one of the other sex, at the same level.
void swapActiveSkills(Player& player);
// Sends the combat power of his skills and books.
void sendSkillScore(Player& player);
// What the books in its slots make of the damage of a skill.
double withBooks(Player& player, int32_t skillId, double damage);
// The combat power of the books that are set into slots.
int32_t bookScore(Player& player);

// Gives the player a skill at level 1, unless he has it. It may be a pet's.
void teachSkill(Player& player, int32_t id);

} // namespace world
