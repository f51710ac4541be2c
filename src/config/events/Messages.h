// The application's own moments: start, the hero's creation, presses on the scene, logout.
#pragma once

#include "framework/Event.h"

namespace engine {
struct StagePress;
}

namespace config {

using framework::Event;

struct PlayerVo;

struct Messages {
    static constexpr Event<> APPSTART{"msg_appStart"};
    static constexpr Event<PlayerVo> CREATEHERO{"msg_createHero"};
    static constexpr Event<> CREATEROLE{"msg_createRole"};
    // The touch; whether the hero jumps.
    static constexpr Event<engine::StagePress, bool> STAGESELECTED{"msg_stageSelected"};
    static constexpr Event<> ROLESELECTED{"msg_roleSelected"};
    static constexpr Event<> MSG_LOGIN_OUT{"msg_login_out"};
};

} // namespace config
