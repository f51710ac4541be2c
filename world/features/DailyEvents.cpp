// The activities that need no feature of their own: the skirmishes of the calendar, the ranking contests, and
// the counts of the exit reminder.

#include "net/messages/RankMessages.h"
#include "world/Feature.h"
#include "world/features/Activities.h"
#include "world/features/Dungeons.h"
#include "world/features/Social.h"

namespace world {

namespace {

constexpr int32_t secondsADay = 86'400;
constexpr int32_t thief = 13208, swordswoman = 13209, demon = 13210, peach = 600001;

// An activity on a map of its own: whoever beats two waves of its foes gets peaches.
struct Skirmish {
    int32_t type, map, foe, firstWave, secondWave, peaches;
};
constexpr Skirmish skirmishes[] = {
    {1101, 2320, thief, 3, 5, 5},       {1102, 2321, swordswoman, 1, 2, 3}, {1103, 2322, demon, 4, 6, 10},
    {1104, 2323, swordswoman, 2, 3, 5}, {1105, 2324, thief, 2, 4, 8},       {1106, 2325, demon, 2, 3, 20},
};

void enterSkirmish(Player& player, const Skirmish& skirmish) {
    DungeonPlan plan{.map = skirmish.map,
                     .seconds = activitySecondsLeft(player.world, skirmish.type),
                     .level = player.role->level,
                     .waves = {{{skirmish.foe, skirmish.firstWave}}, {{skirmish.foe, skirmish.secondWave}}}};
    plan.begun = [&player, &skirmish](Dungeon&) { sendActivityTime(player, skirmish.type); };
    plan.cleared = [&player, &skirmish](Dungeon& run) {
        giveItem(player, peach, skirmish.peaches);
        finishActivity(run, skirmish.type);
    };
    openDungeon({&player}, std::move(plan));
}

// Every row of the table is a contest. The first ended yesterday, and each further one ends a day later.
net::RankActivityReveCellVo contest(World& world, int32_t id) {
    constexpr int32_t closingHour = 12; // UTC
    int32_t end = (serverTime(world) / secondsADay - 1) * secondsADay + closingHour * 3600;
    for (const auto& [key, row] : tables().rank) end += key < id ? secondsADay : 0;
    return {id, end - 7 * secondsADay, end};
}

void sendContests(Player& player, const net::RankActivitySendVo&) {
    player.send<net::RankActivityReceVo>(Protocol::MSG_QUERY_RANK_ACTIVITY, [&](auto& vo) {
        vo.action = net::RankActivityReceVo::MSG_RECE_LIST;
        for (const auto& [id, row] : tables().rank) vo.cell.push_back(contest(player.world, id));
    });
}

void sendLeaders(Player& player, const net::RankActivityDetailSendVo& request) {
    constexpr size_t places = 10;
    const auto times = contest(player.world, request.activityType);
    player.send<net::RankActivityDetailReceVo>(Protocol::MSG_QUERY_RANK_ACTIVITY_DETAIL, [&](auto& vo) {
        vo.action = net::RankActivityDetailReceVo::MSG_RECE_DETAIL;
        vo.activityType = times.activityType;
        vo.beginTimeSecond = times.startTime;
        vo.endTimeSecond = times.endTime;
        for (const Player* const leader : townsfolk(player.world)) vo.cell.push_back(leader->role->name);
        vo.cell.resize(places);
    });
}

// Each of the reminders 2 to 11 offers its daily allowance from a level on.
void sendReminders(Player& player, const Params&) {
    constexpr std::pair<int32_t, int32_t> levelsAndCounts[] = {{20, 10}, {12, 5}, {12, 3},  {35, 2}, {30, 1},
                                                               {37, 5},  {25, 6}, {22, 10}, {25, 3}, {10, 1}};
    std::vector<int32_t> counts;
    for (const auto& [level, count] : levelsAndCounts)
        counts.push_back(player.role->level >= level ? count : 0);
    sendSmallAction(player, Small::MSG_RECE_EXIT_TIPS, counts);
}

} // namespace

void addDailyEvents(World& world) {
    for (const Skirmish& skirmish : skirmishes)
        defineActivity(world, skirmish.type,
                       {.join = [&skirmish](Player& player) { enterSkirmish(player, skirmish); }});
    world.answer<net::RankActivitySendVo>(Protocol::MSG_QUERY_RANK_ACTIVITY, sendContests);
    world.answer<net::RankActivityDetailSendVo>(Protocol::MSG_QUERY_RANK_ACTIVITY_DETAIL, sendLeaders);
    world.smallAction(Small::MSG_REQUEST_EXIT_TIPS, sendReminders);
}

} // namespace world
