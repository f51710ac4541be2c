// The data files: static tables, cut-scenes and the word list.
#include "Makers.h"
#include "config/ConfigVoAssets.h"
#include "config/TableFile.h"
#include "platform/data/Amf3.h"
#include "platform/data/Bytes.h"
#include "platform/data/Compress.h"

#include <cmath>

namespace art {

namespace {

using platform::Record;
using platform::Ref;
using platform::Value;

// The rows of a table's source with their keys, which stand in the first column.
std::vector<std::pair<std::string, Ref<Record>>> rowsOf(const std::string& source) {
    const SourceTable table = sourceTable("tables/" + source + ".txt");
    std::vector<std::pair<std::string, Ref<Record>>> rows;
    for (const auto& cells : table.rows) {
        auto row = platform::make<Record>();
        for (size_t i = 0; i < cells.size(); ++i) row->set(table.columns[i], cells[i]);
        rows.emplace_back(cells[0], row);
    }
    return rows;
}

platform::ByteWriter begin(const std::string& tag) {
    platform::ByteWriter file(std::endian::big);
    file.u16(uint16_t(tag.size()));
    file.text(tag);
    return file;
}

// What each level asks for. The thousands of a row's key tell whose level it is.
Value levels() {
    auto table = platform::make<Record>();
    const auto add = [&](int kind, int last, double base, double power) {
        for (int level = 1; level <= last; ++level) {
            auto row = platform::make<Record>();
            row->set("level", level);
            row->set("exp", std::floor(base * std::pow(level, power)));
            table->set(std::to_string(kind + level), config::ConfigVoAssets::getVo("levexp", *row));
        }
    };
    add(0, 90, 120, 2.2);    // heroes
    add(1000, 60, 80, 1.8);  // mounts
    add(2000, 90, 60, 1.5);  // money for a skill's next level
    add(4000, 50, 100, 1.4); // money trees
    add(5000, 20, 5000, 2);  // guilds
    add(6000, 130, 40, 1.7); // pet cards
    return table;
}

void makeDataFile(Tree& tree, const std::string& folder, const std::string& name) {
    platform::ByteWriter file = begin("database");
    std::set<std::string> keys;
    for (const auto& entry : std::filesystem::directory_iterator(sourceFile("tables/" + folder)))
        keys.insert(entry.path().stem());
    for (const std::string& key : keys) {
        auto table = platform::make<Record>();
        for (const auto& [id, row] : rowsOf(folder + "/" + key))
            table->set(id, config::ConfigVoAssets::getVo(key, *row));
        config::writeTable(file, key, table);
    }
    if (folder == "database") config::writeTable(file, "levexp", levels());
    tree.write(name, platform::lzmaPack(file.data()));
}

void makeScripts(Tree& tree) {
    platform::ByteWriter file = begin("script");
    auto map = platform::make<Record>();
    for (const auto& [id, row] : rowsOf("script/scriptmap"))
        map->set(id, config::TheaterVoAssets::getVo("scriptmap", *row));
    config::writeTable(file, "scriptmap", map);
    for (const char* key : {"script_1"}) {
        platform::List steps;
        for (const auto& [id, row] : rowsOf("script/" + std::string(key)))
            steps.emplace_back(config::TheaterVoAssets::getVo(key, *row));
        config::writeTable(file, key, steps);
    }
    tree.write("datas/script.cfg", platform::lzmaPack(file.data()));
}

void makeWords(Tree& tree) {
    platform::List words;
    for (const auto& line : sourceLines("tables/words.txt"))
        words.insert(words.end(), line.begin(), line.end());
    platform::ByteWriter file = begin("swf2data");
    file.bytes(platform::encodeAmf3(platform::List{"words", words}));
    tree.write("datas/nameDic.cfg", platform::lzmaPack(file.data()));
}

} // namespace

void makeTables(Tree& tree) {
    config::ConfigVoAssets::registerAliases();
    // Records belong to one thread.
    tree.work([&tree] {
        makeDataFile(tree, "database", "datas/database.cfg");
        makeDataFile(tree, "activity", "datas/activity.cfg");
        makeScripts(tree);
        makeWords(tree);
    });
}

} // namespace art
