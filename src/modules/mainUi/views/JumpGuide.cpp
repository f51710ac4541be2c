/*
 * Plays an endless loop: sweep puts the hand at the left edge and tweens it across the
 * background's width, and the end of the tween schedules the next sweep. One round takes 3
 * seconds: 0.5 waiting, 1.5 moving and 1 at rest.
 */
#include "modules/mainUi/views/JumpGuide.h"

#include "platform/animation/DelayedCall.h"
#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"

namespace modules::mainUi {

using platform::juggler;

namespace {

constexpr double handTop = 55;
constexpr double waitBefore = 0.5, sweepTime = 1.5, waitAfter = 1; // seconds

} // namespace

void JumpGuide::construct() {
    UiPage::construct();
    setName("jumpGuide");
    setTouchable(false);
    background_ = add<Picture>(skin("JumpBg"));
    hand_ = add<Picture>(skin("JumpHand"));
    hand_->setY(handTop);
    // Comes last, because sweep needs both pictures.
    sweep();
}

void JumpGuide::sweep() {
    hand_->setX(0);
    const auto tween = make<platform::Tween>(hand_.get(), sweepTime, platform::Transitions::EASE_IN);
    tween->setDelay(waitBefore);
    tween->animate("x", background_->width());
    tween->setOnComplete({this, [this] {
                              juggler().delayCall(
                                  this, [this] { sweep(); }, waitAfter);
                          }});
    juggler().add(tween);
}

} // namespace modules::mainUi
