/*
 * Builds a grid of buttons for one player in view and ties each to an action function. Only the
 * player's id is kept: his record is looked up when the block is built and again at each tap, so a
 * tap after he has left the view does nothing.
 */
#include "modules/mainUi/views/SocialButton.h"

#include "modules/guild/UnityLogic.h"
#include "modules/guild/UnityNetLogic.h"
#include "modules/mainUi/MainUiLogic.h"
#include "stores/Queries.h"

namespace modules::mainUi {

using config::PlayerVo;
using namespace social::PlayerActions;

namespace {

void inviteToGuild(const social::OtherPlayer& player) {
    if (!canJoinGuild(player)) return;
    // The hint appears before the request goes out, so it does not tell that the server accepted
    // it.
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
    // Without a record the block stays empty.
    if (!player) return;
    // The level chooses only the icon; the action is the same for both.
    const bool isMaster = player->level >= social::MASTER_LEVEL;
    Widgets buttons{
        addButton("lookButton", "LookIcon", inspect),
        addButton("whisperButton", "ChatIcon", whisper),
        addButton("friendButton", "FriendIcon", befriend),
        addButton("teamButton", "TeamIcon", inviteToTeam),
        addButton("mentorButton", isMaster ? "MainGetMasterIcon" : "MainGetStudentIcon", offerMentorship),
        addButton("practiceButton", "PracticeIcon", passExperience)};
    // The guild button is the seventh, so it comes third in the second row of four, and its
    // absence leaves no hole.
    if (player->unityId == 0 && guild::UnityLogic::isCanAdd())
        buttons.push_back(addButton("guildInviteButton", "UnityInviteIcon", inviteToGuild));
    placeGrid(buttons, columns, gap, gap);
}

Ref<DisplayObject> SocialButton::addButton(std::string name, std::string_view icon, Action action) {
    const auto button = add<BlueRoundIconButton>();
    button->setName(std::move(name));
    button->setIcon(skin(icon));
    // The handler holds a copy of the id and takes name and level afresh, so a rename or a new
    // level since construct() is respected.
    button->on(UiItem::CANCEL_SELECTED, this, [id = id_, action](Event&) {
        if (const PlayerVo* const player = stores::roleInView(id); player && stores::hero())
            action({id, player->name, player->level});
    });
    return button;
}

} // namespace modules::mainUi
