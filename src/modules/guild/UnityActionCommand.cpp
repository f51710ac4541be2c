/*
 * Turns the server's answers about guilds into changes of the store and signals to the pages.
 * onAction takes them in: a nonzero result goes to onRefusal, and the rest are sorted by action to
 * code that either patches the stored data or has a list loaded again. What `targetId` and the
 * numbered parameters mean therefore depends on the action. followHero brings the store into line
 * with the hero's guild, and onMembership calls it before the steps that rely on that guild.
 */
#include "config/events/UiEvent.h"
#include "config/events/UnityActionEvent.h"
#include "framework/Application.h"
#include "modules/guild/UnityCommands.h"
#include "modules/guild/UnityLogic.h"
#include "modules/guild/UnityMathLogic.h"
#include "modules/guild/UnityNetLogic.h"
#include "modules/guild/UnityNotice.h"
#include "modules/guild/UnityPages.h"
#include "modules/scene/RoleEvents.h"
#include "net/Handlers.h"
#include "net/Ranges.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "platform/text/Markup.h"
#include "stores/Hero.h"
#include "stores/MsgInfoItems.h"
#include "stores/Queries.h"
#include "stores/UnityCustonRoles.h"
#include "stores/UnityLinkManage.h"
#include "widgets/Ask.h"

namespace modules::guild {

using config::UiEvent;
using net::raise;
using net::UnityListItemVo;
using stores::MsgInfoItems;
using widgets::hint;
using Action = net::UnityActionType;
using Answer = net::UnityReceiveVo;
using stores::UnityLinkManage;

namespace {

// By the error code.
constexpr std::string_view refusals[] = {
    "",
    "操作失败",
    "权限不足",
    "权限不足，无法升级建筑",
    "物资不足，无法升级建筑",
    "建筑等级已经最大",
    "当前帮派等级不够",
    "未知的建筑类型",
    "升级参数不对",
    "消耗物资异常",
    "加入帮派超时",
    "帮派人数已满",
    "对方已有帮派",
    "帮派不只有帮主一人,不能退出",
    "该级别人员已满",
    "最多只能申请5个帮派",
    "该帮派联盟个数已满",
    "结盟邀请已经存在或邀请已满",
    "该联盟未被申请",
    "未与该帮派联盟",
    "该申请已过期或已取消",
    "该玩家已加入帮派",
    "",
    "已申请加入帮派",
};

void onRefusal(const Answer& answer) {
    // If accepting or refusing an applicant fails, his request is taken off the list all the same,
    // so that it is not offered again.
    if (answer.action == Action::REQUEST_JOIN_ACCEPT_RESULT ||
        answer.action == Action::REQUEST_JOIN_REFUSE_RESULT) {
        unityStore().removeJoinData(int32_t(answer.targetId));
        UnityPages::joinRequests.changed();
    }
    // Codes 0 and 22 have an empty text and codes from 24 on have none, so these show no hint.
    if (answer.result < std::size(refusals) && !refusals[answer.result].empty())
        hint(refusals[answer.result]);
    // The rows disable a button while its request is out.
    raise(UiEvent::UPDATE_UNITY_LIST_REQUEST_INFO);
    raise(UiEvent::UPDATE_UNITY_ALLY_LIST_INFO);
}

void onNoticeResult(const Answer& answer) {
    UnityNotice& notice = UnityNotice::getInstance();
    // The answer's text is not used; the text that was sent is kept instead. It becomes the notice
    // only after a success and while a sending is still waiting for its answer.
    if (answer.result == 0 && notice.sending.waiting() && unityStore().unityInfo)
        unityStore().unityInfo->unityPost = notice.sentText;
    // Ends the wait after a failure as well, or the notice would go on counting as being sent.
    notice.sending.end();
    UnityLinkManage::updateUnityData();
}

void clearBadge(int32_t badge) {
    MsgInfoItems::getInstance().setMsgNum(badge, 0);
}

// Keeps the member list right when a player on it gets another job or leaves the guild.
void updateMember(int32_t playerId, int32_t guildId, uint32_t job) {
    auto* const member = UnityLogic::getUnityMemberInfo(playerId);
    if (!member || !stores::hero()) return;
    // With the hero in guild 7, a push that puts the player into guild 9 or none means that he has
    // left, and the list is loaded again. If it says 7, only his rank is rewritten.
    if (guildId != stores::hero()->unityId) return UnityPages::members.reload();
    member->rank = job;
    UnityPages::members.changed();
}

void onMembership(const Answer& push) {
    const auto playerId = int32_t(push.userId), guildId = int32_t(push.targetId);
    // Null if the player is not in view. The rest still runs, because he may be on the member
    // list.
    if (auto* const player = stores::roleInView(playerId)) {
        player->unityId = guildId;
        player->unityJob = int32_t(push.param1);
        player->unityName = push.stringArray[0];
    }
    followHero(); // first: his allies decide how the names are coloured
    scene::UnityAction::tell(scene::UnityAction::CHANGE, playerId);
    updateMember(playerId, guildId, push.param1);
    // What follows concerns the hero's own rights, so a push about another player ends here.
    if (!stores::hero() || playerId != stores::heroId()) return;
    // His rights have changed.
    if (!UnityLogic::isCanAdd()) clearBadge(MsgInfoItems::INFO_UNITY_CY);
    // Without the right to answer requests, he should not be reminded of them.
    if (!UnityLogic::isCanAllyRequest()) clearBadge(MsgInfoItems::INFO_UNITY_LM);
    UnityLinkManage::updateUnityData();
}

void onContribution(const Answer& push) {
    const auto& guild = unityStore().unityInfo;
    // Only the hero's own push is taken, so these three fields of the guild's record describe him
    // and not the guild.
    if (!guild || int32_t(push.userId) != stores::heroId()) return;
    guild->rank = push.param1;
    guild->proffer = push.param2;
    guild->historyProffer = push.param3;
    UnityLinkManage::updateUnityData();
}

void onNewLeader(const Answer& answer) {
    // The change of leader affects the ranks on the member list, which this answer does not bring.
    UnityPages::members.reload();
    auto& guild = unityStore().unityInfo;
    // The guild's information may not have arrived yet; an empty record gives the new leader a
    // place.
    if (!guild) guild = platform::make<net::GetUnityInfoReceiveVo>();
    guild->leaderId = answer.targetId;
    // An empty name leaves the old one standing.
    if (!answer.stringArray[0].empty()) guild->leaderName = answer.stringArray[0];
    UnityLinkManage::updateUnityData();
}

void onBuildingRaised(const Answer& answer) {
    const auto& guild = unityStore().unityInfo;
    if (!guild) return;
    // The first building type gives index 0. A smaller number wraps round to a huge one and fails
    // the check, so that no level is written, while the supplies below are still updated.
    if (const uint32_t index = answer.param1 - FIRST_BUILDING_TYPE; index < BUILDINGS.size()) {
        (*guild).*UnityMathLogic::levelField(BUILDINGS[index]) = answer.param2;
        // The level of the store has an event of its own, in addition to the general one below.
        if (BUILDINGS[index] == Building::store) raise(config::UnityActionEvent::MSG_STORE_LEVEL_CHANGE);
    }
    guild->unityMoney = answer.param3;
    raise(UiEvent::UPDATE_UNITY_INFO);
    hint("升级成功");
}

// A donation and a new level both bring one number of their own, the construction and the supplies.
void onGrowth(const Answer& answer, uint32_t net::GetUnityInfoReceiveVo::*first) {
    const auto& guild = unityStore().unityInfo;
    if (!guild) return;
    (*guild).*first = answer.param1;
    // The assignment above may just have written the level as it was sent, so it is passed through
    // asLevel here. After a donation, this goes over the level already kept.
    guild->unityLevel = uint32_t(net::asLevel(guild->unityLevel));
    guild->unityGrow = answer.param2;
    guild->unityMoney = answer.param3;
    raise(UiEvent::UPDATE_UNITY_INFO);
}

// Patches one field of a listed guild, so that the list need not be loaded again. The caller picks
// the field and the event that belongs to its list. A guild that is not found ends the call
// without an event.
void setFlag(const Answer& answer, uint32_t UnityListItemVo::*flag, uint32_t value,
             const framework::Event<>& event) {
    UnityListItemVo* const guild = UnityLogic::getUnityInfo(int32_t(answer.targetId));
    if (!guild) return;
    guild->*flag = value;
    raise(event);
}

void onInvitation(const Answer& answer) {
    // An invitation counts only for a hero without a guild, and only if it is addressed to him.
    if (unityStore().isHasUnity() || int32_t(answer.targetId) != stores::heroId()) return;
    const auto invite = platform::make<stores::UnityInviteVo>();
    invite->unityId = answer.param1;
    invite->unityName = answer.stringArray[0];
    invite->unityLeaderName = answer.stringArray[1];
    unityStore().addInvite(invite);
    raise(UiEvent::UNITY_INVITE_SHOW);
}

void onAction(const Answer& answer) {
    // Stands before the test of the result because a failed notice must end its wait, too. The
    // failure then goes on to onRefusal, which shows the reason.
    if (answer.action == Action::MODE_POST_RESULT) onNoticeResult(answer);
    if (answer.result != 0) return onRefusal(answer);

    switch (answer.action) {
    case Action::CREATE_UNITY_RESULT:
    case Action::REQUEST_QUIT_RESULT:
        return raise(UiEvent::UPDATE_UNITY_STATE);
    case Action::UPDATE_UNITY_INFO:
        return onMembership(answer);
    case Action::UPDATE_UNITY_PROFFER:
        return onContribution(answer);

    case Action::REQUEST_JOIN_RESULT:
        return setFlag(answer, &UnityListItemVo::isRequest, 1, UiEvent::UPDATE_UNITY_LIST_REQUEST_INFO);
    case Action::REQUEST_JOIN_CANCEL_RESULT:
        return setFlag(answer, &UnityListItemVo::isRequest, 0, UiEvent::UPDATE_UNITY_LIST_REQUEST_INFO);
    case Action::REQUEST_JOIN_ACCEPT_RESULT:
        // One answer changes two lists: the request is gone and a member has been added.
        UnityPages::joinRequests.reload();
        return UnityPages::members.reload();
    case Action::REQUEST_JOIN_REFUSE_RESULT:
        return UnityPages::joinRequests.reload();
    case Action::KICKOUT_RESULT:
    case Action::CHANGE_RANK_RESULT:
        return UnityPages::members.reload();
    case Action::LEADER_DEMISE_RESULT:
        return onNewLeader(answer);

    case Action::INVITE_JOIN_RESULT:
        return onInvitation(answer);
    case Action::INVITE_JOIN_ACCEPT_RESULT:
        // Having joined, the hero can no longer use the other invitations.
        unityStore().clearInvites();
        raise(UiEvent::UNITY_INVITE_SHOW);
        // The guild's name is escaped, or characters in it could be read as markup in the hint.
        return hint("你成功加入了帮派[" + platform::escapeMarkup(answer.stringArray[0]) + "]");
    case Action::INVITE_JOIN_REFUSE_RESULT:
        unityStore().removeInviteData(int32_t(answer.targetId));
        return raise(UiEvent::UNITY_INVITE_SHOW);

    case Action::REQUEST_UNITY_ALLY_RESULT:
        return setFlag(answer, &UnityListItemVo::isRequestAlly, 1, UiEvent::UPDATE_UNITY_ALLY_LIST_INFO);
    case Action::REQUEST_UNITY_ALLY_CANCEL_RESULT:
        return setFlag(answer, &UnityListItemVo::isRequestAlly, 0, UiEvent::UPDATE_UNITY_ALLY_LIST_INFO);
    case Action::UNITY_ALLY_BREAK_RESULT:
        return setFlag(answer, &UnityListItemVo::isAlly, 0, UiEvent::UPDATE_UNITY_ALLY_LIST_INFO);
    case Action::ACCEPT_UNITY_ALLY_RESULT:
        // A new ally changes how names are coloured, which a refused request does not. Both then
        // load the same two lists again.
        scene::UnityAction::tell(scene::UnityAction::CHANGE, stores::heroId());
        [[fallthrough]];
    case Action::REFUSE_UNITY_ALLY_RESULT:
        UnityPages::allyRequests.reload();
        return UnityPages::allies.reload();

    case Action::MSG_SYNDICATE_CLIENT_ACTION_RETURN_BUILDING_UPLEV:
        return onBuildingRaised(answer);
    case Action::MSG_SYNDICATE_CLIENT_ACTION_RETURN_USER_DONATE:
        hint("帮派捐献成功");
        // The member pointer says where the first parameter goes: into the contribution here, into
        // the guild's level for an upgrade.
        return onGrowth(answer, &net::GetUnityInfoReceiveVo::proffer);
    case Action::UNITY_UPGRADE:
        return onGrowth(answer, &net::GetUnityInfoReceiveVo::unityLevel);
    }
}

void changeAllies(const net::PlayerSmallActionReceiveVo& answer) {
    constexpr size_t most = 9;
    const int32_t hero = stores::heroId();
    // The first parameter names the player whose allies follow. For the hero the list is replaced
    // as a whole, and it ends at the first value that is not positive: 12, 15, 0 gives two allies.
    if (answer.params[0] == hero) {
        auto& allies = unityStore().myUnityJoinList;
        allies.clear();
        for (size_t i = 1; i <= most && answer.params[i] > 0; ++i) allies.push_back(answer.params[i]);
    }
    // Sent even when the list was not his, so the names are refreshed in either case.
    scene::UnityAction::tell(scene::UnityAction::CHANGE, hero);
}

} // namespace

void followHero() {
    // onMembership calls this for pushes about other players, too. When the store answers false,
    // the badges, the waiting notice and the guild's information stay as they are.
    if (!unityStore().followHero()) return;
    // The wait and the two badges belong to the former guild and must not carry over into the new
    // one.
    UnityNotice::getInstance().sending.end();
    clearBadge(MsgInfoItems::INFO_UNITY_CY);
    clearBadge(MsgInfoItems::INFO_UNITY_LM);
    // Without a guild there is nothing to ask for, but the pages still learn of the new state.
    if (unityStore().isHasUnity()) UnityNetLogic::getUnityInfo(unityStore().guildId);
    raise(UiEvent::UPDATE_UNITY_STATE);
}

void addActionCommand(framework::Application& application) {
    application.addCommand(config::UnityActionEvent::ACTION_RECEIVE, onAction);
    // The list of allies arrives as a small action and so does not pass through onAction.
    net::SmallActions::handlers[net::PlayerSmallActionType::MSG_SMALL_ACTION_SYNCHRONIZE_UNIONIFO].on(
        &application, changeAllies);
}

} // namespace modules::guild
