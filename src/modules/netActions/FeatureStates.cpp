/*
 * Takes the state that the server reports for activities, guilds, city war, counters, prizes and
 * top-ups, puts it into the stores and has the views refresh. A small action finds its handler
 * through the smallActions table; the handler reads the answer's numbered parameters, writes to a
 * store and then calls a view manager or raises an event. Those calls and events carry little
 * data, so the store must hold the new values by then. An answer is only lent to its handler, so
 * one that is to be kept goes through copyOf. Votes, one game hint and three kinds of record are
 * bound beside the table.
 */
#include "modules/netActions/FeatureStates.h"

#include "config/CommonData.h"
#include "config/ServerClock.h"
#include "config/StaticRecords.h"
#include "config/events/DetailListEvents.h"
#include "config/events/HallEvents.h"
#include "config/events/LoginPrizeEvent.h"
#include "config/events/UiEvent.h"
#include "config/events/UnityEventLists.h"
#include "framework/Application.h"
#include "modules/activity/ActivityLinkManage.h"
#include "modules/activity/ActivityLogic.h"
#include "modules/activity/ActivityMask.h"
#include "modules/activity/ActivityNumCommon.h"
#include "modules/cardDream/DreamLinkManage.h"
#include "modules/challenge/ChallengeLinks.h"
#include "modules/challenge/StoryFbManage.h"
#include "modules/cityWar/CityWarNetLogic.h"
#include "modules/guild/UnityLinkManage.h"
#include "modules/hall/HallLinks.h"
#include "modules/mainUi/MainUiLogic.h"
#include "modules/netActions/GameHints.h"
#include "modules/netActions/SmallActions.h"
#include "modules/playerDetails/DetailsCommon.h"
#include "modules/social/MentorCommands.h"
#include "modules/social/SocialNetAction.h"
#include "modules/warfare/WarfareCommon.h"
#include "net/LoginNetActions.h"
#include "net/MessageTable.h"
#include "net/Ranges.h"
#include "net/messages/LoginMessages.h"
#include "platform/text/Markup.h"
#include "stores/ActivityData.h"
#include "stores/CityWarCustomData.h"
#include "stores/CustomRoles.h"
#include "stores/LoginPrizeData.h"
#include "stores/MsgInfoItems.h"
#include "stores/OnlinePools.h"
#include "stores/Queries.h"
#include "stores/QuizDataPools.h"
#include "stores/RankItems.h"
#include "stores/RechAwardPools.h"
#include "stores/SetupData.h"
#include "stores/StoryFbRoles.h"
#include "stores/UnityCustonRoles.h"
#include "widgets/Announce.h"

namespace modules::netActions {

using namespace config;
using activity::ActivityLinkManage;
using guild::UnityLinkManage;
using net::raise;
using platform::make;
using platform::Ref;
using stores::CityWarCustomData;
using stores::CustomPools;
using warfare::WarfareCommon;
using Answer = net::PlayerSmallActionReceiveVo;
using Badge = stores::MsgInfoItems;
using Type = net::PlayerSmallActionType;

namespace {

void setBadge(int32_t key, int32_t count) {
    Badge::getInstance().setMsgNum(key, count);
}

// Activities

void keepCityWarPhase(int32_t phase, int32_t secondsLeft) {
    auto& war = CityWarCustomData::getInstance();
    // The exchange stores the new phase and gives back the old one. The tip is thus raised on the
    // step into the ready phase, and not again when the server repeats that phase.
    const bool changed = std::exchange(war.warState, phase) != phase;
    if (changed && phase == CityWarCustomData::CITY_IN_WAR_READY)
        raise(UnityEventLists::SHOW_ENTER_IN_CITY_WAR_TIP);
    // endTime is the time left in milliseconds, and endDate the moment it runs out on the client's
    // copy of the server's date. The cast comes before the product because 3,000,000 seconds would
    // already be 3,000,000,000 milliseconds, more than 32 bits hold.
    war.endTime = int64_t(secondsLeft) * 1000;
    war.endDate = CommonData::systemDate + war.endTime;
    cityWar::CityWarNetLogic::queryWarState();
}

// Parameter 0 is the activity. The cases do the extra work that some activities need; there is no
// default, so any other activity goes straight on to the common update at the end.
void keepActivityTime(const Answer& answer) {
    using Activity = activity::ActivityConstType;
    // A copy, because one case rewrites a parameter and another one stores the record, while the
    // answer itself belongs to the caller.
    const auto time = copyOf(answer);
    switch (answer.params[0]) {
    case Activity::ACTIVITY_UNITY_LAND:
        CustomPools::unityCustomRoles().unityLandWarState = answer.params[2];
        break;
    case Activity::ACTIVITY_CITY_WAR:
        keepCityWarPhase(answer.params[2], answer.params[3]);
        break;
    case Activity::ACTIVITY_CITY_WAR_FB: // the panels read every countdown from parameter 1
        // Parameters {id, 0, 2, 90} become {id, 90, 2, 90} in the copy, so the common update finds
        // the 90 where it looks for a countdown.
        if (time->params.size() > 1) time->params.at(1) = answer.params[3];
        break;
    case Activity::ACTIVITY_WARFARE:
        // The store keeps the same record that is passed on below, not a second copy. It is set
        // before updateEctype runs.
        WarfareCommon::getInstance().activityVo = time;
        challenge::EctypeLinkManage::updateEctype();
        break;
    }
    ActivityLinkManage::updateActivityTime(*time);
}

void keepWarfareStatus(const Answer& answer) {
    WarfareCommon::warfareStatus = answer.params[0];
    WarfareCommon::statusTime = answer.params[1];
    WarfareCommon::roundCount = answer.params[2];
    mainUi::WarfareStatusManager::updateData();
}

// Listens by script number and uses only the result, not the answer that comes with it. The vote
// stops being pending whatever the result, so a failed one does not stay open; the views hear of
// it only at result 0.
void endVote(int32_t result) {
    WarfareCommon::getInstance().isVotting.end();
    if (result == 0) warfare::WarfareLinkManage::updateVoteRes();
}

// One hint carries two champions for two features: the first parameter is for warfare, the second
// for the quiz. No view is told from here.
void keepChampions(const net::GameHintVo& hint) {
    WarfareCommon::kingId = hint.param1;
    stores::QuizDataPools::kingId = hint.param2;
}

// Guild and city war

void keepCartAward(const Answer& answer) {
    // The window is opened by an event without data, so the award has to be in the store before
    // the event is raised.
    CustomPools::unityCustomRoles().unityCarAwardVo = copyOf(answer);
    raise(UnityEventLists::OPEN_UNITYCAR_WINDOW);
    UnityLinkManage::updateUnityCar();
}

void tellCartGone(const Answer&) {
    widgets::announce({.text = "运镖活动时间结束，你的镖车消失了", .buttons = ui::Alert::YES});
}

void keepDefenders(const Answer& answer) {
    CityWarCustomData::getInstance().seizeUnityId = answer.params[0];
    cityWar::CityWarNetLogic::queryWarState();
}

// Sets both ids to the same guild. A later MSG_CITY_WAR_CHANGE_UNITY goes to keepDefenders alone
// and moves only seizeUnityId, so preSeizeUnityId still names the holder from the last message of
// this kind.
void keepCityHolder(const Answer& answer) {
    keepDefenders(answer);
    CityWarCustomData::getInstance().preSeizeUnityId = answer.params[0];
}

void keepCitySkill(const Answer& answer) {
    // Parameter 0 is the key, so a newer answer for the same key replaces the older one and the
    // others stay.
    CityWarCustomData::getInstance().skillCounts[answer.params[0]] = copyOf(answer);
    UnityLinkManage::updateUnityCar();
}

// Counters and scores

void keepCounters(const Answer& answer) {
    // A count above 900 stands for no limit and is shown as 6: 901 gives 6, while 900 is still
    // shown as 900. This holds for the equipment badge alone; the other counts are passed on as
    // they come.
    constexpr int32_t unlimitedAbove = 900, unlimitedShownAs = 6;
    setBadge(Badge::INFO_CHALLENGE_LRM, answer.params[0]);
    setBadge(Badge::INFO_CHALLENGE_NTG, answer.params[1]);
    setBadge(Badge::INFO_CHALLENGE_TZB, answer.params[2]);
    setBadge(Badge::INFO_EQUIP, answer.params[3] > unlimitedAbove ? unlimitedShownAs : answer.params[3]);
    setBadge(Badge::INFO_SOCIAL_MAIL, answer.params[4]);
    setBadge(Badge::INFO_CHALLENGE_DRFB, answer.params[5]);
}

// The parameters are not in the order of the fields: 0 is the total, 1 the times still open and 2
// the added ones.
void keepStoryTimes(const Answer& answer) {
    auto& stories = CustomPools::storyFbRoles();
    stories.setCanTimes(answer.params[1]);
    stories.totalTimes = answer.params[0];
    stories.addTimes = answer.params[2];
    challenge::StoryFbManage::updateSweep(0);
}

void keepDreamScore(const Answer& answer) {
    // A refused request leaves the last known score and the ranking as they are.
    if (answer.result != 0) return;
    // The parameter is signed and the score is not: a value of -1 would be read as 4294967295.
    stores::RankItems::getInstance().dreamScore = uint32_t(answer.params[1]);
    cardDream::DreamLinkManage::updateDreamRankRoot();
}

// Counts today's activities that have not started yet or are running, by the server's date. The
// comparison yields 0 or 1, which is added to the count.
int32_t countActivitiesLeftToday() {
    using namespace activity;
    int32_t count = 0;
    for (const int32_t id : ActivityLogic::activityRank(CommonData::systemDate)) {
        const ActivityStatus status =
            ActivityLogic::checkActivityStatus(*CustomPools::staticData().activityCfg.find(id));
        count += status == ActivityStatus::notStarted || status == ActivityStatus::running;
    }
    return count;
}

void keepExitReminders(const Answer& answer) {
    constexpr int32_t activitiesReminder = 1, firstServerReminder = 2;
    auto& reminders = activity::ActivityNumCommon::getInstance().nums;
    // The assignment replaces the whole map, so nothing is left over from an earlier message. The
    // client works out reminder 1 itself; the server's values follow from key 2 on, parameter 0
    // under 2, parameter 1 under 3.
    reminders = {{activitiesReminder, countActivitiesLeftToday()}};
    for (size_t i = 0; i < answer.params.size(); ++i)
        reminders[firstServerReminder + int32_t(i)] = answer.params[i];
    // Reminders with nothing left are dropped, but the keys of the rest do not move: with
    // parameters {0, 4}, key 2 goes and key 3 keeps its 4.
    std::erase_if(reminders, [](const auto& reminder) { return reminder.second <= 0; });
    raise(UiEvent::MSG_EXIT_TIPS_NUM);
}

// Prizes and top-ups

void keepOnlineTime(const Answer& answer) {
    // When setWeekInfo returns false, the views are not refreshed and the time of the coins tree
    // is not asked for.
    if (!CustomPools::onlinePools().setWeekInfo(answer.params)) return;
    hall::OnlineManage::updateData();
    net::LoginNetActions::requestCoinsTreeTime();
}

void keepPrizeCounters(const Answer& answer) {
    setBadge(Badge::INFO_PRIZE_YQS, answer.params[0]);
    setBadge(Badge::INFO_PRIZE_QD, answer.params[1]);
    setBadge(Badge::INFO_PRIZE_LINE, answer.params[2]);
}

void keepLoginPrizes(const Answer& answer) {
    using stores::ActivityData;
    constexpr uint32_t daysWithIcon = 7;
    auto& prizes = CustomPools::loginPrizeData();
    prizes.loginContinueDays = answer.params[0];
    prizes.prizeCount = net::asCount(answer.params[1]);
    prizes.prizedCount = net::asCount(answer.params[2]);
    prizes.day = config::serverDate().day;
    // Granted draws against used ones: 3 and 2 leave one draw, 3 and 3 leave none.
    const bool mayDraw = prizes.prizeCount > prizes.prizedCount;
    // The icon stays for the first seven days of a role even without a draw, and after that only
    // while a draw is left.
    ActivityData::getInstance().setShown(ActivityData::ACTIVITY_LOGIN_PRIZE,
                                         mayDraw || prizes.getCreateRoleDay() <= daysWithIcon);
    // The exchange stands first so that the request is cleared on every path. A window that the
    // player asked for opens even with nothing to draw; an unasked report opens it only if a draw
    // is left.
    if (!std::exchange(prizes.isWanted, false) && !mayDraw) return;
    raise(UiEvent::SHOW_LOGIN_PRIZE);
    raise(LoginPrizeEvent::UPDATE_DES);
}

void keepDrawnPrize(const Answer& answer) {
    if (answer.result != 0) return raise(LoginPrizeEvent::UPDATE_DES); // unlocks the cards
    const auto item = make<ItemVo>();
    item->type = answer.params[0];
    item->amount = answer.params[1];
    item->isBind = answer.params[2];
    // The used draw is counted here, without waiting for the next full report, and before the
    // event, so that its listeners already see the new number.
    ++CustomPools::loginPrizeData().prizedCount;
    raise(LoginPrizeEvent::UPDATE_SINGLE_PRIZE_ITEM, item);
}

// Parameters 0 to 2 are single values, 3 to 7 the ratios of the five tiers and 8 to 12 the amounts
// that belong to them. Tier 0 thus pairs 3 with 8, and tier 4 pairs 7 with 12.
void keepTopUpPoints(const Answer& answer) {
    constexpr size_t tiers = 5, firstRatio = 3;
    const auto points = make<IntegralVo>();
    points->useRmbValue = answer.params[0];
    points->integral = answer.params[1];
    points->validTime = answer.params[2];
    for (size_t tier = 0; tier < tiers; ++tier) {
        points->ratios.push_back(answer.params[firstRatio + tier]);
        points->ratioRmbs.push_back(answer.params[firstRatio + tiers + tier]);
    }
    // The record is filled completely before it takes the place of the old one, so the store never
    // holds half of the tiers.
    CustomPools::rechAwardPools().integralVo = points;
    hall::OtherRechManage::updateIntegralInfo();
}

void keepTopUpCounters(const Answer& answer) {
    setBadge(Badge::INFO_RECHARGE_ONE, answer.params[0]);
    setBadge(Badge::INFO_RECHARGE_TWO, answer.params[1]);
    // This badge only says whether there is something, so a 5 is shown as 1. updateTipsCount below
    // still gets the numbers as they came.
    setBadge(Badge::INFO_RECHARGE_THERE, answer.params[2] > 0 ? 1 : 0);
    setBadge(Badge::INFO_RECHARGE_FOURE, answer.params[3]);
    hall::OtherRechManage::updateTipsCount(answer.params);
}

// Windows that the server opens

void confirmGivingExp(const Answer& answer) {
    const int32_t id = answer.params[1];
    // The answer brings only the receiver's id; his name comes from the role in view. If he is not
    // in view, the question is not asked.
    const auto* const receiver = stores::roleInView(id);
    if (!receiver) return;
    const auto number = [&](size_t index) { return std::to_string(answer.params[index]); };
    const bool isDisciple = answer.params[6] == 1;
    // Parameter 2 is the experience spent, 3 what the receiver's bottle gains and 4 the gift
    // money. Parameter 5, the mentor's points, is named only for a disciple.
    const std::string gains =
        "(传功后你将获得" + number(4) +
        (isDisciple ? "礼金，" + number(5) + "点师德；徒弟传功瓶获得" : "礼金；对方传功瓶获得") + number(3) +
        "点经验储量)";
    using platform::coloured;
    // The text is markup, so the receiver's name is escaped to keep its characters from acting as
    // tags. The callback holds the id by value because the answer may be gone when the player
    // confirms.
    widgets::ask(
        nullptr,
        "你确定要消耗" + coloured("#00ff00", number(2)) +
            (isDisciple ? "点经验值给你的徒弟" : "点经验值给玩家") +
            coloured("#0098ff", "【" + platform::escapeMarkup(receiver->name) + "】") + "传功吗？<br>" +
            coloured("#ffff00", gains),
        [id] { social::SocialNetAction::mentorOperate(social::MentorOperateActionType::SUREGIVEEXP, id); });
}

// Parameter 0 chooses the window, and parameter 1 is passed on where the window needs it. Codes
// that have no case do nothing.
void openCustomAction(const Answer& answer) {
    enum : int32_t { tasks = 5, guild = 6, firstTopUp = 9, offeredExp = 10, givenExp = 11 };
    constexpr int32_t taskPage = 2, guildPage = 3;
    switch (answer.params[0]) {
    case tasks:
        return raise(UiEvent::MSG_TASK_DETAILS_DISPLAY, taskPage);
    case guild:
        return raise(UiEvent::UNITY_WINDOW_DISPLAY, guildPage);
    case firstTopUp:
        return raise(HallEvents::SHOW_FIRST_RECH_GUIDE);
    case offeredExp:
        return raise(UiEvent::MENTOR_GIVEEXP_DISPLAY, answer.params[1]);
    case givenExp:
        return confirmGivingExp(answer);
    }
}

// One row for each action code. The handlers are plain function pointers, so a lambda in a row
// must not capture anything.
constexpr struct {
    int32_t action;
    void (*handle)(const Answer&);
} smallActions[] = {
    {Type::MSG_ACTIVITY_TIME, keepActivityTime},
    {Type::MSG_ACTIVITY_CAMP, [](const Answer& answer) { ActivityLinkManage::updateActivityCamp(answer); }},
    {Type::MSG_ACTIVITY_INTEGRAL,
     [](const Answer& answer) { ActivityLinkManage::updateActivityIntegral(answer); }},
    {Type::MSG_WARFARE_STATUS, keepWarfareStatus},
    {Type::MSG_UNITY_ACTIVITY_INFO,
     [](const Answer& answer) { UnityLinkManage::updateUnityTimeActivity(answer); }},
    {Type::MSG_UNITY_CAR_AWARD, keepCartAward},
    {Type::MSG_SMALL_ACTION_UNITY_CAR_END, tellCartGone},
    {Type::MSG_CITY_WAR_CHANGE_UNITY, keepDefenders},
    {Type::MSG_CITY_WAR_MAIN, keepCityHolder},
    {Type::MSG_CITY_SKILL_INFO, keepCitySkill},
    {Type::MSG_SMALL_ACTION_RETURNUSERSOMECOUNT, keepCounters},
    {Type::SYN_STORY_TIMES, keepStoryTimes},
    {Type::MSG_DREAM_SCORE, keepDreamScore},
    {Type::MSG_RECE_EXIT_TIPS, keepExitReminders},
    {Type::SYS_ONLINE_INFO, keepOnlineTime},
    {Type::SYS_COINS_TREE_TIME_RETURN, keepPrizeCounters},
    {Type::LOGIN_PRIZE_ITEMS_ACTION, keepLoginPrizes},
    {Type::RANDOM_LOGIN_PRIZE_ACTION, keepDrawnPrize},
    {Type::MSG_RECH_INTEGRAL_RECE, keepTopUpPoints},
    {Type::MSG_RECH_TIPSCOUNT, keepTopUpCounters},
    {Type::MSG_OPEN_CUSTOM_DIY_NOTICE, openCustomAction},
};

// Records with messages of their own

void restoreSettings(const net::DataSaveReceiveVo& saved) {
    // Only the record marked INIT sets the option; any other action leaves it alone.
    if (saved.action == net::DataSaveReceiveVo::INIT)
        stores::SetupData::isAllowAddFriend = saved.isAllowAddFriend();
}

void keepPlayerDetails(Ref<PlayerDetailVo> player) {
    playerDetails::detailsCommon().player = std::move(player);
    playerDetails::DetailsLinkManage::updateDetail();
    raise(UiEvent::MSG_PLAYER_DETAILS_RECE);
}

// The action tells whether this is a pet or a mount, and the other one stays as it was. The views
// are refreshed in either case.
void keepAnimalDetails(Ref<PetVo> animal) {
    auto& inspected = playerDetails::detailsCommon();
    if (animal->action == PetVo::ACTION_PET) inspected.pet = animal;
    if (animal->action == PetVo::ACTION_MOUNT) inspected.mount = animal;
    playerDetails::DetailsLinkManage::updateDetail();
}

} // namespace

// Votes and champions cannot be rows of the table: they are keyed by script number and hint code,
// in other handler maps, and their handlers take other arguments.
void addFeatureStates(framework::Application& application) {
    for (const auto& row : smallActions) SmallActions::handlers[row.action].on(&application, row.handle);
    SmallActions::scripts[Type::MSG_WARFARE_VOTE].on(&application, endVote);
    GameHints::handlers[net::GameHintType::WARFARE_KINGID_UPDATE].on(&application, keepChampions);
    application.addCommand(UiEvent::DATA_SAVE, restoreSettings);
    application.addCommand(DetailListEvents::PLAYER_DETAILS_COMMAND, keepPlayerDetails);
    application.addCommand(DetailListEvents::ANIMAL_DETAILS_COMMAND, keepAnimalDetails);
}

} // namespace modules::netActions
