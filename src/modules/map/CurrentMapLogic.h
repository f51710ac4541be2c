// Lookups in the map table: names, level ranges, and who stands on a map.
#pragma once

#include "config/StaticLookups.h"

#include <string>

namespace modules::map::CurrentMapLogic {

// Empty for an unknown map.
std::string getName(int32_t mapId);
// The name from top to bottom, one character on a line; "地图" for an unknown map.
std::string getMapName(int32_t mapId);
struct LevelRange {
    int32_t min = 0, max = 0;
};
LevelRange getLevelRange(int32_t mapId);
// The map's resource folder, or -1.
int32_t getSceneId(int32_t mapId);
// In a story dungeon it holds only the monsters of the current dream.
config::ItemConfig::Region getCurMapInfoById(int32_t mapId);
// The nominal font size of the main screen's map button.
int32_t getMainMapBtnSize();

} // namespace modules::map::CurrentMapLogic
