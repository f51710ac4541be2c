// Starts and ends the timed activities (Activities.h).

#include "world/features/Activities.h"

#include "net/messages/ChatMessages.h"
#include "world/Feature.h"
#include "world/features/Dungeons.h"

#include <chrono>
#include <set>

namespace world {

namespace {

namespace chrono = std::chrono;
using net::GameHintType;

constexpr int32_t secondsADay = 86'400, zoneOffset = 8 * 3600; // the table's times are those of UTC+8

// One per world. A type is running exactly while it has an entry in `ends`, even if its end has
// just passed. `dueRows` goes by row id instead, because several rows may have the same type.
struct Activities {
    std::map<int32_t, ActivityRules> rules;
    std::map<int32_t, int32_t> ends; // of the running ones, by type
    // When the rows that are due began, by id. One that is ended early does not start again that day.
    std::map<int32_t, int32_t> dueRows;
};

// In seconds of the servers' clock; both ends belong to the span.
struct Span {
    int32_t begin, end;
};

// When a row runs on the day in which a moment lies.
std::optional<Span> spanOn(const config::ActivityVo& row, int32_t moment) {
    // A row's mode holds the kind and the day in one number: 13 is Wednesday, as weekdays count
    // from Sunday as 0, and 115 is the 15th of the month. The ranges 10 to 16 and 101 to 131 don't
    // meet.
    constexpr int32_t once = 1, daily = 2, weekly = 10, monthly = 100;
    // The offset is added before dividing, so days change at midnight in UTC+8. Moment 57,600 is
    // 16:00 UTC; with 28,800 added it makes 86,400, which is already day 1.
    const chrono::sys_days day{chrono::days((moment + zoneOffset) / secondsADay)};
    const chrono::year_month_day date(day);
    const auto dayOfMonth = int32_t(unsigned(date.day()));
    // The date as yymmdd: 5 March 2024 gives 240305. A row that runs once has its start as
    // yymmddhhmm, so 2403051930 / 10,000 matches it. That number is too big for 32 bits, hence
    // atoll.
    const int32_t stamp =
        int(date.year()) % 100 * 10'000 + int32_t(unsigned(date.month())) * 100 + dayOfMonth;
    const bool isDue = row.mode == daily || row.mode == monthly + dayOfMonth ||
                       row.mode == weekly + int32_t(chrono::weekday(day).c_encoding()) ||
                       (row.mode == once && std::atoll(row.startTime.c_str()) / 10'000 == stamp);
    if (!isDue) return std::nullopt;

    // Back to the servers' clock: day 1 begins at 86,400 - 28,800 = 57,600.
    const auto midnight = int32_t(day.time_since_epoch().count()) * secondsADay - zoneOffset;
    const auto at = [&](const std::string& field) {
        const int64_t digits = std::atoll(field.c_str());
        // A one-time row keeps hhmm in its last four digits; for the others the last two digits
        // are cut off, so 193000 becomes 1930. That is 19 * 3600 + 30 * 60 = 70,200 seconds after
        // midnight. Start and end both fall on the day of `moment`.
        const auto hhmm = int32_t(row.mode == once ? digits % 10'000 : digits / 100);
        return midnight + hhmm / 100 * 3600 + hhmm % 100 * 60;
    };
    return Span{at(row.startTime), at(row.endTime)};
}

void announce(Player& player, int32_t code, int32_t type, int32_t end) {
    hint(player, code, {0, type}, {}, std::to_string(end));
}

// Called by a timer and before a player joins, so it must do no harm when repeated within the same
// second.
void followSchedule(World& world) {
    Activities& all = world.state<Activities>();
    const int32_t now = serverTime(world);
    // Loops over a copy, because endActivity erases from `ends`. This also ends activities that
    // were started by command and have no row.
    for (const auto& [type, end] : std::map(all.ends))
        if (now > end) endActivity(world, type);
    for (const auto& [id, row] : tables().activityCfg) {
        const auto span = spanOn(*row, now);
        if (span && now >= span->begin && now <= span->end) {
            // A row seen for the first time has 0 here, which differs from its begin, so it
            // starts; later checks find the same begin and do nothing. The time left is passed on,
            // so a server that comes up in the middle of a span still ends it on time.
            if (std::exchange(all.dueRows[id], span->begin) != span->begin)
                startActivity(world, row->type, span->end - now);
        } else if (all.dueRows.erase(id) > 0) {
            // Reached once after a span, since the erase succeeds once. If the activity has ended
            // already, endActivity returns at once.
            endActivity(world, row->type);
        }
    }
}

// The level that a player needs: the strictest minLev among the rows of the type, or 0 when the
// table has none.
int32_t lowestLevel(int32_t type) {
    int32_t level = 0;
    for (const auto& [id, row] : tables().activityCfg)
        if (row->type == type) level = std::max(level, row->minLev);
    return level;
}

void join(Player& player, const Params& params) {
    followSchedule(player.world); // it may have begun since the last check
    const int32_t type = params[0], level = lowestLevel(type);
    // An unknown type gets an empty entry here, so its handler is empty and the player is told
    // that it is closed.
    const World::Handler& handler = player.world.state<Activities>().rules[type].join;
    if (!handler || !isActivityRunning(player.world, type)) return showHint(player, "该活动现在未开放");
    if (player.role->level < level) return showHint(player, std::to_string(level) + "级以上才能参加");
    handler(player);
}

void leave(Player& player, const Params& params) {
    // There is no check that the activity runs, so players can still get out after its end.
    if (const World::Handler& handler = player.world.state<Activities>().rules[params[0]].leave)
        return handler(player);
    leaveDungeon(player);
}

// "activity 1300 600" starts it for ten minutes, "activity 1300 0" ends it.
void runCommand(World& world, const std::string& arguments) {
    int32_t type = 0, seconds = 0;
    // Both numbers must be there; "activity 1300" alone is refused rather than taken as an end.
    if (std::sscanf(arguments.c_str(), "%d %d", &type, &seconds) != 2)
        throw platform::script::Failure("activity needs a type and seconds");
    seconds > 0 ? startActivity(world, type, seconds) : endActivity(world, type);
}

} // namespace

// A second definition for the same type replaces the first, unlike answers and commands.
void defineActivity(World& world, int32_t type, ActivityRules rules) {
    world.state<Activities>().rules[type] = std::move(rules);
}

void startActivity(World& world, int32_t type, int32_t seconds) {
    Activities& all = world.state<Activities>();
    const int32_t end = serverTime(world) + seconds;
    // `second` is true for a new entry. A running activity gets the new end and another hint, but
    // `began` is not called again. The end is stored first, so `began` can already ask for the
    // seconds left.
    const bool isNew = all.ends.insert_or_assign(type, end).second;
    for (const auto& player : world.game->players())
        announce(*player, isNew ? GameHintType::ACTIVITY_START : GameHintType::ACTIVITY_ING, type, end);
    if (isNew && all.rules[type].began) all.rules[type].began();
}

void endActivity(World& world, int32_t type) {
    Activities& all = world.state<Activities>();
    // Keeps `ended` to one call per run, whether the clock, the table or the command comes first.
    if (all.ends.erase(type) == 0) return;
    for (const auto& player : world.game->players()) announce(*player, GameHintType::ACTIVITY_END, type, 0);
    if (all.rules[type].ended) all.rules[type].ended();
}

bool isActivityRunning(World& world, int32_t type) {
    return world.state<Activities>().ends.contains(type);
}

int32_t activitySecondsLeft(World& world, int32_t type) {
    // Must come before the [] below, which would add an entry for a missing type and so make it
    // count as running.
    if (!isActivityRunning(world, type)) return 0;
    // Between the end and the next check the entry still exists, and the difference would be
    // negative.
    return std::max(world.state<Activities>().ends[type] - serverTime(world), 0);
}

// Tries today and the 31 days after it, and stops after the first day with a start. The set puts
// that day's starts in order, so the earliest is returned. One that has already begun doesn't
// count.
int32_t nextActivityStart(World& world, int32_t type) {
    constexpr int32_t daysAhead = 31;
    const int32_t now = serverTime(world);
    std::set<int32_t> starts;
    for (int32_t day = 0; day <= daysAhead && starts.empty(); ++day)
        for (const auto& [id, row] : tables().activityCfg)
            if (const auto span = spanOn(*row, now + day * secondsADay);
                row->type == type && span && span->begin > now)
                starts.insert(span->begin);
    return starts.empty() ? 0 : *starts.begin();
}

void sendActivityTime(Player& player, int32_t type, int32_t state, int32_t furtherSeconds) {
    sendSmallAction(player, Small::MSG_ACTIVITY_TIME,
                    {type, activitySecondsLeft(player.world, type), state, furtherSeconds});
}

void finishActivity(Dungeon& run, int32_t type) {
    constexpr int32_t secondsLeft = 10;
    // The dungeon's countdown and the panel get the same 10 seconds, so they run out together.
    run.setCountdown(secondsLeft);
    for (Player* const member : run.party()) {
        showHint(*member, "敌人已全部击退");
        sendSmallAction(*member, Small::MSG_ACTIVITY_TIME, {type, secondsLeft, 0, secondsLeft});
    }
}

void addActivities(World& world) {
    // The timer waits for the furnishing because followSchedule reads activityCfg.
    world.onFurnish([&world] { every(world, 1000, [&world] { followSchedule(world); }); });
    world.onLogin([](Player& player) {
        for (const auto& [type, end] : player.world.state<Activities>().ends)
            announce(player, GameHintType::ACTIVITY_ING, type, end);
    });
    world.smallAction(Small::MSG_ENTER_ACTIVITY, join);
    world.smallAction(Small::MSG_LEAVE_ACTIVITY, leave);
    world.addServerCommand("activity", [&world](const std::string& words) { runCommand(world, words); });
}

} // namespace world
