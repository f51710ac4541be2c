#include "modules/social/PlayerActions.h"

#include "config/events/ChatEventList.h"
#include "config/events/FriendEventList.h"
#include "config/events/TeamEventList.h"
#include "config/events/UiEvent.h"
#include "modules/mainUi/MainUiLogic.h"
#include "modules/social/MentorCommands.h"
#include "modules/social/SocialNetAction.h"
#include "net/MessageTable.h"
#include "stores/FriendCustomRoles.h"
#include "stores/Queries.h"
#include "widgets/Refuse.h"

namespace modules::social::PlayerActions {

void inspect(const OtherPlayer& player) {
    net::raise(config::UiEvent::MSG_SHOW_PLAYERDETAILS, player.id);
}

void whisper(const OtherPlayer& player) {
    net::raise(config::ChatEventList::OPEN_PRIVATE_CHAT, player.name);
}

void befriend(const OtherPlayer& player) {
    net::raise(config::FriendEventList::FRIEND_ADD_ROLE, player.id, int32_t(stores::FriendTypes::FRIEND));
}

void inviteToTeam(const OtherPlayer& player) {
    net::raise(config::TeamEventList::ADD_TEAM, player.name, player.id);
}

void offerMentorship(const OtherPlayer& player) {
    const auto choice = mainUi::MainUiLogic::mentorChoice(stores::heroLevel(), player.level);
    if (choice.request == 0) return widgets::hint(choice.refusal);
    SocialNetAction::mentorOperate(choice.request, player.id);
}

void passExperience(const OtherPlayer& player) {
    SocialNetAction::mentorOperate(MentorOperateActionType::GIVEEXP, player.id);
}

bool canJoinGuild(const OtherPlayer& player) {
    constexpr int32_t guildLevel = 32;
    return player.level >= guildLevel || widgets::refuse("该玩家还没有达到32级");
}

} // namespace modules::social::PlayerActions
