/*
 * Answers what the features ask of the static tables, which data() reaches in the shared pools.
 * Simple questions are one find by key; the rest walk a table in ascending order of its keys, and
 * that order settles ties. A missing row comes back as null, 0 or a default text, depending on the
 * result. Two things outlive a call: the quest copies in ownTasks() and the map regions, which are
 * gathered once and so need the tables loaded before the first request.
 */
#include "config/StaticLookups.h"

#include "config/CommonData.h"
#include "config/GameConfig.h"
#include "config/Pools.h"
#include "platform/core/Random.h"

namespace config {

namespace {

StaticData& data() {
    return Pools::staticData();
}

// The first row, in ascending order of the keys, that fits.
template <class Row, class Fits>
Row* firstOf(const Table<Row>& table, Fits fits) {
    for (const auto& [key, row] : table)
        if (fits(*row)) return row;
    return nullptr;
}

// One field of all rows that fit, ordered by another one.
template <class Row, class Fits, class Rank, class Field>
std::vector<int32_t> ranked(const Table<Row>& table, Fits fits, Rank Row::*rank, Field Row::*field) {
    std::vector<const Row*> rows;
    for (const auto& [key, row] : table)
        if (fits(*row)) rows.push_back(row);
    // The sort is stable, so rows of equal rank keep the order of their keys: ranks 3, 1, 1 under
    // keys 10, 11, 12 come out as 11, 12, 10.
    std::stable_sort(rows.begin(), rows.end(),
                     [rank](const Row* a, const Row* b) { return a->*rank < b->*rank; });
    std::vector<int32_t> values;
    for (const Row* row : rows) values.push_back(row->*field);
    return values;
}

} // namespace

ItemStaticVo* ItemConfig::getItemStaticData(int32_t type) {
    return data().itemCfg.find(type);
}

SuitStaticVo* ItemConfig::getSuitStaticData(int32_t id) {
    return data().suitCfg.find(id);
}

std::span<const ItemConfig::WorldMapPlace> ItemConfig::getWorldMapDic() {
    // Static, because the returned span only points at the array and has to outlast the call.
    static constexpr WorldMapPlace places[] = {
        {1001, 875, 771, "<font color='#ffffff'>五\n指\n山</font>", false},
        {1002, 1181, 656, "<font color='#ffffff'>桃\n花\n潭</font>", true},
        {1003, 1109, 350, "<font color='#ffff00'>长\n安</font>", false},
        {1004, 593, 189, "<font color='#ffffff'>高\n老\n庄</font>", true},
        {1005, 948, 170, "<font color='#ffffff'>黑\n风\n洞</font>", true},
        {1006, 753, 428, "<font color='#ffffff'>流\n沙\n河</font>", true},
        {1007, 489, 566, "<font color='#ffffff'>白\n骨\n洞</font>", true},
        {1008, 489, 361, "<font color='#ffffff'>火\n焰\n山</font>", true},
        {1009, 102, 478, "<font color='#ffffff'>火\n云\n洞</font>", true},
        {1010, 269, 761, "<font color='#ffffff'>阴\n曹\n地\n府</font>", true},
        {1011, 181, 226, "<font color='#ffffff'>瑶\n池\n仙\n境</font>", true},
    };
    return places;
}

const std::map<int32_t, ItemConfig::Region>& ItemConfig::getRegionMapDic() {
    static const std::map<int32_t, Region> regions = [] {
        std::map<int32_t, Region> all;
        for (const auto& [key, map] : data().mapConfig) {
            Region& region = all[map->id];
            for (const auto& [target, cell] : map->transPointArray)
                region.transferPoints.push_back(
                    {static_cast<int32_t>(cell.x), static_cast<int32_t>(cell.y), target});
        }
        // A map id that mapConfig lacks still gets a region here, since all[...] creates it.
        for (const auto& [key, npc] : data().npcInfo) all[npc->mapid].npcs.push_back(npc);
        for (const auto& [key, monster] : data().monsterInfo) all[monster->mapid].monsters.push_back(monster);
        return all;
    }();
    return regions;
}

static Table<TaskVo>& ownTasks() {
    static Table<TaskVo> own;
    return own;
}

void TaskConfig::resetStatuses() {
    // Takes the same side of the flag as getTaskVo: the copies, or the loaded rows themselves.
    for (const auto& [id, task] : GameConfig::isLoginOutR ? ownTasks() : data().taskInfo) task->resetStatus();
}

// With isLoginOutR off, this is the loaded row itself, and status changes land in the shared
// table. Otherwise the first request for an id copies the row and later ones return that same
// copy, so its status survives between calls. An id missing from taskInfo gives null and leaves no
// copy.
TaskVo* TaskConfig::getTaskVo(int32_t id) {
    TaskVo* loaded = data().taskInfo.find(id);
    if (!loaded || !GameConfig::isLoginOutR) return loaded;
    Table<TaskVo>& own = ownTasks();
    if (TaskVo* row = own.find(id)) return row;
    own.set(id, copyOf(*loaded));
    return own.find(id);
}

BuffConfigVo* BuffConfig::getBuffCfgVo(int32_t id) {
    return data().buffCfg.find(id);
}

// A channel with a limited shop has goods and prices of its own.
static Table<ShopVo>& goodsOnSale() {
    // Bit 7: a mask of 128 or 130 selects goodsLimit, 0 or 64 selects goods.
    constexpr uint32_t limitedGoods = 1 << 7;
    return GameConfig::CHANNELMASK & limitedGoods ? data().goodsLimit : data().goods;
}

ShopVo* GoodsConfig::getShopVo(int32_t id) {
    return goodsOnSale().find(id);
}

ShopVo* GoodsConfig::getShopVoById(int32_t itemType, int32_t shopType) {
    return firstOf(goodsOnSale(),
                   [=](const ShopVo& row) { return row.itemtype == itemType && row.shoptype == shopType; });
}

ShopVo* GoodsConfig::getShopVoByType(int32_t itemType) {
    return firstOf(goodsOnSale(), [=](const ShopVo& row) { return row.itemtype == itemType; });
}

ShopVo* GoodsConfig::getScoreShopVoByType(int32_t itemType) {
    return firstOf(goodsOnSale(),
                   [=](const ShopVo& row) { return row.itemtype == itemType && row.paytype == 8; });
}

std::vector<int32_t> GoodsConfig::getGoodsByPageIndex(int32_t page) {
    return ranked(
        GameConfig::isUnlimited ? data().goods : data().goodsLimit,
        [=](const ShopVo& row) { return row.pageIndex == page; }, &ShopVo::position, &ShopVo::id);
}

int32_t LevelExpConfig::exp(int32_t key) {
    // The key already includes the band: getMountLevelExp(5) asks for 1005.
    const LevelVo* row = data().levexp.find(key);
    return row ? row->exp : 0;
}

int32_t LevelExpConfig::getMountMaxLevel() {
    // Counting down makes gaps below the top row harmless: with mount rows up to 1080 the result
    // is 80, with none it is 0.
    int32_t level = 199;
    while (level > 0 && !data().levexp.find(1000 + level)) --level;
    return level;
}

VipStaticVo* VipConfig::getVipStaticVo(int32_t level) {
    return data().vipConfig.find(std::min(level, MAX_LEVEL));
}

int32_t VipConfig::getVipLevel(int32_t exp) {
    int32_t level = 0;
    // Later rows overwrite earlier ones, so maxexp has to rise with the level. With 100, 500 and
    // 1000 for levels 1 to 3, an exp of 600 gives level 2.
    for (const auto& [key, row] : data().vipConfig)
        if (key <= MAX_LEVEL && row->maxexp <= exp && exp > 0) level = row->level;
    return level;
}

int32_t VipConfig::getNoneCdVipLevel(std::string_view field) {
    // -1 means nothing found yet, so that a row of level 0 can still count as the lowest.
    int32_t lowest = -1;
    for (const auto& [key, row] : data().vipConfig)
        if (row->field(field).truth() && (lowest < 0 || row->level < lowest)) lowest = row->level;
    return std::max(lowest, 0);
}

std::string TextConfig::getTextById(uint32_t id) {
    const std::string key = std::to_string(id);
    const TextCfgVo* row = data().textConfig.find(key + "_" + CommonData::channel);
    // The common row is tried only when the channel has none; a channel row with an empty text
    // still wins.
    if (!row) row = data().textConfig.find(key);
    return row ? row->text : "";
}

std::vector<int32_t> WorldBossConfig::getBossIds() {
    std::vector<int32_t> ids;
    for (const auto& [key, boss] : data().worldBoss) ids.push_back(boss->id);
    return ids;
}

RefreshmanVo* RefreshmanConfig::getVoByType(int32_t type) {
    return data().freshmanGiftCfg.find(type);
}

std::vector<int32_t> RefreshmanConfig::getLowLevelIds(int32_t level) {
    // Widening to 64 bits keeps the comparison signed, so a level of -1 matches no gift of level 0
    // or above.
    return ranked(
        data().freshmanGiftCfg, [=](const RefreshmanVo& gift) { return int64_t(gift.level) <= level; },
        &RefreshmanVo::level, &RefreshmanVo::type);
}

std::string HintTipConfig::getRandomTip() {
    const int32_t count = static_cast<int32_t>(data().hintTip.size());
    const HintTipVo* tip = data().hintTip.find(platform::randomBelow(count) + 1);
    return tip ? tip->desTip : "<font color='#ffffff'>客服绝不会向您索要密码</font>";
}

} // namespace config
