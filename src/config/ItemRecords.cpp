/*
 * Describes the item records to Fields objects, each subclass after its base, and answers
 * questions that need more than one field. Static rows are looked up by type on each call. The
 * jewelry methods read two packed numbers together: dwJewelryStrengthCount says how many steps
 * exist and were tried, dwJewelryStrengthInfo which of them succeeded.
 */
#include "config/ItemRecords.h"

#include "config/Pools.h"
#include "config/StaticLookups.h"
#include "platform/core/Clock.h"

#include <bit>

namespace config {

void PickItemVo::fields(Fields& f) {
    BaseVo::fields(f);
    FIELDS(f, posX, posY, packageID, color, index, lock, lockedAt);
}

void PickItemVo::setLock() {
    lock = true;
    // A repeated call overwrites the time, so the lock counts from the latest one.
    lockedAt = platform::clock().now();
}

ItemStaticVo* ItemVo::itemStaticVo() const {
    return Pools::staticData().itemCfg.find(type);
}

bool ItemVo::isHasStone() const {
    // Both socket markers are excluded by name, so a list of open and closed sockets counts as
    // having no gem.
    return std::any_of(stones.begin(), stones.end(), [](int32_t stone) {
        return stone > 0 && stone != ItemConfig::OPEN_STONE && stone != ItemConfig::CLOSE_STONE;
    });
}

int32_t ItemVo::getNullStone() const {
    return static_cast<int32_t>(std::count(stones.begin(), stones.end(), ItemConfig::OPEN_STONE));
}

// With a count of 1207 there are 12 steps, 7 of them tried. If the info is binary 1011101, step 1
// gives 1, step 2 gives 2, step 8 gives 0 and step 13 gives -1. The test for 32 comes before the
// shift, as shifting a 32-bit number by 32 or more is undefined.
int32_t ItemVo::getJewelryStrengthStatu(int32_t step) const {
    if (step <= 0 || step > getJewelryTotalLevel()) return -1;
    if (step > getJewelryCurLevel()) return 0;
    return step <= 32 && dwJewelryStrengthInfo >> (step - 1) & 1 ? 1 : 2;
}

// Counts the set bits of the tried steps: for 7 tried the mask is 127, and binary 1011101 gives 5.
// From 32 on the mask is skipped, because 1u << 32 is undefined.
int32_t ItemVo::getJewelryStrengthSusLevvel() const {
    const int32_t tried = getJewelryCurLevel();
    return std::popcount(tried >= 32 ? dwJewelryStrengthInfo : dwJewelryStrengthInfo & ((1u << tried) - 1));
}

void ItemVo::fields(Fields& f) {
    BaseItemVo::fields(f);
    FIELDS(f, maxAmount, position, level, baseAttType, baseAttValue, baseAttType1, baseAttValue1,
           equipEffect1, equipEffect2, price, score, sex, timeType, lifeTime, dwJewelryStrengthInfo,
           dwJewelryStrengthCount, stones);
}

// The views point at string literals, so they stay valid after the call.
static std::string_view nameIn(const std::map<int32_t, std::string_view>& names, int32_t number) {
    const auto found = names.find(number);
    return found == names.end() ? std::string_view() : found->second;
}

std::string_view moneyTypeName(int32_t moneyType) {
    static const std::map<int32_t, std::string_view> names = {{1, "经验"}, {2, "铜币"}, {3, "帮贡"},
                                                              {4, "礼金"}, {5, "元宝"}, {7, "师德"},
                                                              {8, "积分"}, {54, "荣誉"}};
    return nameIn(names, moneyType);
}

std::string_view attributeName(int32_t attribute) {
    static const std::map<int32_t, std::string_view> names = {
        {1, "攻击"},      {3, "防御"},      {5, "命中"},      {6, "闪避"},        {7, "暴击"},
        {8, "抗暴"},      {15, "生命"},     {16, "法力"},     {17, "生命瓶回血"}, {18, "法力瓶回蓝"},
        {32, "免伤"},     {33, "反伤"},     {36, "跳跃体力"}, {38, "经验加成"},   {39, "暴击伤害"},
        {40, "技能等级"}, {41, "攻击强化"}, {42, "防御强化"}, {43, "生命成长"},   {44, "法力成长"},
        {45, "攻击成长"}, {46, "防御成长"}, {47, "暴击成长"}};
    return nameIn(names, attribute);
}

// The fixed names come first, so an item whose type equals one of those numbers is not looked up.
// Number 6 is not among them and goes on to the item table.
std::string NpcShopItemVo::getMoneyTypeString() const {
    if (const auto name = moneyTypeName(moneyType); !name.empty()) return std::string(name);
    const ItemStaticVo* item = Pools::staticData().itemCfg.find(moneyType);
    return item ? " 个 " + item->name : "";
}

void NpcShopItemVo::fields(Fields& f) {
    ItemVo::fields(f);
    FIELDS(f, buyPrice, labelType, leftAmount, moneyType, money2Type, buyPrice2);
}

ItemStaticVo* StallItemVo::itemStaticVo() const {
    return Pools::staticData().itemCfg.find(type);
}

void StallItemVo::fields(Fields& f) {
    BaseItemVo::fields(f);
    FIELDS(f, stallId, ownerName, price, count, maxCount, index, stoneCount, startTime, stallType, moneyType,
           deposit, fusionCount, grow, level, goodsType, sex, minLev, maxLev, minColor, maxColor, minJob,
           maxJob, minType, maxType, maxItemType, nAddLev);
}

void StoreSellVo::fields(Fields& f) {
    BaseItemVo::fields(f);
    FIELDS(f, num, isBuy);
}

} // namespace config
