/*
 * Turns a map's XML into a MapConfig and publishes it. analysis() checks the grid's size, reads
 * the sizes, the cell codes and the effects, and only then replaces the current map and hands the
 * same object to the camera.
 */
#include "engine/AnisisyMapData.h"

#include "config/Config.h"
#include "config/Pools.h"
#include "engine/Camera.h"
#include "engine/MapConfig.h"
#include "platform/core/Numbers.h"
#include "platform/data/Bytes.h"
#include "platform/data/Xml.h"

namespace engine {

using namespace platform;

namespace {

double number(const pugi::xml_node& node, const char* attribute) {
    // A missing node or attribute is no error in pugixml, so nothing needs checking before this.
    // NaN ends here as 0 and does not reach the map.
    const double value = parseNumber(node.attribute(attribute).value());
    return std::isnan(value) ? 0 : value;
}

int integer(const pugi::xml_node& node, const char* attribute) {
    return toInt(number(node, attribute));
}

// One code after another, separated by commas. Missing ones are free ground.
std::vector<uint8_t> readCells(std::string_view text, size_t count) {
    std::vector<uint8_t> cells(count);
    size_t at = 0;
    for (uint8_t& cell : cells) {
        if (at > text.size()) break;
        // After the last comma find() gives npos, which min() turns into the text's end; at then
        // lies one past it and ends the loop. "0,12,1" for five cells gives 0, 12, 1, 0, 0. Codes
        // beyond the count are ignored, and 300 becomes 255.
        const size_t end = std::min(text.find(',', at), text.size());
        const std::string_view item = text.substr(at, end - at);
        if (item.size() == 1 && item[0] >= '0' && item[0] <= '9') // nearly always
            cell = static_cast<uint8_t>(item[0] - '0');
        else
            cell = static_cast<uint8_t>(std::clamp(toInt(parseNumber(item)), 0, 255));
        at = end + 1;
    }
    return cells;
}

} // namespace

void AnisisyMapData::analysis(const XmlDocument& document) {
    constexpr int most = 1 << 13; // cells along a side
    const pugi::xml_node root = document.root(), floor = root.child("Floor");
    auto map = make<MapConfig>();
    map->row = integer(floor, "Row");
    map->col = integer(floor, "Col");
    // Tested before the cells are allocated, which bounds them to 8192 * 8192 bytes, and before
    // the instance is replaced, so a refused document leaves the former map current.
    if (!floor || map->row < 0 || map->row > most || map->col < 0 || map->col > most)
        throw DataError("config.xml has no sound grid");
    map->mapName = root.attribute("Name").value();
    // A pixel size out of range is cut to the limit and not refused, unlike the grid's.
    map->mapWidth = std::clamp(integer(root, "MapWidth"), 0, most * config::Config::TILEWIDTH);
    map->mapHeight = std::clamp(integer(root, "MapHeight"), 0, most * config::Config::TILEWIDTH);
    map->scale = number(root, "Scale");
    map->tileWidth = integer(floor, "TileWidth");
    map->tileHeight = integer(floor, "TileHeight");
    map->mapOffset = {number(floor, "OffsetX"), number(floor, "OffsetY")};
    map->mapDataArray = readCells(floor.text().get(), size_t(map->row) * map->col);
    for (const pugi::xml_node& effect : root.child("Effects").children("effect"))
        map->effects.push_back(
            {integer(effect, "id"), {double(integer(effect, "x")), double(integer(effect, "y"))}});

    MapConfig::instance = map;
    if (config::Pools::camera) config::Pools::camera->setMapConfig(map);
}

} // namespace engine
