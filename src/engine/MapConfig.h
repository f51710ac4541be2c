// The map that is shown: its size, its effects, and which of its cells can be walked on.
#pragma once

#include "engine/Vector2.h"
#include "platform/core/Object.h"

#include <cstdint>
#include <string>
#include <vector>

namespace engine {

// An effect that plays at a place of the map.
struct SceneEffectVo {
    int id = 0; // row of the effect table
    platform::Point point;
};

class MapConfig : public platform::Object {
public:
    // What a cell is. On translucent ones roles are drawn faintly.
    static constexpr uint32_t PATH_PASS = 0;
    static constexpr uint32_t PATH_BARRIER = 1;
    static constexpr uint32_t PATH_TRANSLUCENCE = 2;

    // Null between maps.
    static platform::Ref<MapConfig> instance;

    std::string mapName;
    int mapWidth = 0, mapHeight = 0; // pixels
    double scale = 1;
    int tileWidth = 0, tileHeight = 0;
    int row = 0, col = 0;              // cells in x and in y
    platform::Point mapOffset;         // the cell at pixel 0, 0
    std::vector<uint8_t> mapDataArray; // cell x, y is entry x * col + y
    std::vector<SceneEffectVo> effects;

    // The centre of a cell, and the cell under a place, in map pixels.
    platform::Point pointOf(Cell cell) const;
    Cell cellAt(platform::Point place) const;

    // What the cell is; outside the map a barrier.
    uint32_t isBlock(uint32_t x, uint32_t y) const {
        if (x >= static_cast<uint32_t>(row) || y >= static_cast<uint32_t>(col)) return PATH_BARRIER;
        return mapDataArray[size_t(x) * static_cast<uint32_t>(col) + y];
    }
    bool isPass(int x, int y) const {
        return isBlock(static_cast<uint32_t>(x), static_cast<uint32_t>(y)) != PATH_BARRIER;
    }
    // The same for the cell under a map pixel.
    bool checkIsPass(double x, double y) const;
    // Whether a straight walk between two map pixels stays on free cells, tried every `step` pixels.
    bool isPassAToB(int ax, int ay, int bx, int by, double step) const;
};

inline platform::Ref<MapConfig> MapConfig::instance;

} // namespace engine
