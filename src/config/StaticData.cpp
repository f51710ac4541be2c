#include "config/StaticData.h"

#include "config/ConfigVoAssets.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "platform/core/Log.h"
#include "platform/data/Amf3.h"

#include <charconv>

namespace platform {

// A table as one value: its rows by the text of their keys.
template <class Row, class Key>
struct FieldType<config::Table<Row, Key>> {
    static Value get(const config::Table<Row, Key>& table) {
        auto rows = make<Record>();
        rows->members.reserve(table.size());
        for (const auto& [key, row] : table) rows->members.emplace_back(text(key), Ref<Row>(row));
        return rows;
    }
    static void set(config::Table<Row, Key>& table, const Value& value) {
        std::vector<typename config::RowsByKey<Key>::Entry> entries;
        if (const Ref<Record> rows = value.record()) {
            entries.reserve(rows->members.size());
            // Tables that are only walked may have any keys.
            int32_t unnumbered = 1 << 30;
            for (const auto& [name, member] : rows->members) {
                Ref<Row> row;
                FieldType<Ref<Row>>::set(row, member);
                if (row) entries.push_back({key(name, unnumbered), std::move(row)});
            }
            if (entries.size() < rows->members.size())
                logWarn("static data: " + std::to_string(rows->members.size() - entries.size()) +
                        " rows of another kind than their table's");
        }
        table.replace(std::move(entries));
    }

private:
    static std::string text(const std::string& key) { return key; }
    static std::string text(int32_t key) { return std::to_string(key); }
    static Key key(const std::string& name, int32_t& unnumbered) {
        if constexpr (std::is_same_v<Key, std::string>) {
            return name;
        } else {
            int32_t number = 0;
            const char* end = name.data() + name.size();
            const auto read = std::from_chars(name.data(), end, number);
            return read.ec == std::errc() && read.ptr == end ? number : unnumbered++;
        }
    }
};

} // namespace platform

namespace config {

StaticData::StaticData() = default;
StaticData::~StaticData() = default;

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

StaticData& Pools::staticData() {
    static const Ref<StaticData> data = platform::make<StaticData>();
    return *data;
}

namespace {

using MakeRow = Ref<DataBaseVo> (*)();

// How the rows of each table are made. Tables without a record class keep plain records.
struct RowClasses : std::map<std::string_view, MakeRow> {
    RowClasses() {
        Pools::staticData().tables(*this);
        platform::registerAlias<ScriptMapVo>("scriptmap");
        platform::registerAlias<ScriptVo>("script");
    }
    template <class Row, class Key>
    void operator()(std::string_view name, const Table<Row, Key>&) {
        if constexpr (std::is_base_of_v<DataBaseVo, Row>) {
            platform::registerAlias<Row>(name);
            emplace(name, [] { return Ref<DataBaseVo>(platform::make<Row>()); });
        }
    }
};

const RowClasses& rowClasses() {
    static const RowClasses classes;
    return classes;
}

} // namespace

void ConfigVoAssets::registerAliases() {
    rowClasses();
}

bool ConfigVoAssets::isHas(std::string_view table) {
    return rowClasses().contains(table);
}

Ref<DataBaseVo> ConfigVoAssets::getVo(std::string_view table, const platform::Record& row) {
    if (!isHas(table)) throw std::invalid_argument("no records for the table " + std::string(table));
    Ref<DataBaseVo> vo = rowClasses().at(table)();
    vo->decode(row);
    return vo;
}

Ref<DataBaseVo> TheaterVoAssets::getVo(std::string_view table, const platform::Record& row) {
    Ref<DataBaseVo> vo;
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
