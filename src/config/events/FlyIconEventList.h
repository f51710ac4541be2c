// Icons that fly in over the scene.
#pragma once

#include "framework/Event.h"

namespace config {

using framework::Event;

struct FlyIconEventList {
    static constexpr Event<> SHOW_TEAM_APP{"show_team_app"};
};

} // namespace config
