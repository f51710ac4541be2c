/*
 * Offers the actions that can be taken on another player. Most raise an event for other modules to
 * handle; the two about mentorship call SocialNetAction directly, and canJoinGuild only checks a
 * level.
 */
#include "modules/social/PlayerActions.h"

#include "config/events/ChatEventList.h"
#include "config/events/FriendEventList.h"
#include "config/events/TeamEventList.h"
#include "config/events/UiEvent.h"
#include "modules/social/MentorCommands.h"
#include "modules/social/SocialNetAction.h"
#include "net/MessageTable.h"
#include "stores/FriendCustomRoles.h"
#include "stores/Queries.h"
#include "widgets/Refuse.h"

namespace modules::social {

// Decides by level who would be the master. With 70 as MASTER_LEVEL, a player of level 45 is asked
// to be a disciple whatever the hero's level; a player of level 80 is asked to be the master of a
// hero of 30, but a hero of 80 gets a refusal.
MentorChoice mentorChoice(int32_t heroLevel, int32_t playerLevel) {
    constexpr int32_t discipleLevel = 20, askAsMaster = 1211, takeAsDisciple = 1214;
    if (playerLevel < discipleLevel) return {.refusal = "该玩家等级未达到20级，不可收为徒弟"};
    if (playerLevel < MASTER_LEVEL) return {.request = takeAsDisciple};
    if (heroLevel >= discipleLevel && heroLevel < MASTER_LEVEL) return {.request = askAsMaster};
    return {.refusal = "等级达到20级，并且未达到70级的玩家才能拜师"};
}

namespace PlayerActions {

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
    const auto choice = mentorChoice(stores::heroLevel(), player.level);
    // Request 0 marks a refusal; no mentor operation has that number.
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

} // namespace PlayerActions

} // namespace modules::social
