// The rule for setting off to another map.
#pragma once

#include <cstdint>

namespace config {
struct MapConfigVo;
}

namespace modules::map::MapLogic {

// Whether the hero may go there. A refusal shows its reason, unless the map is unknown.
bool isCanGo(int32_t mapId);
// Whether the map admits the hero's level. A refusal shows its reason.
bool fitsLevel(const config::MapConfigVo& map);

} // namespace modules::map::MapLogic
