// What the hero has left undone today, of which he is reminded when he wants to leave the game.
#pragma once

#include "stores/Store.h"

#include <cstdint>
#include <map>

namespace modules::activity {

struct ActivityNumCommon {
    static ActivityNumCommon& getInstance() { return stores::theStore<ActivityNumCommon>(); }

    std::map<int32_t, int32_t> nums; // counts above 0 by reminder id, which is also the display order
};

} // namespace modules::activity
