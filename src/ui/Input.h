// Which of the device's events a widget listens to: touches where there are any, the mouse elsewhere. The
// first finger is always reported as mouse, too.
#pragma once

#include "platform/Runtime.h"

namespace ui {

struct Input {
    static bool touch() { return platform::runtime().stage().touchSupported; }
    static std::string_view press() {
        return touch() ? platform::events::TOUCH_BEGIN : platform::events::MOUSE_DOWN;
    }
    static std::string_view move() {
        return touch() ? platform::events::TOUCH_MOVE : platform::events::MOUSE_MOVE;
    }
    static std::string_view release() {
        return touch() ? platform::events::TOUCH_END : platform::events::MOUSE_UP;
    }
    // The press that ends now was interrupted: the player did not choose what he had pressed.
    static bool lost() { return platform::runtime().stage().losingTouches(); }
    // The pointer has left the object.
    static std::string_view out() {
        return touch() ? platform::events::TOUCH_OUT : platform::events::ROLL_OUT;
    }
};

} // namespace ui
