// Whether the tree fits together: everybody stands on free ground that can be reached, and whatever the
// tables name has its file.
#include "Makers.h"

#include <pugixml.hpp>

#include <cstdlib>
#include <fstream>
#include <map>
#include <sstream>
#include <stdexcept>

namespace art {

namespace {

struct Grid {
    int rows = 0, columns = 0;
    std::vector<char> reached; // from the map's first way out

    explicit Grid(const std::filesystem::path& config, int startX, int startY) {
        pugi::xml_document document;
        document.load_file(config.c_str());
        const auto floor = document.first_child().child("Floor");
        rows = floor.attribute("Row").as_int(), columns = floor.attribute("Col").as_int();
        std::string codes = floor.child_value();
        std::erase(codes, ',');
        reached.assign(codes.size(), 0);
        std::vector<std::pair<int, int>> next = {{startX, startY}};
        while (!next.empty()) {
            const auto [x, y] = next.back();
            next.pop_back();
            const size_t at = size_t(x) * columns + y;
            if (x < 0 || y < 0 || x >= rows || y >= columns || codes[at] == '1' || reached[at]) continue;
            reached[at] = 1;
            for (const auto& [dx, dy] : {std::pair{1, 0}, {-1, 0}, {0, 1}, {0, -1}})
                next.push_back({x + dx, y + dy});
        }
    }
    bool free(int x, int y) const {
        return x >= 0 && y >= 0 && x < rows && y < columns && reached[size_t(x) * columns + y];
    }
};

} // namespace

void checkTree(const Tree& tree) {
    std::string faults;
    const auto need = [&](const std::string& file, const std::string& why) {
        if (!tree.written().contains(file)) faults += file + " is missing (" + why + ")\n";
    };

    const SourceTable maps = sourceTable("tables/database/mapConfig.txt");
    std::map<std::string, Grid> grids;
    for (const auto& map : maps.rows) {
        const std::string &id = maps.at(map, "id"), scene = maps.at(map, "scene");
        need("scene/" + scene + "/config.xml", "map " + id);
        need("music/" + maps.at(map, "sceneMusic") + ".mp3", "map " + id);
        std::istringstream ways(maps.at(map, "transPoints"));
        for (std::string way; std::getline(ways, way, '&');) {
            const int x = std::stoi(way), y = std::stoi(way.substr(way.find(',') + 1));
            const auto [grid, isNew] =
                grids.try_emplace(id, tree.root() / ("scene/" + scene + "/config.xml"), x, y);
            if (!grid->second.free(x, y)) faults += "map " + id + ": no way to the exit at " + way + "\n";
        }
    }
    for (const auto& [table, action] : {std::pair{"npcInfo", "stand"}, {"monsterInfo", "idel"}}) {
        const SourceTable people = sourceTable("tables/database/" + std::string(table) + ".txt");
        for (const auto& row : people.rows) {
            const std::string who = people.at(row, "title") + " " + people.at(row, "id");
            const std::string model = people.at(row, "model");
            const bool grows = std::stoi(model) > 270'000 && std::stoi(model) < 280'000; // to be gathered
            need("role/" + model + (grows ? ".img" : "/" + std::string(action) + ".wk"), who);
            need("lookFace/" + people.at(row, "lookface") + ".img", who);
            const auto grid = grids.find(people.at(row, "mapid"));
            if (grid == grids.end() ||
                !grid->second.free(std::stoi(people.at(row, "cellx")), std::stoi(people.at(row, "celly"))))
                faults += who + " cannot be reached\n";
        }
    }
    const auto needAll = [&](const char* table, const char* column, const std::string& before,
                             const std::string& after) {
        const SourceTable source = sourceTable("tables/database/" + std::string(table) + ".txt");
        for (const auto& row : source.rows)
            need(before + source.at(row, column) + after, std::string(table) + " " + row[0]);
    };
    needAll("itemCfg", "icon", "icon/", ".img");
    needAll("skillCfg", "icon", "icon/", ".img");
    needAll("skillCheats", "icon", "icon/", ".img");
    needAll("buffCfg", "icon", "buffIcon/", ".img");
    needAll("effect", "id", "effect/", "/run.wk");
    needAll("pokerTypeCfg", "icon", "npcFace/", ".img");
    if (!faults.empty()) throw std::runtime_error(faults);
}

} // namespace art
