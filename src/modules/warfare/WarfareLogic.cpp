/*
 * Decides whether the hero may sign up, vote or look at the pairings, builds the texts for phases
 * and times, and paces the sign-up reminders. The checks read the server's schedule through info()
 * and answer false while it is null. judgeQuickSignIn and followCalendar share the reminder
 * record: the first counts reminders, the second clears them when the day changes.
 */
#include "modules/warfare/WarfareLogic.h"

#include "config/CommonData.h"
#include "config/ServerClock.h"
#include "config/TimeHelpers.h"
#include "modules/warfare/WarfareNetAction.h"
#include "platform/core/Clock.h"
#include "platform/text/Markup.h"
#include "stores/CustomPools.h"
#include "stores/Hero.h"
#include "stores/WarRoles.h"
#include "stores/WarfareCommon.h"
#include "widgets/Price.h"
#include "widgets/Refuse.h"

namespace modules::warfare::WarfareLogic {

using config::CommonData;
using stores::hero;
using stores::WarfareCommon;
using widgets::refuse;

// Null without a hero as well as without a schedule. A caller that has tested it may therefore use
// hero() directly.
static const net::WarfareInfoReceVo* info() {
    return hero() ? stores::CustomPools::warfarePools().warfareInfoReceVo.get() : nullptr;
}

bool hasSignedUp() {
    return info() && info()->nSignUpType == 1;
}

bool isCanSignIn(bool showHint) {
    if (!info()) return false;
    if (hasSignedUp()) return refuse("已经报名", showHint);
    if (hero()->level < int64_t(info()->sNeedLev)) return refuse("等级不足,不能报名", showHint);
    return true;
}

bool isCanVote() {
    constexpr int32_t ingotsForVote = 10;
    if (!info()) return false;
    // The level is tested before the price, so a hero who is too low learns that reason first.
    if (hero()->level < int64_t(info()->sVoteLev))
        return refuse(std::to_string(info()->sVoteLev) + "级以下不能投票");
    return widgets::affords(widgets::Price::ingots(ingotsForVote));
}

bool isCanShowVoteGroup() {
    if (!info()) return false;
    const int64_t now = config::serverSeconds();
    // Both ends are inclusive, from the start of the sign-up to the end of the fights.
    return (now >= info()->nSignUpBegTime && now <= info()->nFightEndTime) || refuse("非活动时间");
}

std::string getStatusStr(int32_t status) {
    // Used by grouping and fights alone; round 3 gives "第3轮" above the phase.
    const std::string round = "第" + std::to_string(WarfareCommon::roundCount) + "轮\n";
    switch (status) {
    case WarfareCommon::SIGN_UP:
        return "比武\n报名";
    case WarfareCommon::VOTE:
        return "比武\n投票";
    case WarfareCommon::GROUPING:
        return round + "分组";
    case WarfareCommon::FIGHTS:
        return round + "战斗";
    case WarfareCommon::PRIZES:
        return "比武\n发奖";
    }
    return "";
}

std::string getTimeStr(uint32_t begin, uint32_t end) {
    using config::UtcUtil;
    // The date needs milliseconds. The product is taken in 64 bits because current seconds times
    // 1000 do not fit in 32.
    const auto weekday = config::UtcUtil::getDay(platform::localDate(begin * int64_t(1000)).weekday);
    const std::string span = UtcUtil::getDateStr(begin, "hh:mm") + " - " + UtcUtil::getDateStr(end, "hh:mm");
    return "周" + std::string(weekday) + platform::coloured("#00ff00", span) + "间";
}

int32_t judgeQuickSignIn() {
    constexpr int64_t minute = 60'000, remindedSpan = 5 * minute;
    constexpr int32_t mostReminders = 5;
    if (!info()) return 0;
    auto& quick = WarfareCommon::getInstance().quick;
    const int64_t now = CommonData::systemDate, left = info()->nSignUpEndTime * int64_t(1000) - now;
    // A reminder is due in the last five minutes, at least one minute after the previous one, and
    // at most five times.
    if (left < 0 || left > remindedSpan || now - quick.oldTime < minute || quick.count >= mostReminders)
        return 0;
    quick = {quick.count + 1, now};
    // Rounds up to whole minutes: 61,000 ms left give 120,999 / 60,000 = 2.
    return int32_t((left + minute - 1) / minute);
}

void followCalendar() {
    if (!hero() || CommonData::systemDate == 0) return;
    WarfareCommon& tournament = WarfareCommon::getInstance();
    const int32_t today = config::serverDate().day;
    // Stores today and yields the day of the previous tick. A zero means there was no earlier
    // tick, so the first one just records the day.
    const int32_t before = std::exchange(tournament.dayOfLastTick, today);
    if (before == 0 || before == today) return;
    tournament.quick = {};
    WarfareNetAction::requestWarfareTime();
}

} // namespace modules::warfare::WarfareLogic
