// The rule for setting off to another map.
#pragma once

#include <cstdint>

namespace modules::map::MapLogic {

// Whether the hero may go there. A refusal shows its reason, unless the map is unknown.
bool isCanGo(int32_t mapId);

} // namespace modules::map::MapLogic
