/*
 * Adds a level lock and dragging to a card icon. A press on a filled slot starts a timer; if it
 * runs out, a picture of the card follows the finger, and the release moves the card to the slot
 * below it. The presence of ghost_ marks a running drag, and endDrag is the one place that takes
 * it down. A change of card or leaving the stage also ends the drag.
 */
#include "modules/petCard/views/ViceSlot.h"

#include "config/Common.h"
#include "modules/petCard/CardPopUps.h"
#include "modules/petCard/LineupLogic.h"
#include "stores/BagLinks.h"
#include "ui/Input.h"

namespace modules::petCard {

static void rest(const CardRef& card) {
    // Only a card that holds a vice position can be sent to rest from here, and not while the
    // lineup has to wait.
    if (!LineupLogic::mustWait() && card->position > 0) LineupLogic::sendToRest(*card);
}

ViceSlot::ViceSlot(int32_t slot) : PetCardIcon({.onTap = showCardDetail, .onDoubleTap = rest}), slot_(slot) {}

void ViceSlot::construct() {
    PetCardIcon::construct();
    setName("vicecard_" + std::to_string(slot_));
    const std::string text = std::to_string(PetCardLogic::positionLimit(slot_)) + "级\n开启";
    limit_ = add<UiLabel>(text, colours::white, fontSize(12));
    place(limit_).centre(area());
    stores::RoleLinkManager::updatePlayerInfo.on(this, &ViceSlot::setLevelLimit);
    setLevelLimit();
}

void ViceSlot::setLevelLimit() {
    limit_->setVisible(!PetCardLogic::isSlotOpen(slot_));
}

void ViceSlot::refresh() {
    PetCardVo* const card = LineupLogic::cardInSlot(slot_);
    if (card == cardVo().get()) return;
    // A new object for the same cardId is drawn again but keeps the touch in progress. Another
    // card, or none, cancels it, so that the finger does not act on the wrong card.
    if (!card || !cardVo() || card->cardId != cardVo()->cardId) forgetTouch();
    showCard(card);
}

// What the finger has begun was meant for the card that stood here.
void ViceSlot::forgetTouch() {
    platform::clock().cancel(holdTimer_);
    platform::clock().cancel(tapTimer_);
    endDrag();
}

void ViceSlot::mouseDownHandler() {
    constexpr int64_t holdMilliseconds = 300;
    platform::clock().cancel(holdTimer_);
    // An empty slot starts no timer. The base class still gets the press, so short taps work as on
    // other icons.
    if (cardVo()) holdTimer_ = platform::clock().after(holdMilliseconds, this, [this] { beginDrag(); });
    PetCardIcon::mouseDownHandler();
}

void ViceSlot::released() {
    platform::clock().cancel(holdTimer_);
    // During a drag the release belongs to the drop and must not count as a tap on the card as
    // well.
    if (!ghost_) PetCardIcon::released();
}

void ViceSlot::beginDrag() {
    constexpr double enlargement = 1.8, opacity = 0.6;
    // The timer fires later, when the slot may have left the stage, the finger may be up or the
    // card may be gone.
    if (!stage() || !stage()->pressed() || ghost_ || !cardVo()) return;
    ghost_ = make<Picture>(getIcon().bitmap());
    place(ghost_).size(getIcon().width() * enlargement, getIcon().height() * enlargement);
    ghost_->setAlpha(opacity);
    // The picture lies under the finger, so it must let touches through for the release to find
    // the slot below.
    ghost_->setTouchable(false);
    config::Common::game->addChild(ghost_);
    // Remembered because stage() may no longer give this stage when the listeners have to be
    // removed.
    dragStage_ = stage();
    stage()->on(Input::move(), this, &ViceSlot::moveGhost);
    stage()->on(Input::release(), this, &ViceSlot::dropCard);
    moveGhost();
}

void ViceSlot::moveGhost() {
    const Point finger = config::Common::game->fromStage(stage()->pointer());
    place(ghost_).centre({finger.x, finger.y, 0, 0});
}

void ViceSlot::dropCard(platform::PointerEvent& event) {
    if (event.id > 1) return; // the first finger drags
    // Runs before the checks below, so that the picture and the listeners go whatever the outcome.
    endDrag();
    if (Input::lost()) return; // the phone took the finger away
    const auto* const target = dynamic_cast<ViceSlot*>(event.target);
    // Looked up again, as the lineup may have changed during the drag. A drop outside the slots or
    // on this one moves nothing.
    const PetCardVo* const card = LineupLogic::cardInSlot(slot_);
    if (card && target && target != this) LineupLogic::moveToSlot(*card, target->slot_);
}

void ViceSlot::endDrag() {
    drop(ghost_);
    // The exchange empties dragStage_, so a second call finds nothing to remove.
    if (const auto stage = std::exchange(dragStage_, {}).lock()) {
        stage->off(Input::move(), this, &ViceSlot::moveGhost);
        stage->off(Input::release(), this, &ViceSlot::dropCard);
    }
}

void ViceSlot::onStageChanged(bool onStage) {
    PetCardIcon::onStageChanged(onStage);
    if (!onStage) endDrag();
}

} // namespace modules::petCard
