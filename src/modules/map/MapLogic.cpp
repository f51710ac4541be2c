/*
 * Decides whether the hero may set off to a map, by the map he is on and by his level. isCanGo()
 * runs the checks in turn and stops at the first refusal, so the player sees one reason at most.
 */
#include "modules/map/MapLogic.h"

#include "config/StaticRecords.h"
#include "engine/GameScene.h"
#include "stores/CustomPools.h"
#include "stores/Hero.h"
#include "widgets/Refuse.h"

namespace modules::map::MapLogic {

using widgets::refuse;

bool isCanGo(int32_t mapId) {
    const config::MapConfigVo* const map = stores::CustomPools::staticData().mapConfig.find(mapId);
    if (!map || !stores::hero()) return false;
    // Before a scene exists this check is skipped and the level alone decides.
    if (config::Pools::scene && config::Pools::scene->mapResId() == mapId) return refuse("已经在该地图了");
    return fitsLevel(*map);
}

bool fitsLevel(const config::MapConfigVo& map) {
    if (!stores::hero()) return false;
    const int64_t level = stores::hero()->level;
    // Both limits are included: a map for 30 to 50 admits 30 and 50, and refuses 29 and 51.
    if (level < map.levMin) return refuse("低于" + std::to_string(map.levMin) + "级不能进入该地图");
    if (level > map.levMax) return refuse("高于" + std::to_string(map.levMax) + "级不能进入该地图");
    return true;
}

} // namespace modules::map::MapLogic
