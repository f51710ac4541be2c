// Dungeons whose panel ranks the damage done to their bosses: that of the shadows, and the palace's vault.

#include "net/messages/ContestMessages.h"
#include "world/Feature.h"
#include "world/features/Activities.h"
#include "world/features/Contests.h"
#include "world/features/Dungeons.h"

namespace world {

namespace {

// bossHealth applies to every boss of a raid, whatever its row says, and sendDamages counts on
// that when it works out the damage.
constexpr int32_t shadows = 1107, shadowMap = 1998, firstShadow = 9001, bossHealth = 60'000, reward = 20'000;

// Kept per player. The list stays after a raid until the next one begins, so the panel can still
// be asked for the result.
struct Raid {
    std::vector<int32_t> bosses; // figures
};

// The player fights alone, so all the health that the bosses have lost is his damage.
template <class Board>
void sendDamages(Player& player, uint16_t id) {
    // With two bosses, one at 45,000 health and one gone, the total is 120,000 and the damage
    // 15,000 + 60,000 = 75,000.
    player.send<Board>(id, [&](Board& vo) {
        for (const int32_t boss : player.state<Raid>().bosses) {
            const Figure* const figure = player.world.scene->find(boss);
            vo.totalBossHp += bossHealth;
            // A figure that is no longer in the scene counts as beaten, with its full health as
            // damage.
            vo.damage += uint32_t(bossHealth - (figure ? figure->hp : 0));
        }
        vo.joinAmount = 1;
        vo.othersDamage.push_back({player.id(), player.role->name, vo.damage});
    });
}

void enterShadows(Player& player) {
    // The dungeon lasts as long as the activity has left, so someone who joins late gets less
    // time.
    const int32_t seconds = activitySecondsLeft(player.world, shadows);
    openBossRaid(player, {shadows, shadowMap, seconds, {firstShadow, firstShadow + 1}});
}

} // namespace

void openBossRaid(Player& player, const BossRaid& raid) {
    // Holds its own copy of `raid`, since the dungeon calls it when the caller's object may be
    // gone.
    const auto begin = [&player, raid](Dungeon& run) {
        // Drops the figures of an earlier raid, which would otherwise count as beaten and add to
        // the damage.
        player.state<Raid>() = {};
        // Types without a row in monsterInfo are left out, of the fight and of the ranking.
        for (const int32_t type : raid.bosses)
            if (const auto* const row = tables().monsterInfo.find(type))
                player.state<Raid>().bosses.push_back(run.spawn(Figure{.type = type,
                                                                       .name = row->title,
                                                                       .level = row->level,
                                                                       .maxHp = bossHealth,
                                                                       .strength = 10 * row->level}));
        sendActivityTime(player, raid.activity, 0, raid.seconds);
    };
    // Gives the reward first, then lets finishActivity start the short countdown.
    const auto cleared = [&player, activity = raid.activity](Dungeon& run) {
        giveExp(player, reward);
        finishActivity(run, activity);
    };
    openDungeon({&player}, {.map = raid.map, .seconds = raid.seconds, .begun = begin, .cleared = cleared});
}

void addBossRaids(World& world) {
    defineActivity(world, shadows, {.join = enterShadows});
    // The two panels ask with different actions and read different messages, but both are filled
    // from the player's one Raid.
    world.smallAction(Small::MSG_CLIQUE_RANK, [](Player& player, const Params&) {
        sendDamages<net::CliqueListReceVo>(player, Protocol::MSG_CLIQUE_RANK);
    });
    world.smallAction(Small::MSG_CITY_WAR_FB_INFO, [](Player& player, const Params&) {
        sendDamages<net::CityWarFbRece>(player, Protocol::MSG_CITY_WAR_FB);
    });
}

} // namespace world
