// Whether the tree fits together: everybody stands on free ground that can be reached, and whatever the
// tables name is there.
#include "Makers.h"

#include <pugixml.hpp>

#include <regex>
#include <set>

namespace art {

namespace {

// The cells of a scene that can be reached on foot: its largest piece of connected ground.
class Reach {
public:
    // Fills outwards from every cell in turn and marks what it reaches with the number of the
    // starting cell plus 1. With 3 columns the start 5 is cell (1, 2), and its piece is marked 6.
    // A start that is closed or already marked yields size 0 and changes nothing.
    explicit Reach(const Bytes& config) {
        pugi::xml_document document;
        document.load_buffer(config.data(), config.size());
        const auto floor = document.first_child().child("Floor");
        rows_ = floor.attribute("Row").as_int(), columns_ = floor.attribute("Col").as_int();
        std::string codes = floor.child_value();
        // Without the commas there is one character for each cell, so index() fits both the codes
        // and pieces_.
        std::erase(codes, ',');
        pieces_.assign(codes.size(), 0);
        size_t most = 0;
        for (int start = 0; start < std::ssize(codes); ++start) {
            size_t size = 0;
            std::vector<std::pair<int, int>> next = {{start / columns_, start % columns_}};
            while (!next.empty()) {
                const auto [x, y] = next.back();
                next.pop_back();
                // inside() has to come first: with 3 columns, index(0, 3) would be 3, which is the
                // cell (1, 0) of the next row.
                if (!inside(x, y) || codes[index(x, y)] == '1' || pieces_[index(x, y)]) continue;
                pieces_[index(x, y)] = start + 1;
                ++size;
                next.insert(next.end(), {{x + 1, y}, {x - 1, y}, {x, y + 1}, {x, y - 1}});
            }
            // Of two pieces of equal size the one found first stays the largest.
            if (size > most) most = size, largest_ = start + 1;
        }
    }
    bool contains(int x, int y) const { return inside(x, y) && pieces_[index(x, y)] == largest_; }

private:
    // x counts rows and y counts columns, here and in every cell that the tables name.
    bool inside(int x, int y) const { return x >= 0 && y >= 0 && x < rows_ && y < columns_; }
    size_t index(int x, int y) const { return size_t(x) * columns_ + y; }

    int rows_ = 0, columns_ = 0, largest_ = 0;
    std::vector<int> pieces_; // by the cell where each begins, counted from 1; 0 is closed
};

// What the cells of the tables refer to: "TABLE KEY", or a file. Tables, columns and ids are regular
// expressions; the ids are what the brackets hold, 0 for none.
struct Reference {
    // Tables and columns must match as a whole, while ids are searched for within the cell, so one
    // cell can give several. Each id is put between before and after to form the name that has to
    // be known.
    const char *tables, *columns, *ids, *before, *after = "";
};
// A number must not begin with 0, so a cell of "0" refers to nothing.
constexpr const char *name = "^(.*)$", *number = "^([1-9]\\d*)$";
// "101*2_102*5" gives 101 and 102; the amounts after the stars are not looked at.
constexpr const char* items = "(?:^|[_#])([1-9]\\d*)\\*"; // type*number, parted by _ or #
// A path such as "3*10*12*2*1001" is read by several rows: its first part asks for "mapConfig 3",
// and the 2 in fourth place makes the last part "npcInfo 1001". With 1 or 4 there it would be
// "monsterInfo 1001". Where before and after are both empty, the cell itself is the whole file
// name.
constexpr Reference references[] = {
    {"itemCfg|skillCfg|skillCheats", "icon", name, "icon/", ".img"},
    {"buffCfg", "icon", name, "buffIcon/", ".img"},
    {"pokerTypeCfg", "icon", name, "npcFace/", ".img"},
    {"npcInfo|monsterInfo|pokerTypeCfg", "look[fF]ace", name, "lookFace/", ".img"},
    {"activityCfg", "icon", name, "uiIcon/", ".img"},
    {"fbConfig", "icon", name, ""},
    {"flyOrderCfg", "icon|(normal|active|select).*Icon", name, "loadImage/", ".img"},
    {"flyOrderCfg", "troubleIcon", name, "npcFace/", ".img"},
    {"storyFbCfg", "icon", name, "story/Small/", ".img"},
    {"storyFbCfg", "icon", name, "story/Large/", ".img"},
    {"simpleFbCfg", "img", name, "sFb/Small/", ".img"},
    {"simpleFbCfg", "img", name, "sFb/Large/", ".img"},
    {"effect", "id", name, "effect/", "/run.wk"},
    {"mapConfig", "scene", name, "scene/", "/config.xml"},
    {"mapConfig", "sceneMusic", name, "music/", ".mp3"},
    {"goods|goodsLimit", "itemtype", number, "itemCfg "},
    {"peifangtype", "(spend|get)item.", number, "itemCfg "},
    {"taskInfo", "taskPrizeItem.", items, "itemCfg "},
    {"simpleFbPrizesCfg", "prizes", items, "itemCfg "},
    {"giveItems|signInCfg|loginPrizeCfg|freshmanGiftCfg|vipConfig|simpleFbCfg|worldBoss|jewelry.*Cfg", ".*",
     items, "itemCfg "},
    {"taskInfo", "task(Commit)?NpcId", number, "npcInfo "},
    {"script_.*", "action", name, "action "},
    {"taskInfo", "task.*Path", "^([1-9]\\d*)\\*", "mapConfig "},
    {"taskInfo", "task.*Path", "^\\d+\\*\\d+\\*\\d+\\*2\\*([1-9]\\d*)", "npcInfo "},
    {"taskInfo", "task.*Path", "^\\d+\\*\\d+\\*\\d+\\*[14]\\*([1-9]\\d*)", "monsterInfo "},
};
// What a step of a cut-scene can be, and the poses of the figures.
constexpr const char* actions[] = {
    "talk",      "chat",  "word",       "movie",    "appear",      "disappear",    "freeze",   "avator",
    "changemap", "shack", "jumpAttack", "addImage", "removeImage", "removeObject", "fastMove", "effect",
    "idel",      "stand", "run",        "jump",     "attack",      "attack1",      "attack2",  "dead"};

// Collects everything that is wrong instead of stopping at the first finding. checkMap must have
// seen all maps before checkInhabitant or needWay is called, because these look up the scene's
// config in configs_.
class Checker {
public:
    // Only a reference to the files is kept, so they must outlive the checker. The tables are
    // needed here just to note their keys.
    Checker(const Files& files, const SourceTables& tables) : files_(files) {
        for (const auto& [name, content] : files) known_.insert(name);
        for (const auto& [table, rows] : tables)
            for (const Row& row : rows) known_.insert(table + " " + row.key);
        // The loop makes a std::string of each action, as two plain character arrays could not be
        // joined with +.
        for (const std::string action : actions) known_.insert("action " + action);
    }

    void need(const Row& row, const std::string& what) {
        if (!known_.contains(what)) fault(row.origin, what + " is missing");
    }

    // For a taskInfo row whose taskPrizeItem1 is "101*2_102*5", this calls need with "itemCfg 101"
    // and "itemCfg 102".
    void checkReferences(const Reference& reference, const SourceTables& tables) {
        const std::regex wantedTables(reference.tables), columns(reference.columns), ids(reference.ids);
        for (const auto& [table, rows] : tables)
            if (std::regex_match(table, wantedTables))
                for (const Row& row : rows)
                    for (const auto& [column, text] : row.cells)
                        if (std::regex_match(column, columns))
                            for (std::sregex_iterator id(text.begin(), text.end(), ids), end; id != end; ++id)
                                need(row, reference.before + id->str(1) + reference.after);
    }

    // Notes the config's path even if there is no such file; needWay copes with that. Of a tiled
    // map only the first tile is asked for.
    void checkMap(const Row& map) {
        const std::string scene = "scene/" + map["scene"] + "/";
        configs_[map.key] = scene + "config.xml";
        need(map, scene + (map["tile"] == "1" ? "tiles/0-0.img" : "map.img"));
    }

    void checkInhabitant(const Row& row, const std::string& action) {
        need(row, "role/" + row["model"] + (isGathered(row) ? ".img" : "/" + action + ".wk"));
        if (row["level"].starts_with('-')) fault(row.origin, "the level " + row["level"] + " is below 0");
        // Somebody whose mapid is not among the noted maps is not checked for a way, since needWay
        // would throw on it.
        if (configs_.contains(row["mapid"]))
            needWay(row.origin, row["mapid"], row["cellx"] + "," + row["celly"]);
    }

    // The map must have been noted by checkMap, or at() throws std::out_of_range.
    void needWay(const Origin& origin, const std::string& map, const std::string& cell) {
        const auto config = files_.find(configs_.at(map));
        // Without the config there is no ground to test. Its absence is reported through the scene
        // column in references.
        if (config == files_.end()) return;
        // What sscanf cannot read stays -1, which lies outside every scene and so is reported as
        // out of reach.
        int x = -1, y = -1;
        std::sscanf(cell.c_str(), "%d,%d", &x, &y);
        // try_emplace builds a Reach only for a config that has none yet, so a scene is filled
        // once however many stand on it.
        if (!reaches_.try_emplace(config->first, config->second).first->second.contains(x, y))
            fault(origin, cell + " on map " + map + " cannot be reached");
    }

    const std::string& faults() const { return faults_; }

private:
    // Each entry begins with a line break, so the whole text can follow a heading; an empty text
    // means that everything fits.
    void fault(const Origin& origin, const std::string& what) {
        faults_ += "\n" + origin.text() + ": " + what;
    }

    const Files& files_;
    std::set<std::string> known_;                // files, rows as "TABLE KEY", actions
    std::map<std::string, std::string> configs_; // by map
    std::map<std::string, Reach> reaches_;       // by the scene's config file
    std::string faults_;
};

} // namespace

// The maps go before everybody who stands on them, and all checks run before the one exception
// that lists every finding.
void checkTree(const Tree& tree, SourceTables tables) {
    Checker checker(tree.files(), tables);
    for (const Reference& reference : references) checker.checkReferences(reference, tables);
    for (const Row& map : tables["mapConfig"]) checker.checkMap(map);
    for (const Row& npc : tables["npcInfo"]) checker.checkInhabitant(npc, "stand");
    for (const Row& monster : tables["monsterInfo"]) checker.checkInhabitant(monster, "idel");
    for (const auto& [words, origin] : featureLines("gates.txt")) checker.needWay(origin, words[0], words[2]);
    if (!checker.faults().empty()) throw std::runtime_error("the resources do not fit:" + checker.faults());
}

} // namespace art
