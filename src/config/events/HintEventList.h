// Hints and notices, from the server and from the client itself.
#pragma once

#include "framework/Event.h"

#include <string>

namespace net {
// Declared but not defined here: the events name it only as a type argument, so a file that reads
// its fields must include the definition itself.
struct GameHintVo;
}
namespace widgets {
struct HintVo;
}

namespace config {

using framework::Event;

struct HintEventList {
    static constexpr Event<> ITEM_DETAL_REQUEST_FAIL{"item_detal_request_fail"};
    static constexpr Event<net::GameHintVo> GAME_HINT{"game_hint"};
    // Takes the widgets type while GAME_HINT takes the net one, so a handler written for one does
    // not fit the other.
    static constexpr Event<widgets::HintVo> GAME_HINT_SHOW{"game_hint_show"};
    static constexpr Event<> MSG_LUA_HINT_COMMAND{"msg_lua_hint_command"};
    static constexpr Event<net::GameHintVo> LUA_NOTICE_COMMAND{"lua_notice_command"};
    // Its text is globalHint, so a search for the constant's name does not lead to it.
    static constexpr Event<std::string> GLOBAL_HINT_SHOW{"globalHint"};
};

} // namespace config
