// The NPC at whom players give themselves and their guilds other names.
#pragma once

#include "world/Scene.h"

namespace world {

struct Registrar {
    static constexpr int32_t NPC = 302;

    static void attach(GameServer& server, Scene& scene);
    // Opens the window for names.
    static void receive(Player& player);
};

} // namespace world
