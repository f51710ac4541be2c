#include "config/ItemRecords.h"

#include "config/Pools.h"
#include "config/StaticRecords.h"

#include <bit>

namespace config {

void PickItemVo::fields(Fields& f) {
    BaseVo::fields(f);
    FIELDS(f, posX, posY, packageID, color, index, lock);
}

ItemStaticVo* ItemVo::itemStaticVo() const {
    return Pools::staticData().itemCfg.find(type);
}

bool ItemVo::isHasStone() const {
    return std::any_of(stones.begin(), stones.end(), [](int32_t stone) {
        return stone > 0 && stone != OPEN_STONE && stone != CLOSE_STONE;
    });
}

int32_t ItemVo::getNullStone() const {
    return static_cast<int32_t>(std::count(stones.begin(), stones.end(), OPEN_STONE));
}

int32_t ItemVo::getJewelryStrengthStatu(int32_t step) const {
    if (step <= 0 || step > getJewelryTotalLevel()) return -1;
    if (step > getJewelryCurLevel()) return 0;
    return step <= 32 && dwJewelryStrengthInfo >> (step - 1) & 1 ? 1 : 2;
}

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

std::string_view moneyTypeName(int32_t moneyType) {
    switch (moneyType) {
    case 1:
        return "经验";
    case 2:
        return "铜币";
    case 3:
        return "帮贡";
    case 4:
        return "礼金";
    case 5:
        return "元宝";
    case 7:
        return "师德";
    case 8:
        return "积分";
    case 54:
        return "荣誉";
    default:
        return "";
    }
}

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
