// Turns the joystick's offset into a direction, and a direction into the hero's next short road.
#pragma once

#include "engine/Vector2.h"

#include <functional>

namespace modules::mainUi {

struct JoystickLogic {
    JoystickLogic() = delete;

    // The keypad code (8 is up, 6 is right) of the eighth of the circle in which the offset lies.
    static uint32_t direction(platform::Point offset);
    // Up to two cells ahead. A barrier is sidestepped in one of the two neighbouring directions.
    static std::vector<engine::Cell> road(engine::Cell from, uint32_t direction,
                                          const std::function<bool(engine::Cell)>& isFree);
};

} // namespace modules::mainUi
