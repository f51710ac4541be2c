/*
 * Takes the answers about contacts, keeps them in the stores and tells the pages by events.
 * onReply sends invitations and search results down their own paths; the other answers go through
 * changeContacts and end in one update event for the player's group. Outgoing requests pass the
 * checks of addContact and addIfRoom before SocialNetAction sends them.
 */
#include "modules/social/FriendLogic.h"

#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/social/FriendData.h"
#include "modules/social/SocialNetAction.h"
#include "net/MessageTable.h"
#include "net/messages/SocialMessages.h"
#include "platform/text/Markup.h"
#include "stores/FriendCustomRoles.h"
#include "widgets/Ask.h"

namespace modules::social::FriendLogic {

using config::UiEvent;
using stores::CustomPools;
using stores::FriendTypes;
using widgets::hint;
using Reply = net::FriendReceiveVo;

namespace {

// A player who is a contact already raises no invitation. Any other is stored before the event, so
// that its listeners can find him.
void keepInvitation(const Reply& reply) {
    auto& contacts = CustomPools::friendCustomRoles();
    if (contacts.getFriendById(reply.friend_->id)) return;
    contacts.addTmp(reply.friend_);
    net::raise(UiEvent::SOCIAL_RECE_INVITED_FRIEND);
}

void keepSearchResult(const Reply& reply) {
    const bool found = reply.friend_->id > 0;
    // An id of 0 or less means that nobody was found. Null then replaces the earlier result, so
    // that no old player is left to show.
    FriendData::getInstance().resFindPlayer = found ? reply.friend_ : nullptr;
    if (!found) hint("找不到该玩家");
    net::raise(UiEvent::SOCIAL_FIND_PLAYER_RES);
}

void changeContacts(const Reply& reply) {
    auto& contacts = CustomPools::friendCustomRoles();
    const config::FriendVo& player = *reply.friend_;
    switch (reply.action) {
    case Reply::INIT_FRIEND_LIST:
        return contacts.addRole(reply.friend_);
    case Reply::ADD_FRIEND_SUCCESS:
        contacts.addRole(reply.friend_);
        if (player.groupID == FriendTypes::FRIEND) hint("添加好友成功");
        if (player.groupID == FriendTypes::ENEMY) hint("添加仇人");
        return;
    case Reply::ADD_FRIEND_FAIL:
        return hint("添加联系人失败");
    case Reply::DELETE_FRIEND:
        contacts.removeRole(player);
        return hint("删除联系人" + platform::escapeMarkup(player.name));
    case Reply::DELETE_FRIEND_FAIL:
        return hint("删除失败");
    case Reply::FRIEND_ONLINE:
    case Reply::FRIEND_DOWNLINE:
        if (auto* const known = contacts.getFriendById(player.id)) {
            known->isOnline = reply.action == Reply::FRIEND_ONLINE;
            // A map of 0 carries no news: a contact last known on map 5 stays there when the
            // answer brings 0.
            if (player.mapId != 0) known->mapId = player.mapId;
        }
    }
}

void onReply(const Reply& reply) {
    if (reply.action == Reply::ADD_FRIEND) return keepInvitation(reply);
    if (reply.action == Reply::FRIEND_QUERYPLAYER) return keepSearchResult(reply);
    changeContacts(reply);
    // Raised after failures too. The record must be present for each action, as its group is read
    // here.
    net::raise(UiEvent::SOCIAL_UPDATE_FRIEND_LIST, reply.friend_->groupID);
}

} // namespace

void addIfRoom(int32_t playerId, int32_t group) {
    const auto& contacts = CustomPools::friendCustomRoles();
    if (contacts.allList(FriendTypes::FRIEND).size() >= contacts.MAXFRIENDNUM)
        return hint("好友已满，不能超过50个好友");
    SocialNetAction::addFriend(playerId, group);
}

void addContact(int32_t playerId, int32_t group) {
    if (CustomPools::friendCustomRoles().getFriendById(playerId)) return hint("玩家已经在联系人列表中");
    addIfRoom(playerId, group);
}

void addCommands(framework::Application& application) {
    application.addCommand(UiEvent::MSG_SOCIAL_FRIEND_LIST, onReply);
}

} // namespace modules::social::FriendLogic
