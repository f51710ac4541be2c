// Whether the tree fits together: everybody stands on free ground that can be reached, and whatever the
// tables name has its file.
#include "Makers.h"

#include <pugixml.hpp>

#include <sstream>

namespace art {

namespace {

// The cells of a scene that can be reached on foot from one of them.
class Reach {
public:
    Reach(const Bytes& config, int startX, int startY) {
        pugi::xml_document document;
        document.load_buffer(config.data(), config.size());
        const auto floor = document.first_child().child("Floor");
        rows_ = floor.attribute("Row").as_int(), columns_ = floor.attribute("Col").as_int();
        std::string codes = floor.child_value();
        std::erase(codes, ',');
        reached_.assign(codes.size(), false);
        std::vector<std::pair<int, int>> next = {{startX, startY}};
        while (!next.empty()) {
            const auto [x, y] = next.back();
            next.pop_back();
            if (!inside(x, y) || codes[index(x, y)] == '1' || reached_[index(x, y)]) continue;
            reached_[index(x, y)] = true;
            next.insert(next.end(), {{x + 1, y}, {x - 1, y}, {x, y + 1}, {x, y - 1}});
        }
    }
    bool contains(int x, int y) const { return inside(x, y) && reached_[index(x, y)]; }

private:
    bool inside(int x, int y) const { return x >= 0 && y >= 0 && x < rows_ && y < columns_; }
    size_t index(int x, int y) const { return size_t(x) * columns_ + y; }

    int rows_ = 0, columns_ = 0;
    std::vector<bool> reached_;
};

class Checker {
public:
    explicit Checker(const Files& files) : files_(files) {}

    void needFile(const Row& row, const std::string& file) {
        if (!files_.contains(file)) fault(row, file + " is missing");
    }

    void checkMap(const Row& map) {
        configs_[map.key] = "scene/" + map["scene"] + "/config.xml";
        needFile(map, configs_[map.key]);
        needFile(map, "music/" + map["sceneMusic"] + ".mp3");
        std::istringstream gates(map["transPoints"]);
        for (std::string gate; std::getline(gates, gate, '&');)
            needWay(map, map.key, gate, gate.substr(gate.find(',') + 1));
    }

    void checkInhabitant(const Row& row, const std::string& action) {
        needFile(row, "role/" + row["model"] + (isGathered(row) ? ".img" : "/" + action + ".wk"));
        needFile(row, "lookFace/" + row["lookface"] + ".img");
        if (configs_.contains(row["mapid"])) needWay(row, row["mapid"], row["cellx"], row["celly"]);
    }

    const std::string& faults() const { return faults_; }

private:
    void fault(const Row& row, const std::string& what) { faults_ += "\n" + row.origin.text() + ": " + what; }

    // All places of a scene must be connected with the first one that was asked for.
    void needWay(const Row& row, const std::string& map, const std::string& cellX, const std::string& cellY) {
        const auto config = files_.find(configs_.at(map));
        if (config == files_.end()) return;
        const int x = std::atoi(cellX.c_str()), y = std::atoi(cellY.c_str());
        if (!reaches_.try_emplace(config->first, config->second, x, y).first->second.contains(x, y))
            fault(row, std::to_string(x) + "," + std::to_string(y) + " on map " + map + " cannot be reached");
    }

    const Files& files_;
    std::map<std::string, std::string> configs_; // by map
    std::map<std::string, Reach> reaches_;       // by the scene's config file
    std::string faults_;
};

// A column that names a file.
struct Reference {
    const char *table, *column, *before, *after;
};
constexpr Reference references[] = {
    {"itemCfg", "icon", "icon/", ".img"},     {"skillCfg", "icon", "icon/", ".img"},
    {"skillCheats", "icon", "icon/", ".img"}, {"buffCfg", "icon", "buffIcon/", ".img"},
    {"effect", "id", "effect/", "/run.wk"},   {"pokerTypeCfg", "icon", "npcFace/", ".img"}};

} // namespace

void checkTree(const Tree& tree, SourceTables tables) {
    Checker checker(tree.files());
    for (const Row& map : tables["mapConfig"]) checker.checkMap(map);
    for (const Row& npc : tables["npcInfo"]) checker.checkInhabitant(npc, "stand");
    for (const Row& monster : tables["monsterInfo"]) checker.checkInhabitant(monster, "idel");
    for (const auto& [table, column, before, after] : references)
        for (const Row& row : tables[table]) checker.needFile(row, before + row[column] + after);
    if (!checker.faults().empty()) throw std::runtime_error("the resources do not fit:" + checker.faults());
}

} // namespace art
