/*
 * Fills a summary card for the player held in stores::detailsCommon() and offers five buttons that
 * act on him. construct() lays out the widgets once and follows updateDetail; refresh() then
 * writes the player's face, name, level and facts into them. The buttons keep no player of their
 * own: each looks him up in the store when it is pressed.
 */
#include "modules/playerDetails/views/CatalPage.h"

#include "modules/playerDetails/views/DetailWindow.h"
#include "modules/scene/roles/NameColor.h"
#include "modules/social/PlayerActions.h"
#include "stores/DetailsCommon.h"
#include "widgets/Portraits.h"

namespace modules::playerDetails {

namespace {

using namespace social::PlayerActions;

// The window closes only if the chat is open once whisper() has returned; otherwise it stays.
void openChat(const social::OtherPlayer& player) {
    whisper(player);
    if (NormalWindowManager::isOpen("Chat"))
        net::raise(UiEvent::NORMAL_WINDOW_CLOSE, std::string(DetailWindow::NAME));
}

} // namespace

void CatalPage::construct() {
    constexpr double buttonShare = 0.2, factsShare = 0.34, faceSize = 80;
    LivePage::construct();
    const double gap = Layout("playerDetails").gap();
    Area card = area();
    // Each cutBottom() shrinks card, so the order sets the layout: buttons lowest, the facts above
    // them, and what remains is the stage for face, name and level.
    addButtons(card.cutBottom(std::floor(getHeight() * buttonShare)));
    facts_ = add<PropTable>(card.cutBottom(std::floor(getHeight() * factsShare), gap),
                            std::vector<std::string>{"战斗力", "公　会", "仙　侣"}, 1);

    place(add<Background>("RoleStage")).fill(card);
    const auto frame = add<Background>("SubBg8", faceSize, faceSize);
    face_ = add<Image>();
    name_ = add<UiLabel>("名字", colours::title, fontSize(20));
    level_ = add<UiLabel>("LV.", colours::green, fontSize());
    placeColumn({frame, name_, level_}, gap).centreY(card);
    for (const auto& part : Widgets{frame, name_, level_}) place(part).centreX(card).within(card);
    // The picture is fitted again each time one finishes loading. The target is captured by value,
    // so the frame must already be in place here: 80 wide with an inset of 4 leaves 72.
    face_->completeFun = [this, inside = Area(frame).inset(4)] { place(face_).fill(inside); };
    follow(stores::DetailsLinkManage::updateDetail);
}

void CatalPage::addButtons(const Area& row) {
    const auto& shown = stores::detailsCommon().player;
    // Decides only the icon of the mentor button, and only while the buttons are built; refresh()
    // does not touch it.
    const bool isMaster = shown && shown->level >= social::MASTER_LEVEL;
    const struct {
        std::string name;
        std::string_view icon;
        void (*action)(const social::OtherPlayer&);
    } table[] = {{"detailFriend", "FriendIcon", befriend},
                 {"detailTeam", "TeamIcon", inviteToTeam},
                 {"detailChat", "ChatIcon", openChat},
                 {"detailMentor", isMaster ? "MainGetMasterIcon" : "MainGetStudentIcon", offerMentorship},
                 {"detailPractice", "PracticeIcon", passExperience}};
    Widgets buttons{};
    for (const auto& entry : table) {
        const auto button = add<BlueRoundIconButton>();
        button->setName(entry.name);
        button->setIcon(skin(entry.icon));
        // Shrinks a button to its equal share of the row but never enlarges it. With five entries
        // in a row 300 wide the share is 60, so a button 80 wide is scaled by 0.75 and one 50 wide
        // keeps its size.
        const double scale = std::min(1.0, row.width / std::size(table) / button->width());
        button->setScaleX(scale);
        button->setScaleY(scale);
        // The table is local to this method, so the handler copies the function pointer instead of
        // referring to the entry.
        button->on(UiItem::CANCEL_SELECTED, this, [action = entry.action](Event&) {
            if (const auto player = stores::detailsCommon().player; player && stores::hero())
                action({player->id, player->name, int32_t(player->level)});
        });
        buttons.push_back(button);
    }
    spread(buttons, row);
}

void CatalPage::refresh() {
    constexpr uint32_t stepsInStage = 1000;
    const auto& player = stores::detailsCommon().player;
    if (!player) return;
    face_->setUrl(portraitUrl(player->face));
    // Whole stages only: a fly of 3500 gives order 3, and anything below 1000 gives 0.
    name_->setText(scene::PrefixLogic::getFlyNameByOrder(int32_t(player->fly / stepsInStage)) + player->name);
    level_->setText("LV." + std::to_string(player->level));
    // The table takes markup, so the names of guild and mate are escaped first.
    facts_->setValues(
        {std::to_string(player->score), escapeMarkup(player->unityName), escapeMarkup(player->mateName)});
}

} // namespace modules::playerDetails
