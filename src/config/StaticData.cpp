/*
 * Holds the static tables in use and makes the typed records for their rows. One list of tables
 * serves both jobs: fields exposes them by name, and RowClasses walks the same list to learn which
 * record class belongs to which name. The rows of script tables are made separately, by
 * TheaterVoAssets. A whole set of tables can be exchanged in one step with swapStaticData.
 */
#include "config/StaticData.h"

#include "config/ConfigVoAssets.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "config/TableFile.h"
#include "platform/core/Log.h"
#include "platform/data/Amf3.h"

namespace config {

StaticData::StaticData() = default;
StaticData::~StaticData() = default;

// A table missing from this list can neither be reached by name through fields nor have its rows
// made by ConfigVoAssets.
template <class Visitor>
void StaticData::tables(Visitor& f) {
    FIELDS(f, modelInfo, effect, skillEffect, mapConfig, mapActivity, npcInfo, monsterInfo, transporterRoad,
           mountConfig, notice, insteadConfig, unityLandCfg, itemCfg, suitCfg, peifangtype, equipEffect,
           skillCfg, buffCfg, skillCheats, jewelryCfg, jewelryParmCfg, jewelryAddAttCfg, levexp, levPearl,
           pokerTypeCfg, pokerStarCfg, pokerComboCfg, pokerImmortalCfg, mriageCfg, immortalCfg, flyOrderCfg,
           flyPosCfg, flyLevCfg, taskInfo, plotCfg, storyFbCfg, fbConfig, simpleFbCfg, simpleFbPrizesCfg,
           activityCfg, worldBoss, pullzeCfg, unityActivity, exitTipsCfg, rank, rankPrize, goods, goodsLimit,
           vipConfig, vipDesConfig, rankDesPower, rankPower, signInCfg, loginPrizeCfg, freshmanGiftCfg,
           recharge, giveItems, consignHotCfg, unityStoreCfg, hintTip, usefulWord, textConfig);
}

void StaticData::fields(Fields& f) {
    tables(f);
}

// Made on first use, so the tables exist even for code that asks for them while other globals are
// still being set up.
static Ref<StaticData>& tablesInUse() {
    static Ref<StaticData> data = platform::make<StaticData>();
    return data;
}

StaticData& Pools::staticData() {
    return *tablesInUse();
}

// The caller's handle receives the old tables. References and row pointers taken earlier still
// belong to those, so they must not outlive the old set.
void swapStaticData(Ref<StaticData>& other) {
    tablesInUse().swap(other);
}

namespace {

using MakeRow = Ref<DataBaseVo> (*)();

// How the rows of each table are made. Tables without a record class keep plain records.
struct RowClasses : std::map<std::string_view, MakeRow> {
    // The map's keys are views, not copies, so the names that the visit passes in must live as
    // long as the map.
    RowClasses() {
        Pools::staticData().tables(*this);
        // The script classes belong to no table in the list, so the visit does not register them.
        // They get an alias here but no entry in the map, and isHas answers false for "scriptmap".
        platform::registerAlias<ScriptMapVo>("scriptmap");
        platform::registerAlias<ScriptVo>("script");
    }
    // Called once for each listed table. Only the table's type is used, to deduce Row, so this
    // works while the tables are still empty.
    template <class Row, class Key>
    void operator()(std::string_view name, const Table<Row, Key>&) {
        if constexpr (std::is_base_of_v<DataBaseVo, Row>) {
            platform::registerAlias<Row>(name);
            emplace(name, [] { return Ref<DataBaseVo>(platform::make<Row>()); });
        }
    }
};

const RowClasses& rowClasses() {
    // The aliases are registered as a side effect of building this map, once, at whichever call
    // comes first.
    static const RowClasses classes;
    return classes;
}

} // namespace

void ConfigVoAssets::registerAliases() {
    // The result is dropped because only the registration matters; later calls change nothing.
    rowClasses();
}

bool ConfigVoAssets::isHas(std::string_view table) {
    return rowClasses().contains(table);
}

Ref<DataBaseVo> ConfigVoAssets::getVo(std::string_view table, const platform::Record& row) {
    // Tables with plain records end here too, so callers should ask isHas first.
    if (!isHas(table)) throw std::invalid_argument("no records for the table " + std::string(table));
    Ref<DataBaseVo> vo = rowClasses().at(table)();
    vo->decode(row);
    return vo;
}

Ref<DataBaseVo> TheaterVoAssets::getVo(std::string_view table, const platform::Record& row) {
    Ref<DataBaseVo> vo;
    // The underscore separates the two cases: "script_5" gives a ScriptVo, "scriptmap" does not
    // match and goes on to the next test, and a bare "script" is refused.
    if (table.find("script_") != table.npos)
        vo = platform::make<ScriptVo>();
    else if (table == "scriptmap")
        vo = platform::make<ScriptMapVo>();
    else
        throw std::invalid_argument("no records for the script table " + std::string(table));
    platform::guarded("row of " + std::string(table), [&] { vo->decode(row); });
    return vo;
}

} // namespace config
