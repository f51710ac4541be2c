// Changes of what somebody in view looks like: guild line, mount, weapon, body; drops, healing and taps.
#pragma once

#include "platform/display/Geometry.h"

#include <string>
#include <vector>

namespace config {
struct PlayerVo;
}

namespace modules::scene {

// The guild's line of a record, as markup; "" without a guild.
std::string getUntiyName(const config::PlayerVo& player);

// Where the items of a package come to lie: the first in the middle, the others around it.
std::vector<platform::Point> dropPlaces(platform::Point middle, size_t count);

} // namespace modules::scene
