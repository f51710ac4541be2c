// Sends the hero to a place on any map, through the gates between the maps, and lets him do something there:
// the one journey that he is on. It goes on after every change of maps.
#pragma once

#include "engine/Vector2.h"

namespace modules::scene {

struct Seek {
    Seek() = delete;
    using Cell = engine::Cell;
    enum Answer : int32_t { ON_THE_WAY = 0, ARRIVED = 1, NO_ROAD = 2 };

    // What he does there is one of config::PlayerOperateConfig, to the first role of that type; 0: nothing.
    static Answer moveTo(int32_t map, Cell cell, uint32_t action, int32_t targetType = 0);
    // The hero is on a cell: whether the journey ends there.
    static bool hasArrival(Cell cell);
    static void clearTarget();
    static bool leadsTo(Cell cell); // whether the journey has sent him there
    // A cut-scene stops the hero. After it he goes on, if he was on his way or was sent off meanwhile.
    static void holdUp();
    static void resume();
    // Begins the next leg; false when there is none from here.
    static bool toTarget();
    // On a new map: goes on, or gives up what he was to do on the map that he has left.
    static void changeMap(int32_t left);
};

} // namespace modules::scene
