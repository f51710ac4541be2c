#include "modules/activity/ActivityLogic.h"

#include "config/CommonData.h"
#include "config/GameConfig.h"
#include "config/ServerClock.h"
#include "config/StaticRecords.h"
#include "config/TimeHelpers.h"
#include "config/events/ActivityEventList.h"
#include "engine/GameScene.h"
#include "modules/map/MapLogic.h"
#include "modules/scene/Seek.h"
#include "net/MessageTable.h"
#include "platform/core/Clock.h"
#include "platform/text/Markup.h"
#include "platform/utils/StringUtils.h"
#include "stores/ActivityData.h"
#include "stores/ActivityMask.h"
#include "stores/Hero.h"

#include <algorithm>
#include <chrono>

namespace modules::activity::ActivityLogic {

using config::ActivityVo;
using config::CommonData;
using config::UtcUtil;
using platform::localDate;
using platform::LocalDate;
using stores::CustomPools;

namespace {

// ActivityVo::mode. The weekday or the day of the month is added to WEEKLY and MONTHLY.
constexpr int32_t ONCE = 1, DAILY = 2, WEEKLY = 10, MONTHLY = 100;

// A time of the table, HHmmss or for ONCE yyMMddHHmm, as a number. 0 for a text that holds none.
int64_t digitsOf(std::string_view field) {
    int64_t digits = 0;
    std::from_chars(field.data(), field.data() + field.size(), digits);
    return digits;
}

// The pair of digits at a position, counted from the right.
int pairAt(int64_t digits, int position) {
    for (; position > 0; --position) digits /= 100;
    return int(digits % 100);
}

// The moment at which a clock in the server's zone shows this date and time. Hour 24 is the next midnight.
int64_t inServerZone(int year, int month, int day, int hour, int minute) {
    namespace chrono = std::chrono;
    const auto firstOfMonth = chrono::year(year) / chrono::January / 1 + chrono::months(month);
    const auto moment = chrono::sys_days(firstOfMonth) + chrono::days(day - 1) +
                        chrono::hours(hour - config::TimeZoneUtil::TIMEZONE) + chrono::minutes(minute);
    return chrono::milliseconds(moment.time_since_epoch()).count();
}

int64_t onCurrentDay(const ActivityVo& activity, std::string_view field) {
    const int64_t time = activity.mode == ONCE ? digitsOf(field) : digitsOf(field) / 100;
    const LocalDate today = config::serverDate();
    return inServerZone(today.year, today.month, today.day, pairAt(time, 1), pairAt(time, 0));
}

bool startsOn(const ActivityVo& activity, const LocalDate& day) {
    const int64_t time = digitsOf(activity.startTime);
    const LocalDate start = localDate(inServerZone(2000 + pairAt(time, 4), pairAt(time, 3) - 1,
                                                   pairAt(time, 2), pairAt(time, 1), pairAt(time, 0)));
    return start.year == day.year && start.month == day.month && start.day == day.day;
}

bool isRunning(const ActivityVo& activity) {
    return checkActivityStatus(activity) == ActivityStatus::running;
}

} // namespace

bool checkIsDay(const ActivityVo& activity, int64_t day) {
    const LocalDate date = localDate(day);
    if (activity.mode == ONCE) return startsOn(activity, date);
    if (activity.mode >= MONTHLY) return date.day == activity.mode % MONTHLY;
    return activity.mode == DAILY || activity.mode == WEEKLY + date.weekday;
}

bool checkIsToday(const ActivityVo& activity) {
    return checkIsDay(activity, CommonData::systemDate);
}

int64_t startToday(const ActivityVo& activity) {
    return onCurrentDay(activity, activity.startTime);
}

int64_t endToday(const ActivityVo& activity) {
    return onCurrentDay(activity, activity.endTime);
}

ActivityStatus checkActivityStatus(const ActivityVo& activity) {
    const auto* const hero = stores::hero();
    if (int64_t(hero ? hero->level : 0) < activity.minLev) return ActivityStatus::levelTooLow;
    const int64_t now = config::serverSeconds() * 1000;
    if (now < startToday(activity)) return ActivityStatus::notStarted;
    return now > endToday(activity) ? ActivityStatus::ended : ActivityStatus::running;
}

std::vector<int32_t> activityRank(int64_t day) {
    const auto& table = CustomPools::staticData().activityCfg;
    std::vector<int32_t> ids;
    for (const auto& [id, row] : table)
        if (checkIsDay(*row, day)) ids.push_back(id);
    std::ranges::stable_sort(ids, {}, [&](int32_t id) { return digitsOf(table.find(id)->startTime); });
    return ids;
}

int32_t getActivityNum() {
    int32_t count = 0;
    for (const auto& [id, row] : CustomPools::staticData().activityCfg)
        if (checkIsToday(*row) && isRunning(*row)) ++count;
    return count;
}

std::string getActivityUnityTime() {
    std::optional<int64_t> next;
    for (const auto& [id, row] : CustomPools::staticData().activityCfg) {
        if (row->type != stores::ActivityConstType::ACTIVITY_UNITY_LAND || !checkIsToday(*row)) continue;
        if (isRunning(*row)) return "正在进行中";
        const int64_t start = startToday(*row);
        if (start > CommonData::systemDate) next = std::min(start, next.value_or(start));
    }
    return next ? UtcUtil::getDateStr(uint32_t(*next / 1000), "hh:mm") : "已结束";
}

bool isInActivityScene() {
    const engine::GameScene* const scene = config::Pools::scene;
    return scene && CustomPools::staticData().mapActivity.find(scene->mapResRealId());
}

std::string getTimeStr(int32_t bossId) {
    const uint32_t time = CustomPools::worldBossData().getTimeById(bossId);
    const int64_t moment = time * int64_t(1000);
    if (CommonData::systemDate > moment) return "当前可前往击杀";
    const std::string clockTime = std::to_string(localDate(moment).hours) + UtcUtil::getDateStr(time, ":mm");
    return platform::coloured("#ff0000", clockTime) + "可前往击杀";
}

std::string getBossUpdateTxt() {
    constexpr int32_t colourOfMen = 9; // women have the next one
    const stores::WorldBossData& boss = CustomPools::worldBossData();
    const std::string first = boss.firstKillName.empty() ? "无" : platform::escapeMarkup(boss.firstKillName);
    const std::string last =
        boss.preBossName.empty()
            ? "无"
            : platform::coloured(config::GameConfig::channelColor(colourOfMen + boss.sex),
                                 platform::escapeMarkup(boss.preBossName));
    const bool ready = boss.getTimeById(int32_t(boss.curBossId)) <= config::serverSeconds();
    return "首次击杀：" + first + "\n上轮击杀者：" + last + "\n" + (ready ? "已刷新 可争夺" : "不可争夺");
}

void goToBoss(int32_t bossId) {
    const config::worldBossVo* const boss = CustomPools::staticData().worldBoss.find(bossId);
    if (!boss || !map::MapLogic::isCanGo(boss->mapid)) return;
    net::raise(config::ActivityEventList::CLOSE_ACTIVITY);
    scene::Seek::moveTo(boss->mapid, {boss->x, boss->y}, 0);
}

std::vector<BossPrize> getItemInfo(int32_t bossId) {
    std::vector<BossPrize> prizes;
    const config::worldBossVo* const boss = CustomPools::staticData().worldBoss.find(bossId);
    if (!boss) return prizes;
    for (const std::string* field :
         {&boss->equip1, &boss->equip2, &boss->equip3, &boss->equip4, &boss->equip5, &boss->equip6}) {
        const auto parts = platform::StringUtils::split(*field, "*");
        if (parts.size() != 3) continue;
        prizes.push_back({int32_t(digitsOf(parts[0])), int32_t(digitsOf(parts[1])), digitsOf(parts[2]) != 0});
    }
    return prizes;
}

} // namespace modules::activity::ActivityLogic
