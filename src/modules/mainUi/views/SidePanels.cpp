/*
 * Keeps at most one panel for each Spot in panels_ and arranges them anew whenever one is made,
 * removed or reports a change. Spots that sort before dungeon stand at the left and are moved only
 * vertically; the others are packed from the right edge inwards, in Spot order. show() is the one
 * way into and out of the map, and doLayOut() ends with events::CHANGE so that the owner can ask
 * leftWidth() again. The escort and city war panels cover for the dungeon panel, which is hidden
 * meanwhile rather than removed.
 */
#include "modules/mainUi/views/SidePanels.h"

#include "modules/mainUi/MainUiLogic.h"
#include "modules/mainUi/views/Helpers.h"
#include "modules/mainUi/views/Tutorial.h"
#include "modules/scene/SceneLogic.h"
#include "modules/social/SocialLinkManage.h"
#include "modules/task/TaskFollowPage.h"
#include "stores/CustomPools.h"
#include "stores/MentorPools.h"
#include "stores/WarfareCommon.h"

namespace modules::mainUi {

using map::EctypeInfo;

namespace {

// Fractions of the screen's height: the usual top of the left panels, and the bottom of the right ones.
constexpr double usualTop = 0.3, rightBaseline = 0.42;
constexpr double gap = 20;
constexpr double pointerRoom = 55; // from the top of a pointer at the last quest to the end of the panel

} // namespace

void SidePanels::construct() {
    UiPage::construct();
    setTouchable(false);
    show(Spot::taskFollow, true);
    show(Spot::buff, true);
    show(Spot::expBottle, stores::CustomPools::mentorPools().curBottleExp > 0);

    // The panel follows the amount: it goes when curBottleExp falls to 0 and is made again when it
    // rises.
    social::ExpBottleManager::updateBottleExp.on(
        this, [this] { show(Spot::expBottle, stores::CustomPools::mentorPools().curBottleExp > 0); });
    // Only the first update makes the panel. Later ones find the spot taken and merely lay out
    // again.
    stores::WarfareStatusManager::updateData.on(this, [this] { show(Spot::warfareStatus, true); });
    GuideManager::nextGuide.on(this, [this] {
        auto* const dungeon = at<EctypeInfo>(Spot::dungeon);
        if (dungeon && GuideData::mainGuideStep == Step::GUIDE_CHALLANGE_QUIT) dungeon->quit();
    });
}

void SidePanels::enterScene() {
    if (UiPage* const tasks = at(Spot::taskFollow)) tasks->setVisible(scene::SceneLogic::isShowTaskFollow());
    for (const Spot spot : {Spot::catapult, Spot::dungeon, Spot::kalpa}) {
        // Removing comes first because show(spot, true) leaves an existing panel alone, and the
        // old one belongs to the previous map.
        show(spot, false);
        show(spot, true);
    }
}

void SidePanels::taskRefresh() {
    if (auto* const tasks = at<task::TaskFollowPanel>(Spot::taskFollow)) tasks->refresh();
    doLayOut();
}

void SidePanels::showTaskFollow() {
    if (auto* const tasks = at<task::TaskFollowPanel>(Spot::taskFollow)) tasks->showAtOnce();
}

void SidePanels::show(Spot spot, bool flag) {
    if (!flag) {
        // The entry leaves the map before the panel is dropped, so nothing that drop() sets off
        // can find it through at() any more.
        if (auto entry = panels_.extract(spot)) drop(entry.mapped());
    } else if (const auto panel = at(spot) ? nullptr : makePanel(spot)) {
        // Reached only if the spot was empty and makePanel() returned a panel; a null leaves the
        // spot empty.
        panels_[spot] = panel;
        addChild(panel);
        panel->on(events::CHANGE, this, &SidePanels::doLayOut);
        panel->on(events::CLOSE, this, [this, spot](Event&) { show(spot, false); });
    }
    doLayOut();
}

// The escort panel wins if both are there.
EctypeInfo* SidePanels::alwaysShown() const {
    auto* const escort = at<EctypeInfo>(Spot::escort);
    return escort ? escort : at<EctypeInfo>(Spot::cityWar);
}

// The panel stands in for the dungeon panel, and carries its countdown on.
void SidePanels::ectypeAlwaysShow(Spot spot) {
    // Read before show(), so a repeated call does not set the running countdown back to the
    // dungeon's time. While either panel is up, a call for the other makes nothing.
    const bool isNew = !alwaysShown();
    if (isNew) show(spot, true);
    auto* const dungeon = at<EctypeInfo>(Spot::dungeon);
    // If no substitute was made, the dungeon panel has to stay visible, or the player would have
    // no exit button.
    if (!dungeon || !alwaysShown()) return;
    dungeon->setVisible(false);
    if (isNew) alwaysShown()->updateTime(dungeon->time());
}

void SidePanels::cityWarShow(bool flag) {
    if (flag)
        ectypeAlwaysShow(Spot::cityWar);
    else
        removeAlwaysShown();
}

void SidePanels::removeAlwaysShown() {
    if (UiPage* const dungeon = at(Spot::dungeon)) dungeon->setVisible(true);
    show(Spot::escort, false);
    show(Spot::cityWar, false);
}

void SidePanels::showChallangeQuitGuide() {
    // A hidden dungeon panel, as during an escort, gets no highlight.
    if (UiPage* const dungeon = at(Spot::dungeon); dungeon && dungeon->visible())
        GuideView::show(*dungeon, "点击退出", GuideName::MAIN_UI);
}

void SidePanels::setLeftRoom(double top, double bottom) {
    leftTop_ = top;
    leftBottom_ = bottom;
    // The task panel learns its room before the layout, which asks for its height.
    if (auto* const tasks = at<task::TaskFollowPanel>(Spot::taskFollow)) tasks->setRoom(bottom - top);
    doLayOut();
}

void SidePanels::setTeamBottom(double y) {
    teamBottom_ = y;
    doLayOut();
}

double SidePanels::leftWidth() const {
    double width = 0;
    for (const auto& [spot, panel] : panels_)
        if (spot < Spot::dungeon && panel->visible()) width = std::max(width, panel->getWidth());
    return width;
}

void SidePanels::doLayOut() {
    double right = getWidth() - gap;
    for (const auto& [spot, panel] : panels_) {
        if (spot < Spot::dungeon) { // a tall one rises, and a low one leaves the pointer at its last row free
            const double height = panel->getHeight(), lowest = leftBottom_ - height;
            // With a height of 1000, room from 100 to 700 and no team, a panel 300 high stands at
            // 300, one 500 high rises to 200, and one 700 high stops at 100. With teamBottom_ at
            // 400, a panel 100 high moves down to 355 and so ends 55 below the team.
            const double usual = std::max(getHeight() * usualTop, teamBottom_ + pointerRoom - height);
            panel->setY(std::floor(std::max(std::min(usual, lowest), leftTop_)));
        } else if (panel->visible() || spot == Spot::dungeon) {
            // The order matters: some panels announce their rectangle when x is set.
            panel->setY(std::floor(getHeight() * rightBaseline - panel->getHeight()));
            // At a width of 1280 a first panel 200 wide gets x = 1060, and the next one must end
            // at 1040. The dungeon panel is placed and keeps its room even while hidden, so it is
            // in position when removeAlwaysShown() brings it back.
            panel->setX(std::floor(right - panel->getWidth()));
            right = panel->x() - gap;
        }
    }
    dispatch(events::CHANGE);
}

} // namespace modules::mainUi
