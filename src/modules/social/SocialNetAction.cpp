/*
 * Turns the calls of the social pages into messages to the server, for teams, friends, mail and
 * mentorship. Nearly all functions only fill in a message and send it; the answers arrive
 * elsewhere and are not awaited here. Friend requests share friendOperate, and mail requests share
 * actionFor, which picks the action code of the right mailbox. Only the answers to team
 * invitations also change the stores, and they raise an event afterwards so that the pages redraw.
 */
#include "modules/social/SocialNetAction.h"

#include "config/events/UiEvent.h"
#include "modules/chat/MsgCommands.h"
#include "modules/scene/SceneLogic.h"
#include "net/LoginNetActions.h"
#include "net/MessageTable.h"
#include "net/Requests.h"
#include "net/messages/BondMessages.h"
#include "net/messages/ChatMessages.h"
#include "net/messages/MailMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/Hero.h"
#include "stores/TeamCustomRoles.h"
#include "widgets/Ask.h"

namespace modules::social::SocialNetAction {

using net::FriendSendVo;
using net::MailListSendVo;
using net::MailSendVo;
using net::MentorListSendVo;
using net::MentorSendVo;
using net::TeamSendVo;
using stores::CustomPools;

// One message serves adding, deleting and searching, and the action decides which fields count.
// Fields that an action does not need are sent as 0 or as an empty text.
static void friendOperate(int32_t playerId, int32_t action, const std::string& text, int32_t group = 0) {
    FriendSendVo request;
    request.action = action;
    request.friendId = playerId;
    request.param2 = group;
    request.paramStr = text;
    net::send(request);
}

// The two mailboxes have separate action codes rather than a flag in the message, so a new mail
// request needs a pair of codes.
static int32_t actionFor(Mailbox box, int32_t normal, int32_t vip) {
    return box == Mailbox::vip ? vip : normal;
}

void createTeam() {
    if (scene::SceneLogic::isInFbScene()) return widgets::hint("副本中不能组队");
    net::send(TeamSendVo(TeamSendVo::MSGTEAM_CREATE, stores::heroId()));
}

void leaveTeam() {
    // The hero names himself here, whereas killoutTeam names another member.
    net::send(TeamSendVo(TeamSendVo::MSGTEAM_LEAVE, stores::heroId()));
}

void killoutTeam(int32_t memberId) {
    net::send(TeamSendVo(TeamSendVo::MSGTEAM_KICKOUT, memberId));
}

void changeLeader(int32_t memberId) {
    net::send(TeamSendVo(TeamSendVo::MSGTEAM_CHG_LEADER_APPLY, memberId));
}

void requestTeamInfo(int32_t teamId) {
    TeamSendVo request(TeamSendVo::MSGTEAM_ASKINFO);
    // The team goes into targetId, not into the constructor's second argument, which the other
    // requests use for a player.
    request.targetId = teamId;
    net::send(request);
}

void requestTeamAttInit(int32_t memberId) {
    net::send(TeamSendVo(TeamSendVo::MSGTEAM_QUERY_PLAYER_TEAM_INFO, memberId));
}

void requestTeamsMapPos() {
    // The answer repeats the flag of the last member, so that the view redraws only once.
    const std::vector<int32_t> members = *CustomPools::teamCustomRoles().ids();
    // Members 4, 7 and 9 give the pairs {4, 0}, {7, 0} and {9, 1}. The ids were copied, so a
    // change of the store cannot disturb the loop, and without members back() is not reached.
    for (const int32_t id : members)
        net::smallAction(net::PlayerSmallActionType::QUERY_PLAYER_POS_SEND, {id, id == members.back()});
}

void addTeam(int32_t playerId, const std::string& playerName) {
    TeamSendVo request(TeamSendVo::MSGTEAM_INVITE, playerId);
    request.palyerName = playerName;
    net::send(request);
    const std::string sent = "组队消息已发出,请耐心等待!";
    // The message appears as soon as the request is sent, without waiting for the server or the
    // invited player.
    chat::announce(net::ChannelType::TXTATR_TEAM, sent);
    widgets::hint(sent); // a window may cover the chat line
}

void acceptTeam(int32_t applicantId) {
    net::send(TeamSendVo(TeamSendVo::MSGTEAM_AGREEJOIN, applicantId));
}

void seasonTeam(int32_t applicantId) {
    net::send(TeamSendVo(TeamSendVo::MSGTEAM_DENY_APPLY, applicantId));
}

// `forgotten` is the inviter whose invitation is no longer pending, or 0 for all.
static void answerInvite(int32_t action, int32_t inviterId, int32_t forgotten) {
    net::send(TeamSendVo(action, inviterId));
    // The roles held may be those of the inviter's team. They are dropped for a refusal too, or
    // inviteToTeam in the controller would still count its members as being in the team.
    CustomPools::teamCustomRoles().clear();
    stores::TeamLogic::removeTeam(forgotten);
    // Comes last, so that the pages redraw from stores that are already cleared. SocialController
    // passes it on as updateTeamInfo.
    net::raise(config::UiEvent::SOCIAL_UPDATE_TEAM_INFO);
}

void acceptInvite(int32_t inviterId) {
    answerInvite(TeamSendVo::MSGTEAM_ACCEPTINVITE, inviterId, 0);
}

void denyInvite(int32_t inviterId) {
    // With invitations from 5 and 8 pending, refusing 5 keeps that of 8, while acceptInvite passes
    // 0 and drops both.
    answerInvite(TeamSendVo::MSGTEAM_DENY_INVITE, inviterId, inviterId);
}

void addFriend(int32_t playerId, int32_t group) {
    friendOperate(playerId, FriendSendVo::ADD_FRIEND, "", group);
}

void deleteFriend(int32_t playerId, const std::string& name) {
    friendOperate(playerId, FriendSendVo::DELETE_FRIEND, name);
}

void findPlayer(const std::string& name) {
    // The search goes by name alone, so the id is 0.
    friendOperate(0, FriendSendVo::FRIEND_QUERYPLAYER, name);
}

void getFriendData() {
    // Shares the login's request for the friend list instead of going through friendOperate.
    net::LoginNetActions::requestFriendList();
}

void getMailsList(int32_t page, int32_t pageSize, Mailbox box) {
    const int32_t action = actionFor(box, MailListSendVo::MSGMAILLIST_ACTION_QUERY_LIST,
                                     MailListSendVo::MSGMAILLIST_ACTION_QUERY_LIST_VIP);
    net::send(MailListSendVo(action, page, pageSize));
}

void sendNewMail(const std::string& targetName, const std::string& subject, const std::string& body,
                 Mailbox box) {
    MailSendVo request(actionFor(box, MailSendVo::MAILSEND, MailSendVo::MAILSEND_VIP));
    request.targetName = targetName;
    request.subject = subject;
    request.context = body;
    net::send(request);
}

void requestMailDetail(int32_t mailId, Mailbox box) {
    net::send(MailSendVo(actionFor(box, MailSendVo::MAILDETAIL, MailSendVo::MAILDETAIL_VIP), mailId));
}

void requestGetAttachment(int32_t mailId, Mailbox box) {
    const int32_t action = actionFor(box, MailSendVo::MAILGETATTACHMENT, MailSendVo::MAILGETATTACHMENT_VIP);
    net::send(MailSendVo(action, mailId));
}

void deleteMail(int32_t mailId, Mailbox box) {
    net::send(MailSendVo(actionFor(box, MailSendVo::MAILDELETE, MailSendVo::MAILDELETE_VIP), mailId));
}

void deleteMailAll(Mailbox box) {
    // No mail id is given; the action code alone says which box is to be emptied.
    net::send(MailSendVo(actionFor(box, MailSendVo::MAILDELETEALL, MailSendVo::MAILDELETEALL_VIP)));
}

void requestMentorShip(int32_t page, int32_t count) {
    net::send(MentorSendVo(MentorSendVo::REQUEST_MENTORSHIP, page, count));
}

void requestShipInvite(int32_t page, int32_t count) {
    net::send(MentorSendVo(MentorSendVo::REQUEST_SHIPINVITE, page, count));
}

void requestTeacherList(int32_t page, int32_t count) {
    // The two boards use MentorListSendVo, while the hero's own mentorships and invitations use
    // MentorSendVo.
    net::send(MentorListSendVo(MentorListSendVo::REQUEST_TEACHERS, page, count));
}

void requestStudentList(int32_t page, int32_t count) {
    net::send(MentorListSendVo(MentorListSendVo::REQUEST_STUDENTS, page, count));
}

void mentorOperate(int32_t operation, int32_t argument) {
    // The operation selects the script, and the argument is its only parameter. It is sent even
    // where the default 0 is left.
    net::runScript(operation, {argument});
}

} // namespace modules::social::SocialNetAction
