// Buffs.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct BuffEventLists {
    static constexpr std::string_view BUFF_COMMAND = "buff_command";               // BuffVo
    static constexpr std::string_view BUFF_OPEN_SUBWINDOW = "buff_open_subWindow"; // the icon's rectangle
    static constexpr std::string_view BUFF_CLOSE_SUBWINDOW = "buff_close_subWindow";
    static constexpr std::string_view BUFF_UPDATE_POSITION = "buff_update_position"; // the icon's rectangle
    static constexpr std::string_view BUFF_CHANGE_SCENE_RESET = "buff_change_scene_reset";
};

} // namespace config
