/*
 * Assembles the main screen and passes events from outside on to its pieces. The page is sized so
 * that it fills the stage once scaled; construct adds the pieces, and placePieces arranges them
 * and links them by CHANGE events, so that side panels, team list and the other player's panel
 * make room for each other. Role updates spread from updateRole, and in a duel a separate view
 * replaces the top group. Icons fly to their buttons through flyIn, and their arrival can move the
 * tutorial on.
 */
#include "modules/mainUi/views/MainUi.h"

#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "modules/mainUi/MainUiLogic.h"
#include "modules/mainUi/views/JumpGuide.h"
#include "modules/mainUi/views/Tutorial.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "modules/scene/SceneLogic.h"
#include "modules/scene/fight/AutoPlay.h"
#include "modules/task/TaskLogic.h"
#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "stores/BagLinks.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/SetupData.h"
#include "stores/TaskCommonData.h"

namespace modules::mainUi {

using config::RoleTypesConfig;
using platform::Bitmap;
using platform::juggler;
using platform::Tween;

namespace {

// On a stage that is too small for the style's pieces, the whole screen is scaled down.
double fittingScale() {
    const Layout layout("mainUi");
    const Area stage = stageArea();
    // With least sizes of 1000 and 500, a stage of 800 by 480 gives the smallest of 1, 0.8 and
    // 0.96, which is 0.8. The 1.0 keeps a large stage from enlarging the pieces.
    return std::min(
        {1.0, stage.width / layout.number("leastWidth"), stage.height / layout.number("leastHeight")});
}

// Dividing by the scale makes the page cover the whole stage again after scaling: 800 by 480 at
// 0.8 becomes 1000 by 600.
Area scaledStage(double scale) {
    return {0, 0, std::round(stageArea().width / scale), std::round(stageArea().height / scale)};
}

void leaveTutorialDungeon() {
    constexpr int32_t dungeonTask = 1013;
    if (GuideData::mainGuideStep == Step::GUIDE_OPEN_STRENGTHEN) {
        openSystem::OpenSystemLogic::announce({openSystem::Feature::strengthen});
        net::raise(UiEvent::OPEN_MAIN_BUTTON);
    }
    const config::TaskVo* const row = config::TaskConfig::getTaskVo(dungeonTask);
    // The task goes on only if it is in the process list and its row exists with the finished
    // status.
    if (stores::TaskCommonData::getInstance().isProcessListHasId(dungeonTask) && row &&
        row->taskStatus == config::TaskVo::FINISH_STATUS)
        task::TaskLogic::doTaskProcessPath(dungeonTask);
}

// The tutorial advances only at the listed steps, while the NPC chat panel is asked for after each
// flight.
void afterFlyIn() {
    switch (GuideData::mainGuideStep) {
    case Step::GUIDE_TASK_THREE_FINISH:
    case Step::GUIDE_TASK_FIVE_FINISH:
    case Step::GUIDE_TASK_EIGHT_COMPLETE:
    case Step::GUIDE_TASK_TEN_COMPLETE:
    case Step::GUIDE_TASK_ELEVEN_COMPLETE:
    case Step::GUIDE_OPEN_STRENGTHEN:
        GuideData::advance();
    }
    NormalWindowManager::showNpcChatPanel();
}

} // namespace

MainUi::MainUi() : UiPage(scaledStage(fittingScale())) {}

void MainUi::construct() {
    UiPage::construct();
    setName("mainUi");
    setTouchable(false);
    // Has to be the scale that the constructor used for the area, or the page would not match the
    // stage.
    setScaleX(fittingScale());
    setScaleY(fittingScale());

    panels = add<SidePanels>(area());
    bottomBar = add<BottomBar>();
    autoPlayBadge_ = add<Picture>(skin("Autoplay"));
    autoPlayBadge_->setName("autoPlayBadge");
    autoPlayBadge_->setVisible(false);
    scene::AutoPlay::changed.on(this, &MainUi::setAutoPlay);
    lowFlowBadge_ = add<Picture>(skin("LowFlowLogo"));
    lowFlowBadge_->setName("lowFlowBadge");
    skillButtons = add<SkillButtons>();
    joystick = add<Joystick>();
    teamList = add<TeamMainList>();
    // Holds the pieces that challengeShow hides and shows as one.
    topGroup_ = addGroup(*this);
    mapFrame = topGroup_->add<MapFrame>();
    otherInfo = topGroup_->add<OtherPlayerInfo>();
    selfInfo = topGroup_->add<SelfPlayerInfo>();
    // Needs all the pieces above, because it reads their sizes and adds listeners to them.
    placePieces();
    updateLowFlow();

    stores::RoleLinkManager::updatePlayerInfo.on(this, &MainUi::updateRole);
    // The step may end without a jump.
    GuideManager::execute.on(this, [this] {
        if (GuideData::mainGuideStep != Step::GUIDE_TASK_JUMP) drop(jumpGuide_);
    });
}

void MainUi::placePieces() {
    const Layout layout("mainUi");
    bottomBar->setY(getHeight() - bottomBar->getHeight());
    skillButtons->moveTo(getWidth(), getHeight());
    joystick->moveTo(layout["joystick"].number("x"), getHeight() - layout["joystick"].number("up"));
    place(mapFrame).right(area(), layout["mapFrame"].number("right")).top(area(), layout.gap());
    place(otherInfo).rightOf(selfInfo, layout.gap());
    const double belowSelf = selfInfo->getHeight();
    // The side panels' width moves the team list, and the list's right edge is handed to the other
    // player's panel. The listener is added before setLeftRoom is called below, so that a CHANGE
    // raised there is not missed. belowSelf is copied in, so it keeps the height measured here.
    panels->on(events::CHANGE, this, [this, belowSelf, gap = layout.gap()](Event&) {
        teamList->moveTo(panels->leftWidth() + gap, belowSelf + gap);
        otherInfo->setTeamEnd(teamList->bounds().right());
    });
    teamList->on(events::CHANGE, this,
                 [this](Event&) { panels->setTeamBottom(teamList->bounds().bottom()); });
    panels->setLeftRoom(belowSelf, joystick->bounds().y);
}

void MainUi::initHeroInfo() {
    skillButtons->createButtons();
    selfInfo->setPkMode();
    updateRole(stores::heroId());
}

void MainUi::enterScene(int32_t, int32_t previousMap) {
    constexpr int32_t tutorialDungeon = 2101;
    panels->enterScene();
    mapFrame->showMapName();
    // A reconnection brings a new record of the hero, and no other event.
    selfInfo->setPkMode();
    updateRole(stores::heroId());
    // The new map's id is not needed; only a hero who comes from the tutorial dungeon gets this
    // follow-up, after the pieces have been refreshed.
    if (previousMap == tutorialDungeon) leaveTutorialDungeon();
}

// The duel view sorts out the ids by itself and so is given each update. The rest is split: the
// hero's own data goes to his panel and the bottom bar, another role's to the other player's panel
// and the team list.
void MainUi::updateRole(int32_t roleId) {
    if (challengeInfo_) challengeInfo_->updatePlayerInfo(roleId);
    if (roleId == stores::heroId()) {
        selfInfo->refresh();
        bottomBar->refresh();
    } else {
        otherInfo->refresh(roleId);
        teamList->refreshFor(roleId);
    }
}

void MainUi::setAutoPlay(bool on) {
    autoPlayBadge_->setVisible(on);
    placeBadges();
}

void MainUi::updateLowFlow() {
    lowFlowBadge_->setVisible(stores::SetupData::isLowFlow);
    skillButtons->showLowFlow(stores::SetupData::isLowFlow);
    placeBadges();
}

// Has to run after either badge appears or disappears, since a single badge is centred alone and
// two are centred as a row.
void MainUi::placeBadges() {
    constexpr double gap = 5, bottomShare = 0.64; // right above the hints
    Widgets shown{};
    for (const auto& badge : {autoPlayBadge_, lowFlowBadge_})
        if (badge->visible()) shown.push_back(badge);
    // The margin is measured from the lower edge: with a height of 500 it is 500 × 0.36 = 180,
    // which puts the badges' lower edge at 320.
    if (!shown.empty())
        placeRow(shown, gap).centreX(area()).bottom(area(), std::round(getHeight() * (1 - bottomShare)));
}

void MainUi::challengeShow(bool flag, int32_t opponentId) {
    topGroup_->setVisible(!flag);
    if (!flag) return drop(challengeInfo_);
    // A repeated call keeps the existing view and its opponent; searchTarget is the way to change
    // the opponent later.
    if (challengeInfo_) return;
    challengeInfo_ = add<ChallengeInfo>(area());
    challengeInfo_->setOtherId(opponentId);
}

// A positive id is used directly. Otherwise, and only in the rodeo scene, the pool is searched for
// a PK_PLAYER other than the hero; if several match, the last one remains.
void MainUi::searchTarget(int32_t opponentId) {
    if (!challengeInfo_) return;
    if (opponentId > 0) return challengeInfo_->setOtherId(opponentId);
    if (!scene::SceneLogic::isInRodeoScene()) return;
    for (const int32_t id : *stores::CustomPools::customRoles().getIds())
        if (id != stores::heroId() && RoleTypesConfig::anislsy(id) == RoleTypesConfig::PK_PLAYER)
            challengeInfo_->setOtherId(id);
}

void MainUi::addSkillToMain(Ref<Bitmap> icon, double x, double y, int32_t skillId) {
    // Without a button for this skill nothing flies, so afterFlyIn does not run either.
    if (const DisplayObject* const button = skillButtons->buttonFor(skillId))
        flyIn(std::move(icon), {x, y}, stageRect(*button));
}

void MainUi::addItemToMainButton(Ref<Bitmap> icon, double x, double y, int32_t index) {
    using openSystem::IconTarget;
    if (index == IconTarget::AWARD) return flyIn(std::move(icon), {x, y}, stageRect(mapFrame->getAwardBtn()));
    if (index == IconTarget::ACTIVITY)
        return flyIn(std::move(icon), {x, y}, stageRect(mapFrame->activityButton()));
    // Other values count along the button row. A negative one becomes a huge size_t and, like an
    // index past the end, gives no rectangle and no flight.
    if (const auto target = bottomBar->mainButtons().buttonRect(size_t(index)))
        flyIn(std::move(icon), {x, y}, *target);
}

void MainUi::flyIn(Ref<Bitmap> icon, Point from, const Rect& target) {
    constexpr double flightTime = 0.5, fadeTime = 0.25; // seconds
    const auto picture = add<Picture>(std::move(icon));
    // The picture is a child of this scaled page, so stage coordinates are divided by the scale:
    // at 0.8, an x of 400 becomes 500.
    picture->moveTo(from.x / scaleX(), from.y / scaleY());

    const auto flight = make<Tween>(picture.get(), flightTime);
    flight->moveTo(target.x / scaleX(), target.y / scaleY());
    // Only the width sets the scale. A target 64 wide at a page scale of 0.8 is 80 in the page, so
    // a picture of 40 grows by 2. A picture without width is not scaled, which avoids dividing by
    // zero.
    if (picture->width() > 0) flight->scaleTo(target.width / scaleX() / picture->width());
    const auto fade = make<Tween>(picture.get(), fadeTime);
    // The fade begins as the flight ends, so the picture is gone after 0.75 seconds.
    fade->setDelay(flightTime);
    fade->fadeTo(0);
    // The captured reference keeps the picture alive until it has been removed.
    fade->setOnComplete({this, [picture] {
                             picture->removeFromParent();
                             afterFlyIn();
                         }});
    juggler().add(flight);
    juggler().add(fade);
}

void MainUi::showJumpGuide() {
    if (jumpGuide_) return;
    jumpGuide_ = add<JumpGuide>();
    place(jumpGuide_).centre(area());
}

void MainUi::hideJumpGuide() {
    constexpr int32_t jumpTask = 1016;
    constexpr int64_t landingTime = 2000; // milliseconds
    // A jump made without the guide on screen must not advance the tutorial.
    if (!jumpGuide_) return;
    drop(jumpGuide_);
    GuideData::advance();
    // The task is taken up two seconds later, so that it does not start in the middle of the jump.
    platform::clock().after(landingTime, this, [] { task::TaskLogic::doTaskProcessPath(jumpTask); });
}

} // namespace modules::mainUi
