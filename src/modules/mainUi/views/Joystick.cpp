/*
 * Turns the drag of one finger, or of the mouse, into roads for the hero. A press claims the touch
 * id, listens on the stage and starts a repeating timer; moves place the stick and yield a
 * direction, and a changed direction becomes a road in toBeContinue after a short delay. The timer
 * restarts a hero who has come to a stand, and release returns everything to rest. The direction
 * links these steps: while it is 0, no road is made.
 */
#include "modules/mainUi/views/Joystick.h"

#include "config/CommonData.h"
#include "engine/Actions.h"
#include "engine/FrameConfig.h"
#include "engine/MapConfig.h"
#include "modules/mainUi/JoystickLogic.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/Seek.h"
#include "modules/scene/fight/AutoPlay.h"
#include "modules/scene/fight/LockSearch.h"
#include "modules/scene/roles/Hero.h"
#include "ui/Input.h"

namespace modules::mainUi {

using config::CommonData;
using engine::Actions;
using scene::SceneController;

namespace {

// This is also the period at which wake looks for a hero who stands still.
constexpr int64_t turnDelay = 100; // milliseconds from a new direction to its road
constexpr double restingAlpha = 0.8;

// A hero in a jump is left to finish it, and nothing is halted while isTransing is set.
void stopHero() {
    scene::Hero* const hero = SceneController::currentHero();
    if (hero && !hero->jumping() && !CommonData::isTransing) hero->halt();
}

void letRolesTakeTouches(bool flag) {
    if (auto* const canvas = scene::RoleCanvas::current()) canvas->setEnable(flag);
}

} // namespace

void Joystick::construct() {
    UiPage::construct();
    setName("joystick");
    setTouchChildren(false);
    setAlpha(restingAlpha);
    const Area centre;
    place(add<Picture>(skin("JoystickBase"))).centre(centre);
    stick_ = add<UiPage>();
    face_ = stick_->add<Picture>(skin("CommonRoundBtn1Normal"));
    place(face_).centre(centre);
    place(stick_->add<Picture>(skin("JoystickIcon"))).centre(centre);
    // The stage reports a finger on the stick, but not a plain mouse.
    if (!Input::touch()) on(events::MOUSE_DOWN, this, [this](Event&) { onTouchBegin({}); });
}

void Joystick::dispose(bool flag) {
    // A stick that is disposed of while held must give the roles their touches back, or the canvas
    // would stay disabled.
    if (touchId_) letRolesTakeTouches(true);
    UiPage::dispose(flag);
}

void Joystick::onTouchBegin(engine::StagePress press) {
    const scene::Hero* const hero = SceneController::currentHero();
    // The first finger keeps the stick, so a second one is ignored. A press without a hero, in a
    // jump or after death does not take hold either.
    if (touchId_ || !hero || hero->state() == Actions::JUMP || hero->state() == Actions::DEAD) return;
    touchId_ = press.id;
    setAlpha(1);
    face_->setBitmap(skin("CommonRoundBtn1Down"));
    letRolesTakeTouches(false);
    // The stage is listened to rather than the stick, so that the finger is still followed once it
    // leaves the stick. Deactivation ends the hold even if no release arrives.
    platform::Stage& stage = platform::runtime().stage();
    stage.on(Input::move(), this, &Joystick::onTouchMove);
    stage.on(Input::release(), this, &Joystick::onTouchEnd);
    stage.on(events::DEACTIVATE, this, &Joystick::release);

    waking_ = platform::clock().every(turnDelay, this, [this] { wake(); });

    stopHero();
    // wake does nothing while isAuto is set, so automatic play has to end when the player takes
    // over.
    if (scene::AutoPlay::isAuto) scene::AutoPlay::stop();
    if (scene::LockSearch::lockID != 0) scene::LockSearch::clearLock();
}

void Joystick::onTouchMove(platform::PointerEvent& touch) {
    if (touch.id != touchId_ || CommonData::isTransing) return;
    const Point offset = touch.in(*this);
    const double radius = face_->width();
    // Keeps the stick within one face width of its centre. With a radius of 80, an offset of (120,
    // 160) is 200 long, the factor is 0.4 and the stick goes to (48, 64). Inside the radius the
    // factor is 1.
    const double shortened = radius / std::max(radius, std::hypot(offset.x, offset.y));
    stick_->moveTo(std::round(offset.x * shortened), std::round(offset.y * shortened));

    const uint32_t direction = JoystickLogic::direction(offset);
    if (std::exchange(direction_, direction) == direction) return;
    scene::Seek::clearTarget();
    // The pending call reads direction_ only when it fires, so several turns within the delay make
    // one road, in the latest direction.
    if (platform::clock().pending(pendingRoad_)) return;
    const scene::Hero* const hero = SceneController::currentHero();
    if (hero && hero->state() != Actions::JUMP)
        pendingRoad_ = platform::clock().after(turnDelay, this, [this] { toBeContinue(); });
}

void Joystick::onTouchEnd(platform::PointerEvent& touch) {
    if (touch.id == touchId_) release();
}

void Joystick::release() {
    touchId_.reset();
    direction_ = 0;
    // Both timers have to go, since either could send the hero off again after he was halted.
    platform::clock().cancel(pendingRoad_);
    platform::clock().cancel(waking_);
    platform::runtime().stage().offAll(this);
    letRolesTakeTouches(true);
    stopHero();
    setAlpha(restingAlpha);
    face_->setBitmap(skin("CommonRoundBtn1Normal"));
    stick_->moveTo(0, 0);
}

// After a stun, a jump or a correction by the server the hero stands, while the stick still points somewhere.
// A hero who hunts stands between his blows, too, and is let alone.
void Joystick::wake() {
    const scene::Hero* const hero = SceneController::currentHero();
    if (direction_ == 0 || !hero || !hero->standing() || scene::AutoPlay::isAuto || CommonData::isTransing ||
        platform::clock().pending(pendingRoad_))
        return;
    scene::LockSearch::clearLock(); // whom he has struck would hold him back at every step
    toBeContinue();
}

void Joystick::toBeContinue() {
    scene::Hero* const hero = SceneController::currentHero();
    const auto* const record = stores::hero();
    const auto map = engine::MapConfig::instance;
    // The hero may end a road after the stick was released, so the direction is checked here as
    // well.
    if (direction_ == 0 || !hero || !record || !map) return;
    auto road = JoystickLogic::road({record->tileX, record->tileY}, direction_,
                                    [&map](engine::Cell cell) { return map->isPass(cell.x, cell.y); });
    // With no way to go in this direction, the hero keeps the road he has.
    if (road.empty()) return;
    hero->walkRate.reset(); // the server hears of the next step at once
    hero->setRoads(std::move(road), engine::FrameConfig::getSpeed(record->mountType()));
}

} // namespace modules::mainUi
