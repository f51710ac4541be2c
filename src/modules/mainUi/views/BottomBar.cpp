/*
 * Holds the experience bar and a switch between the chat lines and the main buttons, which share
 * one area. The switch's two click events lead to showButtons() and showChat(), and each hides the
 * other side. While the buttons are open, a timer may turn the switch back.
 */
#include "modules/mainUi/views/BottomBar.h"

#include "config/StaticLookups.h"
#include "modules/mainUi/views/Tutorial.h"

namespace modules::mainUi {

void BottomBar::construct() {
    UiPage::construct();
    setTouchable(false);
    const Layout layout = Layout("mainUi")["bottomBar"];
    background_ = add<Picture>(skin("MainButtonBg"));
    const Area groove = rectOf(layout["exp"]);
    expBar_ = add<KhakiProgressBar>(groove.width, groove.height);
    expBar_->setTouchable(false);
    expBar_->setTouchChildren(false);
    expBar_->setProgress(0);
    toggle_ =
        add<UiSwitchIconButtonNum>(nullptr, nullptr, skin("HideMainButtonIcon"), skin("ShowMainButtonIcon"));
    toggle_->setName("mainToggle");
    toggle_->setNumId(stores::MsgInfoItems::INFO_CHAT_MAIN);
    mainButtons_ = add<MainButtons>();

    place(expBar_).at(groove.x, groove.y);
    // The order counts: the buttons are placed by the toggle, and the chat takes its area from the
    // placed buttons.
    place(toggle_).left(background_, layout.number("inset")).bottom(background_, layout.number("inset"));
    place(mainButtons_).rightOf(toggle_, layout.gap()).bottom(background_, layout.number("rowBottom"));
    chatInfo_ = add<ChatInfo>(Area(mainButtons_));

    toggle_->on(UiSwitchButton::FIRST_CLICKED, this, &BottomBar::showButtons);
    toggle_->on(UiSwitchButton::LAST_CLICKED, this, &BottomBar::showChat);
}

void BottomBar::refresh() {
    const auto* const hero = stores::hero();
    if (!hero) return;
    const int32_t needed = config::LevelExpConfig::getRoleUpLevelExp(hero->level);
    // 300 of 1200 points fill a quarter. A level without a requirement leaves the bar empty
    // instead of dividing by 0.
    expBar_->setProgress(needed > 0 ? double(hero->exp) / needed : 0);
    mainButtons_->checkShowButton();
}

void BottomBar::openMainButton() {
    // If the buttons are already open, only their time starts afresh.
    toggle_->isFirst() ? toggle_->setSelectFirst(false) : hideLater();
}

void BottomBar::appendChatInfo(Ref<stores::ChatOutputVo> line) {
    if (line) chatInfo_->append(*line);
}

void BottomBar::showButtons() {
    mainButtons_->show();
    chatInfo_->hide();
    hideLater();
}

void BottomBar::hideLater() {
    constexpr int64_t staysOpen = 15'000; // milliseconds
    // The earlier timer goes first, so the time counts from the latest call. Until the tutorial is
    // finished no new one starts, and the buttons stay open.
    platform::clock().cancel(autoHide_);
    if (GuideData::isFinished())
        autoHide_ = platform::clock().after(staysOpen, this, [this] { toggle_->setSelectFirst(true); });
}

void BottomBar::showChat() {
    // Otherwise the old timer could close buttons that are opened again soon after.
    platform::clock().cancel(autoHide_);
    mainButtons_->hide();
    chatInfo_->show();
}

} // namespace modules::mainUi
