#include "modules/mainUi/views/SocialButton.h"

#include "config/events/ChatEventList.h"
#include "config/events/FriendEventList.h"
#include "config/events/TeamEventList.h"
#include "modules/guild/UnityLogic.h"
#include "modules/guild/UnityNetLogic.h"
#include "modules/mainUi/MainUiLogic.h"
#include "modules/social/MentorCommands.h"
#include "modules/social/SocialNetAction.h"
#include "stores/FriendCustomRoles.h"
#include "stores/Queries.h"

namespace modules::mainUi {

using config::PlayerVo;

namespace {

void look(const PlayerVo& player) {
    net::raise(UiEvent::MSG_SHOW_PLAYERDETAILS, player.id);
}

void whisper(const PlayerVo& player) {
    net::raise(config::ChatEventList::OPEN_PRIVATE_CHAT, player.name);
}

void befriend(const PlayerVo& player) {
    net::raise(config::FriendEventList::FRIEND_ADD_ROLE, player.id, int32_t(stores::FriendTypes::FRIEND));
}

void inviteToTeam(const PlayerVo& player) {
    net::raise(config::TeamEventList::ADD_TEAM, player.name, player.id);
}

void offerMentorship(const PlayerVo& player) {
    const MentorChoice choice = MainUiLogic::mentorChoice(stores::hero()->level, player.level);
    if (choice.request == 0) return hint(choice.refusal);
    social::SocialNetAction::mentorOperate(choice.request, player.id);
}

void passExperience(const PlayerVo& player) {
    social::SocialNetAction::mentorOperate(social::MentorOperateActionType::GIVEEXP, player.id);
}

void inviteToGuild(const PlayerVo& player) {
    constexpr int32_t guildLevel = 32;
    if (player.level < guildLevel) return hint("该玩家还没有达到32级");
    hint("邀请已成功发出");
    guild::UnityNetLogic::inviteJoinUnity(player.id);
}

} // namespace

void SocialButton::construct() {
    constexpr uint32_t columns = 4;
    constexpr double gap = 10;
    UiPage::construct();
    setTouchable(false);
    const PlayerVo* const player = stores::roleInView(id_);
    if (!player) return;
    const bool isMaster = player->level >= MainUiLogic::MASTER_LEVEL;
    Widgets buttons{
        addButton("lookButton", "LookIcon", look),
        addButton("whisperButton", "ChatIcon", whisper),
        addButton("friendButton", "FriendIcon", befriend),
        addButton("teamButton", "TeamIcon", inviteToTeam),
        addButton("mentorButton", isMaster ? "MainGetMasterIcon" : "MainGetStudentIcon", offerMentorship),
        addButton("practiceButton", "PracticeIcon", passExperience)};
    if (player->unityId == 0 && guild::UnityLogic::isCanAdd())
        buttons.push_back(addButton("guildInviteButton", "UnityInviteIcon", inviteToGuild));
    placeGrid(buttons, columns, gap, gap);
}

Ref<DisplayObject> SocialButton::addButton(std::string name, std::string_view icon, Action action) {
    const auto button = add<BlueRoundIconButton>();
    button->setName(std::move(name));
    button->setIcon(skin(icon));
    button->on(UiItem::CANCEL_SELECTED, this, [id = id_, action](Event&) {
        if (const PlayerVo* const player = stores::roleInView(id); player && stores::hero()) action(*player);
    });
    return button;
}

} // namespace modules::mainUi
