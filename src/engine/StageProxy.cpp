/*
 * Listens to the stage through onStageEvent, which moves the juggler on and then routes input by
 * type: mouse presses, double clicks and keys to their own handlers, the rest to extendHandlers.
 * The results leave through raise as events of the application. The proxy starts disabled, so
 * input counts only after an unlock or setEnable(true).
 */
#include "engine/StageProxy.h"

#include "config/Common.h"
#include "config/events/Messages.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UiEvent.h"
#include "engine/Interfaces.h"
#include "framework/Application.h"
#include "platform/animation/Juggler.h"

namespace engine {

using namespace platform;
using config::Common;

namespace {

template <class Event, class... Values>
void raise(const Event& event, Values&&... values) {
    // Without an application the event is dropped.
    if (Common::app) Common::app->localDispatch(event, std::forward<Values>(values)...);
}

StagePress pressOf(const PointerEvent& event) {
    return {event.id, {event.stageX, event.stageY}};
}

} // namespace

void StageProxy::addLisntener(std::string_view type) {
    stage_->on(type, this, &StageProxy::onStageEvent);
}

void StageProxy::removeListener(std::string_view type) {
    stage_->off(type, this, &StageProxy::onStageEvent);
}

void StageProxy::lockStage() {
    stage_->setTouchChildren(false);
    enable_ = false;
}

void StageProxy::unLockStage() {
    stage_->setTouchChildren(true);
    enable_ = true;
}

void StageProxy::onStageEvent(Event& event) {
    // Comes before the check of enable_, so animations go on while input is locked.
    if (event.type == events::ENTER_FRAME) juggler().nextFrame();
    if (!enable_) return;
    if (event.type == events::MOUSE_DOWN)
        onStageClick(dynamic_cast<PointerEvent&>(event));
    else if (event.type == events::DOUBLE_CLICK)
        onStageClick(dynamic_cast<PointerEvent&>(event), true);
    else if (event.type == events::KEY_DOWN)
        onKeyDown(dynamic_cast<KeyEvent&>(event));
    else
        extendHandlers(event);
}

void StageProxy::onStageClick(const PointerEvent& event, bool jump) {
    raise(config::Messages::STAGESELECTED, pressOf(event), jump);
}

void CustomStageProxy::lockScene() {
    // The layer is held weakly: once it is gone, only the enable flag changes.
    if (auto layer = uiLayer_.lock()) layer->setTouchChildren(false);
    setEnable(false);
}

void CustomStageProxy::unLockScene() {
    if (auto layer = uiLayer_.lock()) layer->setTouchChildren(true);
    setEnable(true);
}

void CustomStageProxy::extendHandlers(Event& event) {
    const auto* touch = dynamic_cast<PointerEvent*>(&event);
    if (!touch) return;
    const Point point{touch->stageX, touch->stageY};
    if (event.type == events::TOUCH_BEGIN) {
        if (dynamic_cast<IJoystick*>(event.target)) {
            raise(config::UiEvent::MSG_CLICK_JOYSTICK, pressOf(*touch));
            // A finger on the joystick also ends the wait for a swipe that another finger began.
            removeListener(events::TOUCH_END);
            return;
        }
        addLisntener(events::TOUCH_END);
        finger_ = touch->id;
        begin_ = point;
        // A touch that began on anything but the bare stage gets a length it cannot reach, so only
        // the ground starts a swipe.
        required_ = event.target == &stage() ? MOVEMIN : INT_MAX;
    } else if (event.type == events::TOUCH_END && touch->id == finger_) {
        removeListener(events::TOUCH_END);
        // A swipe from (100, 100) to (180, 100) is 80 long and just counts. The base handler is
        // called by name, so that the swipe selects no object.
        if (distance(begin_, point) >= required_ && !stage().losingTouches())
            StageProxy::onStageClick(*touch, true);
    }
}

void CustomStageProxy::onStageClick(const PointerEvent& event, bool jump) {
    raise(config::UiEvent::SUSPENDED_BOX_HIDE);
    if (event.target == &stage()) StageProxy::onStageClick(event, jump);
    auto* target = dynamic_cast<DisplayObject*>(event.target);
    if (!dynamic_cast<IObject*>(target)) return;
    const Point point = event.in(*target);
    const auto parts = stage().objectsUnder({event.stageX, event.stageY});
    // Goes from the last part found to the first. A part is only a piece of a figure, so its
    // parent is what gets tested, and the first one that accepts ends the search.
    for (auto part = parts.rbegin(); part != parts.rend(); ++part) {
        Container* owner = (*part)->parent();
        auto* object = dynamic_cast<IObject*>(owner);
        if (!object || !owner->touchable() || !object->canSelected(point)) continue;
        raise(config::PlayerActionEvents::PLAYER_SELECTED, Ref<Container>(owner));
        return;
    }
}

} // namespace engine
