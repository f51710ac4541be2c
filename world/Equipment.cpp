/*
 * Works out the numbers that an equipment item carries and adds up what a player's worn pieces
 * give him. Rolling takes sockets and effects from the static row and ends by rating the item.
 * Rating writes the base attributes and the score into the item, and applying only reads them from
 * there, so a piece has to be rated before its wearer is updated. Table entries pack a type and a
 * value into one number, and the kinds table turns that type into a role's attribute and a score
 * weight.
 */
#include "world/Equipment.h"

#include "config/Pools.h"
#include "config/StaticLookups.h"

#include <algorithm>
#include <array>
#include <map>

namespace world {

using config::ItemConfig;
using config::ItemVo;

namespace {

constexpr int32_t packing = 1'000'000; // a table holds an attribute as its type times this, plus its value
constexpr int64_t powerPerScore = 10;

// Only types from 100000 to 299999 count as equipment. The callers take null as the sign to leave
// an item alone.
const config::ItemStaticVo* equipmentRow(const ItemVo& item) {
    return item.type >= 100'000 && item.type < 300'000 ? item.itemStaticVo() : nullptr;
}

// By type these are 150000 to 169999 and everything from 210000 up; 200000 to 209999 gives kind 20
// and is no jewelry.
bool isJewelry(const ItemVo& item) {
    const int32_t kind = item.type / 10'000;
    return kind == 15 || kind == 16 || kind > 20;
}

// An attribute as the tables and as the role name it, and the thousandths of a score point that it is worth.
constexpr struct Kind {
    int32_t type;
    // 0 where the role has no such attribute. Such a kind still has its worth in an item's score.
    uint32_t attribute;
    int32_t worth;
} kinds[] = {{1, Attribute::ATTACK_POWER, 80},
             {3, Attribute::DEFENSE_POWER, 80},
             {5, Attribute::HIT_POWER, 125},
             {6, Attribute::DODGE, 125},
             {7, Attribute::CRIT, 125},
             {8, Attribute::DEFENSE_CRIT, 125},
             {15, Attribute::MAX_HP, 10},
             {16, Attribute::MAX_MP, 45},
             {32, 0, 500},
             {33, Attribute::REBOUND, 250},
             {39, 0, 75},
             {41, Attribute::ADD_ATTACK_POWER, 400},
             {42, Attribute::ADD_DEFENSE_POWER, 400}};

// An unknown type gets attribute 0 and worth 0, so it adds neither to a bonus nor to a score.
Kind kindOf(int32_t type) {
    const auto* const found = std::ranges::find(kinds, type, &Kind::type);
    return found == std::end(kinds) ? Kind{type, 0, 0} : *found;
}

// In thousandths of a point: 1000050 is type 1 with value 50, and 50 * 80 = 4000, or 4 points.
int64_t worth(int32_t packed) {
    return int64_t(packed % packing) * kindOf(packed / packing).worth;
}

std::array<int32_t, 6> bonusesOf(const config::SuitStaticVo& suit) {
    return {suit.ceaaId1, suit.ceaaId2, suit.ceaaId3, suit.ceaaId4, suit.ceaaId5, suit.ceaaId6};
}

// What successful steps have added to a jewel's value.
int32_t starsOf(const ItemVo& jewel, int32_t growth) {
    int32_t sum = 0;
    // With n successful steps the rows 0 to n - 1 count. Each step is cut to a whole number by
    // itself: a parameter of 15 with growth 7 gives 105 / 100 = 1.
    for (int32_t step = 0; step < jewel.getJewelryStrengthSusLevvel(); ++step)
        if (const auto* const row = config::Pools::staticData().jewelryParmCfg.find(step))
            sum += int32_t(row->strongNextParm) * growth / 100;
    return sum;
}

void add(Bonus& bonus, int32_t packed) {
    if (const uint32_t attribute = attributeOf(packed / packing)) bonus[attribute] += packed % packing;
}

// What suits give for the number of their pieces.
void addSuits(Bonus& bonus, const std::vector<const ItemVo*>& worn) {
    std::map<int32_t, size_t> pieces;
    // Pieces are counted, not distinct types, so two of the same type count twice. The row is used
    // unchecked because applyEquipment() puts only items that have one into the list.
    for (const ItemVo* const item : worn) ++pieces[item->itemStaticVo()->suit_id];
    // Three pieces give the first three bonuses of the suit; a seventh piece gives nothing more.
    for (const auto& [id, count] : pieces)
        if (const auto* const suit = ItemConfig::getSuitStaticData(id))
            for (size_t step = 0; step < std::min(count, bonusesOf(*suit).size()); ++step)
                add(bonus, bonusesOf(*suit)[step]);
}

// What six jewels give together for their successful steps and for their colours.
void addJewelryBonuses(Bonus& bonus, const std::vector<const ItemVo*>& worn) {
    constexpr int32_t bySteps = 1700, byColour = 1600, jewels = 6;
    const auto& table = config::Pools::staticData().jewelryAddAttCfg;
    for (const int32_t group : {bySteps, byColour}) {
        const auto* const row = table.find(group);
        if (!row) continue;
        int32_t id = group;
        for (const int32_t threshold : {row->data1, row->data2, row->data3, row->data4, row->data5}) {
            // The reward of the first threshold is in row group + 1, that of the fifth in group +
            // 5. The id has to advance even when a threshold is skipped, or later rewards would
            // shift.
            const auto* const reward = table.find(++id);
            const auto reached = std::ranges::count_if(worn, [&](const ItemVo* item) {
                return isJewelry(*item) &&
                       threshold <=
                           (group == bySteps ? item->getJewelryStrengthSusLevvel() : int32_t(item->color));
            });
            // A threshold of 0 is skipped since any jewel would reach it. Each threshold that is
            // reached adds its own reward on top of the others.
            if (!reward || threshold == 0 || reached < jewels) continue;
            for (const int32_t packed : {reward->data1, reward->data2}) add(bonus, packed);
        }
    }
}

} // namespace

void rollEquipment(ItemVo& item) {
    constexpr int32_t sockets = 6, jewelryAttempts = 10;
    const auto* const row = equipmentRow(item);
    if (!row) return;
    item.stones.assign(sockets, ItemConfig::CLOSE_STONE);
    // Colour 2 or less opens no socket, 3 opens two, 4 opens four, and 5 or more opens all six.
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
    // Colour 3 or less gives 1, 4 gives 1.5, 5 gives 2, and 6 or more gives 2.5.
    const double factor = 1 + 0.5 * std::clamp(int32_t(item.color) - 3, 0, 3);
    // Colour scales the growth by level for all items, but the base only for those that are not
    // jewelry. With base 100, growth 3, level 10 and colour 4, a sword gets 150 + 45 = 195 and a
    // jewel 100 + 45 = 145.
    const auto value = [&](int32_t packed, int32_t growth) {
        return int32_t((isJewelry(item) ? 1 : factor) * (packed % packing) + factor * item.level * growth);
    };
    item.baseAttType = row->itemBase1 / packing;
    item.baseAttValue = value(row->itemBase1, row->initstar) + starsOf(item, row->initstar);
    item.baseAttType1 = row->itemBase2 / packing;
    item.baseAttValue1 = value(row->itemBase2, row->itemAddition4);

    // Of the two base attributes only the first enters the score, together with the gems and a
    // share of the suit.
    int64_t sum = int64_t(item.baseAttValue) * kindOf(item.baseAttType).worth;
    for (const int32_t socket : item.stones)
        if (const auto* const gem = ItemConfig::getItemStaticData(socket)) sum += worth(gem->itemBase1);
    if (const auto* const suit = ItemConfig::getSuitStaticData(row->suit_id)) {
        int64_t ofSuit = 0;
        for (const int32_t packed : bonusesOf(*suit)) ofSuit += worth(packed);
        // One piece's share of the whole suit, rounded to the nearest: 1000 over 3 pieces gives
        // 1001 / 3 = 333.
        sum += (ofSuit + suit->count / 2) / suit->count;
    }
    item.score = int32_t((sum + 500) / 1000);
}

uint32_t attributeOf(int32_t itemAttribute) {
    return kindOf(itemAttribute).attribute;
}

// 50 attack power gives 50 * 80 * 10 / 1000 = 40. Two kinds share attribute 0, so an entry under 0
// would count for both; applyEquipment() removes it.
int64_t powerOf(const Bonus& bonus) {
    int64_t sum = 0;
    for (const Kind& kind : kinds)
        if (const auto found = bonus.find(kind.attribute); found != bonus.end())
            sum += found->second * kind.worth * powerPerScore;
    return sum / 1000;
}

// The bonus is built from nothing at each call, so a piece that was taken off drops out simply by
// being skipped.
void applyEquipment(Player& player) {
    Bonus bonus;
    std::vector<const ItemVo*> worn;
    for (const auto& item : player.items) {
        if (item->position == IN_BAG || !equipmentRow(*item)) continue;
        worn.push_back(item.get());
        // Types without an attribute gather under key 0 here, which is why that key is erased at
        // the end.
        bonus[attributeOf(item->baseAttType)] += item->baseAttValue;
        bonus[attributeOf(item->baseAttType1)] += item->baseAttValue1;
        for (const int32_t socket : item->stones)
            if (const auto* const gem = ItemConfig::getItemStaticData(socket)) add(bonus, gem->itemBase1);
        for (const int32_t id : {item->equipEffect1, item->equipEffect2})
            if (const auto* const effect = config::Pools::staticData().equipEffect.find(id))
                bonus[attributeOf(effect->type)] += effect->value;
        bonus[Attribute::SCORE] += item->score * powerPerScore;
        if (isJewelry(*item)) bonus[Attribute::JEWELRY_SCORE] += item->score * powerPerScore;
    }
    addSuits(bonus, worn);
    addJewelryBonuses(bonus, worn);
    bonus.erase(0); // what the role has no attribute for
    setBonus(player, Source::equipment, bonus);
}

} // namespace world
