/*
 * Turns each guild action of the client into a request and sends it. The membership, rank and
 * alliance actions go through act, which fills one common message, while the store, depot, merits
 * and activities have message types of their own, and some actions go out as small actions or
 * scripts. The functions return nothing: results arrive later as separate messages. Few conditions
 * are tested here, so callers ask UnityLogic beforehand.
 */
#include "modules/guild/UnityNetLogic.h"

#include "modules/guild/UnityNotice.h"
#include "net/Requests.h"
#include "net/messages/CombatMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/ActivityMask.h"
#include "stores/Hero.h"
#include "stores/UnityCustonRoles.h"
#include "widgets/Ask.h"

namespace modules::guild::UnityNetLogic {

using Action = net::UnityActionType;
using Small = net::PlayerSmallActionType;
using net::LeagueProcessSendVo;
using net::UnityActivityInfoSendVo;
using net::UnityDepotSendVo;
using net::UnityStoreSendVo;
using widgets::hint;

namespace {

// The meaning of target, params and texts depends on the action: the target may be a player or a
// guild, and what is not given goes out as 0 or stays empty. The hero is always named as the
// sender.
void act(uint32_t action, int32_t target = 0, std::array<uint32_t, 3> params = {},
         std::initializer_list<std::string> texts = {}, std::optional<net::Once> once = {}) {
    net::UnitySendVo request(action);
    request.userId = uint32_t(stores::heroId());
    request.targetId = uint32_t(target);
    request.param1 = params[0];
    request.param2 = params[1];
    request.param3 = params[2];
    for (const std::string& text : texts) request.stringArray.push_back(text);
    net::send(request, once);
}

// Pages count from 1, so a page of 0, or one without rows, asks for nothing and is not sent.
void askForPage(uint32_t action, uint32_t page, uint32_t rows) {
    if (page != 0 && rows != 0) act(action, 0, {page, rows});
}

// Jobs compare by their numbers, a higher one standing above. An equal job does not outrank, and
// without a hero record the answer is no.
bool heroOutranks(int32_t job) {
    return stores::hero() && int32_t(stores::hero()->unityJob) > job;
}

} // namespace

void getUnityInfo(int32_t guildId) {
    act(Action::GET_UNITY_INFO, guildId);
}

void creatUnity(const std::string& name, const std::string& notice) {
    // The texts travel in a list without names, so their order, name before notice, is part of the
    // message.
    act(Action::CREATE_UNITY, 0, {}, {name, notice});
}

void modiPost(const std::string& notice) {
    // The text is kept and the sending marked before the request leaves, so that both are in place
    // by the time an answer is handled.
    UnityNotice::getInstance().sentText = notice;
    UnityNotice::getInstance().sending.begin();
    act(Action::MODI_POST, 0, {}, {notice});
}

void quitUnity() {
    act(Action::REQUEST_QUIT);
}

void getUnityList(uint32_t page, uint32_t rows) {
    askForPage(Action::Get_UNITY_LIST, page, rows);
}

void getUnityMemberList(uint32_t page, uint32_t rows) {
    askForPage(Action::GET_UNITY_MEMBER_LIST, page, rows);
}

void getUnityRequestJoinList(uint32_t page, uint32_t rows) {
    askForPage(Action::GET_UNITY_REQUEST_LIST, page, rows);
}

void getUnityAllRequestJoinList(uint32_t page, uint32_t rows) {
    askForPage(Action::GET_UNITY_ALLY_REQUEST_LIST, page, rows);
}

void getLogsList(uint32_t page, uint32_t rows) {
    // Logs are requested as a small action instead of a guild action, so the test for an empty
    // page is repeated here.
    if (page != 0 && rows != 0) net::smallAction(Small::GET_UNITY_LOGS, {page, rows});
}

void requestJoin(int32_t guildId) {
    act(Action::REQUEST_JOIN, guildId);
}

void cancelRequestJoin(int32_t guildId) {
    act(Action::REQUEST_JOIN_CANCEL, guildId);
}

void acceptRequest(int32_t playerId) {
    act(Action::REQUEST_JOIN_ACCEPT, playerId);
}

void rejectRequest(int32_t playerId) {
    act(Action::REQUEST_JOIN_REFUSE, playerId);
}

void inviteJoinUnity(int32_t playerId) {
    act(Action::INVITE_JOIN, playerId);
}

void acceptinviteJoinUnity(int32_t guildId) {
    act(Action::INVITE_JOIN_ACCEPT, guildId);
}

void refuseInviteJoinUnity(int32_t guildId) {
    act(Action::INVITE_JOIN_REFUSE, guildId);
}

void kichout(int32_t playerId) {
    act(Action::KICKOUT, playerId);
}

// Takes the member's present job, not the wanted one, and moves him one step up the ladder. An
// elite becomes an elder: his place in JOB is index 3, and the entry before it, index 2, is the
// new job.
void jobUpgrade(int32_t playerId, int32_t job) {
    const auto* const step = std::ranges::find(UnityData::JOB, job);
    // A job that is not on the ladder has no neighbours, so nothing is sent.
    if (step == UnityData::JOB.end()) return;
    // Has to come before the step up, as the leader is the first entry and there is none before
    // him.
    if (job == UnityJobType::LEADER) return hint("不能对帮主提升");
    const int32_t higher = step[-1];
    // The step above a sub-leader is the leader's own post, so this is a handover with an action
    // of its own. It must precede the rank test, which even the leader would fail because he does
    // not outrank his own job.
    if (higher == UnityJobType::LEADER) return act(Action::LEADER_DEMISE, playerId, {uint32_t(higher)});
    // The hero has to stand above the new job and not just above the member's present one, so
    // nobody lifts another to his own level.
    if (!heroOutranks(higher)) return hint("不能大于自己的职位");
    act(Action::CHANGE_RANK, playerId, {uint32_t(higher)});
}

// Mirror of jobUpgrade, one step down. Here the hero has to outrank the member's present job,
// since the new one is lower still.
void jobDecline(int32_t playerId, int32_t job) {
    const auto* const step = std::ranges::find(UnityData::JOB, job);
    if (step == UnityData::JOB.end()) return;
    // Keeps step[1] below within the array, because the last entry has no successor.
    if (job == UnityData::JOB.back()) return hint("已经是最低职位");
    if (!heroOutranks(job)) return hint("不能降低此人职位");
    act(Action::CHANGE_RANK, playerId, {uint32_t(step[1])});
}

void requestUnityAlly(int32_t guildId) {
    act(Action::REQUEST_UNITY_ALLY, guildId);
}

void requestUnityAllyCancel(int32_t guildId) {
    act(Action::REQUEST_UNITY_ALLY_CANCEL, guildId);
}

void acceptAllyRequest(int32_t guildId) {
    act(Action::ACCEPT_UNITY_ALLY, guildId);
}

void refuseAllyRequest(int32_t guildId) {
    act(Action::REFUSE_UNITY_ALLY, guildId);
}

void unityAllyBreak(int32_t guildId) {
    act(Action::UNITY_ALLY_BREAK, guildId);
}

void requestUnityBuildUpLev(Building building) {
    act(Action::MSG_SYNDICATE_CLIENT_ACTION_REQUEST_BUILDING_UPLEV, 0,
        {FIRST_BUILDING_TYPE + uint32_t(building), 1}, {}, net::once);
}

// The target is the hero's guild, so nothing is sent without a hero record. The donation's kind
// goes out as its enum value, which matches the request.
void requestUnityDonate(Donation kind, uint32_t count, int32_t itemType) {
    if (const auto* const hero = stores::hero())
        act(Action::MSG_SYNDICATE_CLIENT_ACTION_REQUEST_USER_DONATE, hero->unityId,
            {uint32_t(kind), count, uint32_t(itemType)});
}

void requestUnityMeritInfo() {
    net::send(net::UnityMeritSendVo(Action::REQUEST_UNITY_MEIRT_INFO));
}

void requestUnityMeritUpLev(uint32_t type, uint32_t presentLevel) {
    net::UnityMeritSendVo request(Action::REQUEST_UNITY_MEIRT_UPLEV);
    request.sNum = 1;
    request.type = type;
    // The level goes out as it was passed, without adding the step that is being asked for.
    request.level = presentLevel;
    net::send(request, net::once);
}

void getStoreItems() {
    net::send(UnityStoreSendVo(UnityStoreSendVo::UNITY_STORE_ITEMLIST));
}

void buyStoreItem(int32_t itemType) {
    UnityStoreSendVo request(UnityStoreSendVo::UNITY_STORE_BUYITEM);
    request.itemType = itemType;
    net::send(request, net::once);
}

void manageStore(bool closed) {
    UnityStoreSendVo request(UnityStoreSendVo::UNITY_STORE_MANAGE);
    // The flag is sent as 1 for closing the store and 0 for opening it.
    request.param1 = closed;
    net::send(request);
}

void requestDepotMember(int32_t page) {
    // The page size comes from the depot's store instead of a parameter, so that the request and
    // the views agree on the number of rows.
    net::send(
        net::UnityDepotMemberSendVo(page, stores::CustomPools::unityCustomRoles().depot.depotMemberRow));
}

void requestDepotStock() {
    net::send(UnityDepotSendVo(UnityDepotSendVo::UNITY_DEPOT_STOCK));
}

// Takes both lists by value and moves them into the request; a caller that no longer needs its own
// can move them in as well.
void giveDepotItems(std::vector<platform::Ref<config::ItemVo>> items, std::vector<int32_t> memberIds) {
    UnityDepotSendVo request(UnityDepotSendVo::UNITY_DEPOT_GIVE);
    request.items = std::move(items);
    request.userIds = std::move(memberIds);
    net::send(request);
}

void putinToStock(int32_t bagItemId, int32_t amount) {
    // A new item is filled for the message, so the record in the bag keeps its real type and
    // amount.
    const auto item = platform::make<config::ItemVo>();
    item->type = bagItemId; // the server expects the id in this field
    item->amount = amount;
    UnityDepotSendVo request(UnityDepotSendVo::UNITY_DEPOT_ADDTOSTOCK);
    request.items = {item};
    net::send(request);
}

void getTransporte(int32_t activityType) {
    net::runScript(Action::MSG_GETTRANSPORTE, {activityType});
}

void refreshCarColor(int32_t activityType) {
    net::runScript(Action::MSG_REFRESHCARCOLOR, {activityType}, net::once);
}

void helpOtherCar(int32_t carId) {
    net::smallAction(Small::MSG_UNITY_CAR_HLEP, {carId});
}

void requestCarSyncInfo() {
    net::smallAction(Small::MSG_REQUEST_CAR_SYNCINFO);
}

void sendCarSkill(int32_t skillId) {
    // Names only the hero and the skill; no target is set.
    net::SkillSendVo request;
    request.id = stores::heroId();
    request.skillId = skillId;
    net::send(request);
}

void requestUnityLandData() {
    act(Action::MSG_SYNDICATE_CLIENT_ACTION_REQUEST_QUERY_AREAINFO);
}

void reqLeagueSignInfo() {
    net::send(net::LeagueSignInfoSendVo());
}

void reqLeagueRecord() {
    net::send(LeagueProcessSendVo(LeagueProcessSendVo::ACTION_REQ_RECORD));
}

void reqLeagueSchedule() {
    net::send(LeagueProcessSendVo(LeagueProcessSendVo::ACTION_REQ_SCHEDULE));
}

void reqLeagueVote(int32_t guildId) {
    net::runScript(Small::MSG_UNITY_LEAGUE_VOTE, {guildId}, net::once);
}

void reqLeagueEnter() {
    // Entering uses the general action for activities, with the league's activity type as its
    // parameter.
    net::smallAction(Small::MSG_ENTER_ACTIVITY, {stores::ActivityConstType::ACTIVITY_WAR});
}

void requestAllInfo() {
    net::send(UnityActivityInfoSendVo(UnityActivityInfoSendVo::REQUEST_ACTIVITY_INFO));
}

// Starting names the activity to run, whereas joining and leaving below send no type.
void StartUnityActivity(int32_t activityType) {
    net::send(UnityActivityInfoSendVo(UnityActivityInfoSendVo::START_ACTIVITY, activityType));
}

void JionUnityActivity() {
    net::send(UnityActivityInfoSendVo(UnityActivityInfoSendVo::JION_ACTIVITY));
}

void LeaveUnityActivity() {
    net::send(UnityActivityInfoSendVo(UnityActivityInfoSendVo::LEAVE_ACTIVITY));
}

} // namespace modules::guild::UnityNetLogic
