/*
 * Answers questions about a map from the static tables by its id, with a fallback value for an
 * unknown one. Names, levels and scenes come from the map's row; the inhabitants come from the
 * region dictionary and depend on the dream last stored in MapData::mapType.
 */
#include "modules/map/CurrentMapLogic.h"

#include "config/Pools.h"
#include "config/StaticData.h"
#include "config/StaticRecords.h"
#include "modules/map/MapData.h"
#include "modules/scene/SceneLogic.h"
#include "widgets/Layout.h"

namespace modules::map::CurrentMapLogic {

namespace {

const config::MapConfigVo* rowOf(int32_t mapId) {
    return config::Pools::staticData().mapConfig.find(mapId);
}

// Without a dream every monster belongs. Otherwise its title must contain the dream's word, so
// untitled monsters drop out, and a mapType outside the enum admits none.
bool belongsToDream(const config::MonsterInfoVo& monster) {
    const auto titled = [&](std::string_view word) { return monster.title.find(word) != std::string::npos; };
    return MapData::mapType == MapData::NO_DREAM ||
           (MapData::mapType == MapData::NIGHTMARE && titled("噩梦")) ||
           (MapData::mapType == MapData::SWEET_DREAM && titled("美梦"));
}

} // namespace

std::string getName(int32_t mapId) {
    const auto* const row = rowOf(mapId);
    return row ? row->name : "";
}

std::string getMapName(int32_t mapId) {
    std::string column;
    for (const char byte : getName(mapId)) {
        // In UTF-8 the following bytes of a character have the form 10xxxxxx. "地图" is E5 9C B0 E5
        // 9B BE, so the only break goes before the second E5.
        const bool beginsCharacter = (byte & 0xc0) != 0x80;
        if (beginsCharacter && !column.empty()) column += '\n';
        column += byte;
    }
    // A row with an empty name gets the fallback too.
    return column.empty() ? "地\n图" : column;
}

LevelRange getLevelRange(int32_t mapId) {
    const auto* const row = rowOf(mapId);
    return row ? LevelRange{row->levMin, row->levMax} : LevelRange{};
}

int32_t getSceneId(int32_t mapId) {
    const auto* const row = rowOf(mapId);
    return row ? row->scene : -1;
}

config::ItemConfig::Region getCurMapInfoById(int32_t mapId) {
    const auto& regions = config::ItemConfig::getRegionMapDic();
    const auto found = regions.find(mapId);
    if (found == regions.end()) return {};
    // A copy, since the filter below must not remove monsters from the shared dictionary.
    auto region = found->second;
    if (scene::SceneLogic::isInStoryFb(mapId))
        std::erase_if(region.monsters, [](const auto& monster) { return !belongsToDream(*monster); });
    return region;
}

int32_t getMainMapBtnSize() {
    return int32_t(widgets::Layout("map", "mainMapBtn").number("size"));
}

} // namespace modules::map::CurrentMapLogic
