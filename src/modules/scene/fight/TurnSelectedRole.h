// Selects one role after another, as the button beside the hero's target does.
#pragma once

namespace modules::scene {

struct TurnSelectedRole {
    TurnSelectedRole() = delete;
    static void turn();
};

} // namespace modules::scene
