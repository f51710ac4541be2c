// Asks the server to teleport the hero.
#pragma once

#include <cstdint>

namespace modules::map::MapNetLogic {

// Without a cell he lands at the map's usual place. A refusal shows its reason, unless the map is unknown.
void flyTo(int32_t mapId, int32_t tileX = 0, int32_t tileY = 0);

} // namespace modules::map::MapNetLogic
