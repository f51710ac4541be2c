// Buffs.
#pragma once

#include "framework/Event.h"

namespace platform {
struct Rect;
}

namespace config {

using framework::Event;

struct BuffVo;

// Opening the sub-window and moving it both carry a rectangle, so a listener can place it without
// knowing the icon.
struct BuffEventLists {
    static constexpr Event<BuffVo> BUFF_COMMAND{"buff_command"};
    static constexpr Event<platform::Rect> BUFF_OPEN_SUBWINDOW{"buff_open_subWindow"}; // the icon's rectangle
    // Carries no rectangle, as closing needs no place.
    static constexpr Event<> BUFF_CLOSE_SUBWINDOW{"buff_close_subWindow"};
    // The icon's rectangle.
    static constexpr Event<platform::Rect> BUFF_UPDATE_POSITION{"buff_update_position"};
    static constexpr Event<> BUFF_CHANGE_SCENE_RESET{"buff_change_scene_reset"};
};

} // namespace config
