// Hints and notices, from the server and from the client itself.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct HintEventList {
    static constexpr std::string_view ITEM_DETAL_REQUEST_FAIL = "item_detal_request_fail";
    static constexpr std::string_view GAME_HINT = "game_hint";           // GameHintVo
    static constexpr std::string_view GAME_HINT_SHOW = "game_hint_show"; // HintVo
    static constexpr std::string_view MSG_LUA_HINT_COMMAND = "msg_lua_hint_command";
    static constexpr std::string_view LUA_NOTICE_COMMAND = "lua_notice_command"; // GameHintVo
    static constexpr std::string_view GLOBAL_HINT_SHOW = "globalHint";           // the hint text
};

} // namespace config
