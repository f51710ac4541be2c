// Moves a widget with an ease-out tween.
#pragma once

#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "platform/display/DisplayObject.h"

namespace ui {

// `aim` sets the tween's targets. Earlier tweens of the widget are stopped.
template <class Aim>
void glide(platform::DisplayObject& target, double seconds, Aim aim) {
    platform::juggler().removeTweens(&target);
    const auto tween = platform::make<platform::Tween>(&target, seconds, platform::Transitions::EASE_OUT);
    aim(*tween);
    platform::juggler().add(tween);
}

} // namespace ui
