/*
 * Keeps what the server reports about the guild's activities, league and territories, and checks
 * the hero's own requests before they go out. Replies come in through the handlers registered in
 * addContestCommands, which store them in unityStore() and then signal the listeners. In the other
 * direction, start, bet, enter and flyToAltar return early on a refusal and leave the store alone,
 * so their effect shows only once a reply has arrived.
 */
#include "modules/guild/ContestLogic.h"

#include "config/FeatureRecords.h"
#include "config/StaticRecords.h"
#include "config/TimeHelpers.h"
#include "config/events/UnityActionEvent.h"
#include "config/events/UnityEventLists.h"
#include "framework/Application.h"
#include "modules/guild/UnityData.h"
#include "modules/guild/UnityLogic.h"
#include "modules/guild/UnityNetLogic.h"
#include "modules/map/MapNetLogic.h"
#include "modules/scene/ShieldOperateManager.h"
#include "modules/update/LitePackage.h"
#include "net/Handlers.h"
#include "net/messages/SmallActionType.h"
#include "stores/CustomPools.h"
#include "stores/UnityCustonRoles.h"
#include "stores/UnityLinkManage.h"
#include "widgets/Refuse.h"
#include "widgets/Throttle.h"
#include "widgets/View.h"

namespace modules::guild {

using config::UtcUtil;
using scene::ShieldOperateManager;
using scene::ShieldType;
using stores::CustomPools;

namespace {

// Two of the codes that resultText puts into words; 2 and 3 are the victories of the red and the
// blue team.
enum Result : uint32_t { undecided = 1, bye = 4 };

// The store keeps the latest information, into which a successful start is entered.
void keepActivities(Ref<net::UnityActivityInfoReceVo> reply) {
    // A reference to the stored pointer, so that assigning to it below replaces the record in the
    // store.
    auto& info = unityStore().unityActivityInfo;
    if (reply->action == reply->REQUEST_ACTIVITY_INFO) {
        info = reply;
    } else if (reply->action == reply->START_ACTIVITY && reply->result == 0) {
        // A start can be reported before any information has arrived; the reply then serves as the
        // record.
        if (!info) info = reply;
        info->activityType = reply->activityType;
        info->endSecond = reply->endSecond;
        // Types count from 1, so type 3 is at index 2. Type 0 wraps round to a huge index and
        // fails the size check.
        if (const size_t index = reply->activityType - 1; index < info->amounts.size()) {
            auto& starts = *info->amounts[index];
            // Stops at the maximum: 2 uses of 2 stay 2.
            starts.useAmount = std::min(starts.useAmount + 1, starts.maxAmount);
        }
    } else {
        // A failed start or another action has changed nothing, so no signal is sent.
        return;
    }
    stores::UnityLinkManage::updateUnityActivity();
}

// The list comes in parts: BEGIN empties the store, each MOVING adds its entries, and END signals
// the listeners. They are therefore not told of a list that is half filled.
void keepSignUps(Ref<net::LeagueSignInfoReceVo> reply) {
    if (reply->cAction == reply->BEGIN) unityStore().clearLeagueSign();
    if (reply->cAction == reply->END) stores::UnityLinkManage::updateUnityLeague();
    if (reply->cAction != reply->MOVING) return;
    unityStore().leagueSignInfoVo = reply;
    for (const auto& entry : reply->vos) unityStore().leagueSigns.add(entry);
}

// The record and the schedule are kept apart, so that a new one does not displace the other. Both
// share one signal, which does not say which of them has changed.
void keepMatches(Ref<net::LeagueProcessReceVo> reply) {
    if (reply->sAction == reply->SYNC_RECORD) unityStore().leagueRecordVo = reply;
    if (reply->sAction == reply->SYNC_SCHEDULE) unityStore().leagueScheduleVo = reply;
    ContestLinks::updateMatches();
}

void keepLands(const net::UnityLandReceVo& reply) {
    unityStore().lands = reply.lands;
    ContestLinks::updateLands();
}

} // namespace

void addContestCommands(framework::Application& application) {
    application.addCommand(config::UnityActionEvent::MSG_UNITY_ACTIVITY_INFO, keepActivities);
    application.addCommand(config::UnityEventLists::MSG_UNITY_LEAGUE_SIGNINFO_COMMAND, keepSignUps);
    application.addCommand(config::UnityEventLists::MSG_UNITY_LEAGUE_PROCESS_COMMAND, keepMatches);
    application.addCommand(UiEvent::MSG_UNITY_LAND, keepLands);
    net::SmallActions::handlers[net::PlayerSmallActionType::MSG_UNITY_ACTIVITY_INFO].on(
        &application, [](const net::PlayerSmallActionReceiveVo& answer) {
            stores::UnityLinkManage::updateUnityTimeActivity(uint32_t(answer.params[1]));
        });
}

uint32_t UnityActivityLogic::runningKind() {
    const auto& info = unityStore().unityActivityInfo;
    // Once no seconds are left the kind reads as 0, although its type may still be in the store.
    // No message about the end is needed.
    return info && UtcUtil::getSeconds(info->endSecond) > 0 ? info->activityType : 0;
}

std::string UnityActivityLogic::gateText(int32_t kind) {
    constexpr int32_t byScore = 1, byLevel = 2;
    // A kind without a row, or with another value of `choose`, falls through to the last text and
    // counts as closed. With a required score of 5000, a guild at 4999 gets the text and one at
    // 5000 gets the empty string.
    const auto* const row = CustomPools::staticData().unityActivity.find(kind);
    if (row && row->choose == byScore)
        return int64_t(unityRecord().warScore) >= row->score
                   ? ""
                   : "帮派战力达到" + std::to_string(row->score) + "开启";
    if (row && row->choose == byLevel)
        return int64_t(unityRecord().unityLevel) >= row->level
                   ? ""
                   : "帮派等级达到" + std::to_string(row->level) + "开启";
    return "暂未开放";
}

bool UnityActivityLogic::isPerOpenActivity() {
    // Without a hero the answer is no, and no reason is shown.
    if (!stores::hero()) return false;
    const int32_t job = stores::hero()->unityJob;
    return job == UnityJobType::LEADER || job == UnityJobType::SUB_LEADER ||
           refuse("你不是帮主或者副帮主，无权开启活动");
}

void UnityActivityLogic::start(int32_t kind) {
    // The rights come first, so that an ordinary member is not told about the running activity
    // instead.
    if (!isPerOpenActivity()) return;
    if (runningKind() != 0) return hint("只能同时开启一个活动");
    UnityNetLogic::StartUnityActivity(kind);
}

std::string LeagueLogic::groupText(uint32_t group) {
    constexpr std::pair<uint32_t, std::string_view> groups[] = {{0xff00f0, "定级赛"},
                                                                {0xff0000, "王者组"},
                                                                {0x00feff, "绝杀组"},
                                                                {0xffff00, "决赛组"},
                                                                {0xa4a4a4, "已出局"}};
    // Groups count from 1: 1 is the first entry and 5 the last. For 0 the unsigned subtraction
    // wraps round, so it ends up as ungrouped, just like 6.
    return group - 1 < std::size(groups) ? inColour(groups[group - 1].first, groups[group - 1].second)
                                         : inColour(colours::white, "未分组");
}

std::string LeagueLogic::resultText(uint32_t result) {
    constexpr std::pair<uint32_t, std::string_view> results[] = {
        {0xa4a4a4, "未出"}, {RED, "红队胜"}, {BLUE, "蓝队胜"}, {0xffffff, "轮空"}};
    // The same way of counting; 0 and anything above 4 give a single space.
    return result - 1 < std::size(results) ? inColour(results[result - 1].first, results[result - 1].second)
                                           : " ";
}

std::string LeagueLogic::dayText(uint32_t time) {
    return UtcUtil::getDateStr(time, "MM月DD日", false);
}

std::string LeagueLogic::periodText(uint32_t start, uint32_t end) {
    // Applies one pattern to both times, so the days come first and the hours follow in brackets,
    // as in 24.03.01-24.03.07(19:00-20:00).
    const auto span = [=](std::string_view pattern) {
        return UtcUtil::getDateStr(start, pattern) + "-" + UtcUtil::getDateStr(end, pattern);
    };
    return span("YY.MM.DD") + "(" + span("hh:mm") + ")";
}

bool LeagueLogic::offersBet(const net::LeagueProcessVo& match, uint32_t guildId) {
    // `nParam` is the guild that has been voted for, or 0. After a vote for guild 7 its button
    // stays enabled while the opponent's is disabled; pressing it again only brings the hint from
    // bet.
    return match.cResult != bye && (match.nParam == 0 || match.nParam == guildId);
}

void LeagueLogic::bet(const net::LeagueProcessVo& match, uint32_t guildId) {
    constexpr int32_t stake = 10;
    if (match.nParam > 0) return hint("该组对战已投票");
    if (match.cResult != undecided) return hint("该组对战已结束或轮空");
    // The stake is only checked here. The request names the guild and no amount.
    if (!affords(Price::ingots(stake))) return;
    // Asked last, when nothing else stands in the way of the request.
    if (isThrottled(UnityData::UNITY_LEAGUE_VOTE_CD)) return;
    UnityNetLogic::reqLeagueVote(int32_t(guildId));
}

void LeagueLogic::enter() {
    if (!UnityLogic::isCanEnterLeague() || !ShieldOperateManager::allows(ShieldType::UNITY_LEAGUE)) return;
    if (isThrottled(LEAGUE_ENTER_CD)) return;
    UnityNetLogic::reqLeagueEnter();
}

void flyToAltar(const net::UnityLandVo& land) {
    if (!ShieldOperateManager::allows(ShieldType::UNITYLAND)) return;
    const auto* const map = CustomPools::staticData().mapConfig.find(land.mapId);
    // Both the map and the altar's static row are needed, since the row holds the landing point.
    // If either is unknown, nothing happens.
    const auto* const altar = land.getStaticVo();
    if (!map || !altar) return;
    // The hero must not be sent to a map whose scene is not installed, so fix takes the place of
    // the flight.
    if (update::LitePackage::lacksScene(map->scene)) return update::LitePackage::fix();
    map::MapNetLogic::flyTo(land.mapId, altar->flyX, altar->flyY);
}

} // namespace modules::guild
