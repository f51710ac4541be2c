#include "world/Equipment.h"

#include "config/StaticLookups.h"
#include "world/Services.h"

#include <algorithm>
#include <map>

namespace world {

using config::ItemConfig;
using config::ItemVo;

namespace {

constexpr int32_t packing = 1'000'000; // a table holds an attribute as its type times this, plus its value

const config::ItemStaticVo* equipmentRow(const ItemVo& item) {
    return item.type >= 100'000 && item.type < 300'000 ? item.itemStaticVo() : nullptr;
}

bool isJewelry(const ItemVo& item) {
    const int32_t kind = item.type / 10'000;
    return kind == 15 || kind == 16 || kind > 20;
}

// Thousandths of a score point.
int64_t worth(int32_t attribute, int32_t value) {
    static const std::map<int32_t, int64_t> weights = {{1, 80}, {3, 80}, {15, 10}, {16, 45}};
    constexpr int64_t rateWeight = 125;
    return value * (weights.contains(attribute) ? weights.at(attribute) : rateWeight);
}

} // namespace

void rollEquipment(ItemVo& item) {
    constexpr int32_t sockets = 6, jewelryAttempts = 10;
    const auto* const row = equipmentRow(item);
    if (!row) return;
    item.stones.assign(sockets, ItemConfig::CLOSE_STONE);
    std::fill_n(item.stones.begin(), std::clamp((row->itemcolor - 2) * 2, 0, sockets),
                ItemConfig::OPEN_STONE);
    item.equipEffect1 = row->itemAddition2;
    item.equipEffect2 = row->itemAddition3;
    if (isJewelry(item)) item.dwJewelryStrengthCount = jewelryAttempts * 100;
    rateEquipment(item);
}

void rateEquipment(ItemVo& item) {
    const auto* const row = equipmentRow(item);
    if (!row) return;
    const double factor = 1 + 0.5 * std::clamp(int32_t(item.color) - 3, 0, 3);
    const auto value = [&](int32_t packed, int32_t growth) {
        return int32_t((isJewelry(item) ? 1 : factor) * (packed % packing) + factor * item.level * growth);
    };
    item.baseAttType = row->itemBase1 / packing;
    item.baseAttValue = value(row->itemBase1, row->initstar);
    item.baseAttType1 = row->itemBase2 / packing;
    item.baseAttValue1 = value(row->itemBase2, row->itemAddition4);

    int64_t sum = worth(item.baseAttType, item.baseAttValue);
    for (const int32_t socket : item.stones)
        if (const auto* const gem = ItemConfig::getItemStaticData(socket))
            sum += worth(gem->itemBase1 / packing, gem->itemBase1 % packing);
    item.score = int32_t((sum + 500) / 1000);
}

uint32_t attributeOf(int32_t itemAttribute) {
    static const std::map<int32_t, uint32_t> attributes = {
        {1, Attribute::ATTACK_POWER}, {3, Attribute::DEFENSE_POWER}, {5, Attribute::HIT_POWER},
        {6, Attribute::DODGE},        {7, Attribute::CRIT},          {8, Attribute::DEFENSE_CRIT},
        {15, Attribute::MAX_HP},      {16, Attribute::MAX_MP}};
    const auto found = attributes.find(itemAttribute);
    return found == attributes.end() ? 0 : found->second;
}

void applyEquipment(Player& player) {
    constexpr int64_t powerPerScore = 10;
    Bonus bonus;
    const auto add = [&](int32_t type, int32_t value) {
        if (const uint32_t attribute = attributeOf(type)) bonus[attribute] += value;
    };
    for (const auto& item : player.items) {
        if (item->position == IN_BAG) continue;
        add(item->baseAttType, item->baseAttValue);
        add(item->baseAttType1, item->baseAttValue1);
        for (const int32_t socket : item->stones)
            if (const auto* const gem = ItemConfig::getItemStaticData(socket))
                add(gem->itemBase1 / packing, gem->itemBase1 % packing);
        bonus[Attribute::SCORE] += item->score * powerPerScore;
        if (isJewelry(*item)) bonus[Attribute::JEWELRY_SCORE] += item->score * powerPerScore;
    }
    setBonus(player, Source::equipment, bonus);
}

} // namespace world
