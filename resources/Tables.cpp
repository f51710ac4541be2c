// The data files: static tables, cut-scenes and the word list.
#include "Makers.h"
#include "config/ConfigVoAssets.h"
#include "config/Pools.h"
#include "config/RoleTypesConfig.h"
#include "config/StaticData.h"
#include "config/TableFile.h"
#include "platform/data/Amf3.h"
#include "platform/data/Compress.h"

#include <cmath>
#include <set>

namespace art {

namespace {

using config::ConfigVoAssets;
using platform::Record;
using platform::Value;

// These tables travel in a file of their own.
const std::set<std::string> activityTables = {"activityCfg", "freshmanGiftCfg", "loginPrizeCfg", "signInCfg"};

// The prefix marks a table whose rows are steps in order, which is why tableOf returns a list for
// it.
bool isCutScene(const std::string& table) {
    return table.starts_with("script_");
}

bool isScriptTable(const std::string& table) {
    return isCutScene(table) || table == "scriptmap";
}

// The levels that are already in the table are registered first, so that a computed one cannot
// repeat them unnoticed. A line holds the number before the first level, the count of levels, a
// factor and an exponent: 100, 3, 50 and 2 give the levels 101 to 103 with 50, 200 and 450 exp.
void addLevels(std::vector<Row>& levels) {
    UniqueKeys keys;
    for (const Row& row : levels) keys.add("levexp " + row.key, row.origin);
    for (const Line& line : featureLines("levels.txt", 4))
        for (int level = 1; level <= line.number(1); ++level) {
            const std::string key = std::to_string(int(line.number(0)) + level);
            const auto exp = int64_t(line.number(2) * std::pow(level, line.number(3)));
            keys.add("levexp " + key, line.origin);
            levels.push_back(
                {key, {{"level", std::to_string(level)}, {"exp", std::to_string(exp)}}, line.origin});
        }
}

// The reference points into the list of maps and holds only as long as no row is added to it.
Row& mapOf(SourceTables& tables, const std::string& id, const Origin& origin) {
    std::vector<Row>& maps = tables["mapConfig"];
    const auto found = std::ranges::find(maps, id, &Row::key);
    if (found == maps.end()) throw origin.error("mapConfig has no map " + id);
    return *found;
}

void append(std::string& list, const char* separator, const std::string& entry) {
    list += (list.empty() ? "" : separator) + entry;
}

// Each gate adds one entry to both columns, so the entries at the same position belong together. A
// gate leads one way; the way back needs a line of its own.
void addGates(SourceTables& tables) {
    UniqueKeys keys;
    for (const auto& [words, origin] : featureLines("gates.txt", 3)) {
        keys.add("the gate from " + words[0] + " to " + words[1], origin);
        Row& from = mapOf(tables, words[0], origin);
        // The target is looked up although its key is already known, so that a gate to a map that
        // does not exist is an error.
        append(from.cells["connects"], "&", mapOf(tables, words[1], origin).key);
        int x = 0, y = 0, end = 0;
        // The position is stored only after both numbers were read and otherwise stays 0. For
        // "60,58x" it is 5 instead of 6, so trailing characters are refused too.
        std::sscanf(words[2].c_str(), "%d,%d%n", &x, &y, &end);
        if (size_t(end) != words[2].size()) throw origin.error(words[2] + " is no cell such as 60,58");
        append(from.cells["transPoints"], "&", words[2]);
    }
}

// A map lists its NPCs and monsters, but neither statues nor what is gathered.
void addInhabitants(SourceTables& tables) {
    // A mapid of 0 means that the row stands on no map; any other has to exist in mapConfig.
    const auto list = [&](const Row& row, const char* column) {
        if (Value(row["mapid"]).integer() != 0)
            append(mapOf(tables, row["mapid"], row.origin).cells[column], ":", row.key);
    };
    using Types = config::RoleTypesConfig;
    for (const Row& npc : tables["npcInfo"])
        if (Types::anislsy(Value(npc.key).integer()) != Types::PORTRAIT) list(npc, "npc");
    for (const Row& monster : tables["monsterInfo"])
        if (!isGathered(monster)) list(monster, "monster");
}

// A row as the client holds it. Tables without a record class keep plain records.
Value recordOf(const std::string& table, const Row& row) {
    auto cells = platform::make<Record>();
    for (const auto& [column, text] : row.cells) cells->set(column, text);
    if (isCutScene(table)) { // TheaterVoAssets only logs what is wrong
        const auto step = platform::make<config::ScriptVo>();
        step->decode(*cells);
        return step;
    }
    // Cut-scenes count as script tables too, so they have to be dealt with before this line.
    if (isScriptTable(table)) return config::TheaterVoAssets::getVo(table, *cells);
    if (ConfigVoAssets::isHas(table)) return ConfigVoAssets::getVo(table, *cells);
    if (config::Pools::staticData().hasField(table)) return cells;
    throw std::runtime_error("the client knows no table " + table);
}

// Whether a column has any effect on the record. A mistyped one would silently leave its field at 0.
bool isRead(const std::string& table, Row row, const std::string& column) try {
    // The record is built and encoded once for each sample. If the bytes are the same three times,
    // nothing has read the column. A plain record keeps whatever it is given, so there each column
    // counts as read.
    std::set<Bytes> outcomes;
    for (const char* sample : {"", "1", "2,3"}) {
        row.cells[column] = sample;
        outcomes.insert(platform::encodeAmf3(recordOf(table, row)));
    }
    return outcomes.size() > 1;
} catch (const std::exception&) {
    return true; // The record's class has refused a sample.
}

// The key need not be a field of the record.
void checkColumns(const std::string& table, const Row& row) {
    for (const auto& [column, text] : row.cells)
        if (text != row.key && !isRead(table, row, column))
            throw std::runtime_error("the rows of " + table + " have no column " + column);
}

// What is no number is read as 0, and "1.000" as 1.
void checkNumbers(const Value& record, const Row& row) {
    // The number is turned back into text and compared with what was written. Plain records have
    // no described fields and pass, as do empty cells.
    const auto fields = record.object<platform::Described>();
    for (const auto& [column, text] : row.cells)
        if (const Value read = fields ? fields->field(column) : Value();
            read.isNumber() && !text.empty() && text != row.key && read.text() != text)
            throw std::runtime_error("the " + column + " \"" + text + "\" would be read as " + read.text());
}

// A row whose key the client cannot read is never found.
void checkKey(const std::string& table, const std::string& key) {
    static const std::set<std::string> keyedByText = {"insteadConfig", "textConfig"};
    // The key has to survive the way to a number and back: "007" comes back as "7" and is refused.
    if (!keyedByText.contains(table) && std::to_string(Value(key).integer()) != key)
        throw std::runtime_error("the key \"" + key + "\" is no whole number");
}

// A cut-scene is a list of steps, any other table holds its rows by their keys.
Value tableOf(const std::string& name, const std::vector<Row>& rows) {
    // Both forms are filled and the name decides at the end which one is returned. The steps of a
    // cut-scene keep the order of the rows, and their keys are checked although the list drops
    // them.
    platform::List steps;
    auto byKey = platform::make<Record>();
    std::set<std::string> checkedFiles;
    for (const Row& row : rows) try {
            checkKey(name, row.key);
            const Value record = recordOf(name, row);
            // Only the first row of each source file is checked for its columns, since isRead
            // builds three records for every column.
            if (checkedFiles.insert(row.origin.file).second) checkColumns(name, row);
            checkNumbers(record, row);
            steps.push_back(record);
            byKey->set(row.key, record);
        } catch (const std::exception& error) {
            // The checks do not know where a row was written; here its origin is added to their
            // message.
            throw row.origin.error(error.what());
        }
    return isCutScene(name) ? Value(steps) : Value(byKey);
}

// The tag is preceded by its length in two bytes, high byte first: "script" begins with 0 and 6.
platform::ByteWriter beginFile(const std::string& tag) {
    platform::ByteWriter file(std::endian::big);
    file.u16(uint16_t(tag.size()));
    file.text(tag);
    return file;
}

// The lines of the source only group the words; in the file they are one flat list behind its
// name.
platform::ByteWriter wordList() {
    platform::List words;
    for (const Line& line : featureLines("words.txt"))
        words.insert(words.end(), line.words.begin(), line.words.end());
    platform::ByteWriter file = beginFile("swf2data");
    file.bytes(platform::encodeAmf3(platform::List{"words", words}));
    return file;
}

} // namespace

// Gates and inhabitants are written into the rows of mapConfig, so the sources have to be read
// first.
SourceTables completeTables() {
    SourceTables tables = readSourceTables();
    addLevels(tables["levexp"]);
    addGates(tables);
    addInhabitants(tables);
    return tables;
}

void makeTables(Tree& tree, const SourceTables& tables) {
    // AMF3 writes typed objects under their aliases, so these have to be known before the first
    // table is encoded.
    ConfigVoAssets::registerAliases();
    platform::ByteWriter database = beginFile("database"), activity = beginFile("database");
    platform::ByteWriter script = beginFile("script");
    for (const auto& [name, rows] : tables) {
        // The test for scripts comes first, and each table goes into exactly one of the three
        // files.
        auto& file = isScriptTable(name) ? script : activityTables.contains(name) ? activity : database;
        config::writeTable(file, name, tableOf(name, rows));
    }
    tree.add("datas/database.cfg", platform::lzmaPack(database.data()));
    tree.add("datas/activity.cfg", platform::lzmaPack(activity.data()));
    tree.add("datas/script.cfg", platform::lzmaPack(script.data()));
    tree.add("datas/nameDic.cfg", platform::lzmaPack(wordList().data()));
}

} // namespace art
