// How widgets glide to a place: quickly at first, then slower and slower.
#pragma once

#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "platform/display/DisplayObject.h"

namespace ui {

// Moves something over some seconds. `aim` says where to. What moved it before stops.
template <class Aim>
void glide(platform::DisplayObject& target, double seconds, Aim aim) {
    platform::juggler().removeTweens(&target);
    const auto tween = platform::make<platform::Tween>(&target, seconds, platform::Transitions::EASE_OUT);
    aim(*tween);
    platform::juggler().add(tween);
}

} // namespace ui
