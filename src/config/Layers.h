// The display layers of the program, from the ground up to the developers' console: the children of
// Common::game, found by these places or by their names.
#pragma once

#include <cstdint>

namespace platform {
class Container;
}

namespace config {

struct Layers {
    Layers() = delete;

    static constexpr int32_t MAP = 0;     // "scene": the ground
    static constexpr int32_t EFFECTS = 1; // "effects": those of the map
    static constexpr int32_t RENDER = 2;  // "render": everybody on the map
    static constexpr int32_t THEATER = 3; // "theater": the actors of cut-scenes
    static constexpr int32_t UI = 4;      // "ui"
    static constexpr int32_t MASK = 5;  // "mask": loading screens; touches pass unless one of them stops them
    static constexpr int32_t GUIDE = 6; // "guide": the tutorial
    static constexpr int32_t TOOL_TIP = 7; // "toolTip": detail boxes
    static constexpr int32_t ALTER = 8;    // "alter": message boxes
    static constexpr int32_t DEBUG_ = 9;   // "debug"

    // Null while there is no such layer, as in tests.
    static platform::Container* get(int32_t index);
};

} // namespace config
