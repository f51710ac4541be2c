// What the map window remembers for the whole run.
#pragma once

#include <cstdint>

namespace modules::map {

struct MapData {
    MapData() = delete;

    enum Dream : int32_t { NO_DREAM = 0, NIGHTMARE = 1, SWEET_DREAM = 2 };
    // The kind of story dungeon that the server announced last.
    inline static int32_t mapType = NO_DREAM;
};

} // namespace modules::map
