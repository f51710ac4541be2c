/*
 * Scores an item from table data and puts suit bonuses into words. Both start from packed
 * attribute codes, which are split into type and value and looked up in one table of weights.
 * getItemScore adds the weighted base attribute, gems and suit share in thousandths of a point and
 * divides at the end. getAttArr uses the same table to decide whether a bonus reads as a number or
 * a percentage.
 */
#include "modules/equip/EquipScoreLogic.h"

#include "config/StaticLookups.h"
#include "modules/equip/EquipFormulaLogic.h"
#include "platform/core/Numbers.h"
#include "stores/ItemHelpers.h"

#include <algorithm>
#include <array>

namespace modules::equip {

using config::ItemConfig;
using config::SuitStaticVo;
using stores::EquipUtil;

namespace {

// Searched by type, so the order of the rows does not matter. A type without a row scores nothing
// and is shown as a plain number.
constexpr struct Attribute {
    uint32_t type;
    int32_t weight;      // thousandths of a score point for each unit
    bool isRate = false; // shown as a percentage
} attributes[] = {
    {1, 80},         // 攻击
    {3, 80},         // 防御
    {5, 125, true},  // 命中
    {6, 125, true},  // 闪避
    {7, 125, true},  // 暴击
    {8, 125, true},  // 抗暴
    {15, 10},        // 生命
    {16, 45},        // 法力
    {32, 500, true}, // 免伤
    {33, 250, true}, // 反伤
    {39, 75},        // 暴击伤害
    {41, 400, true}, // 攻击强化
    {42, 400, true}, // 防御强化
};

Attribute attributeOf(int32_t code) {
    const uint32_t type = EquipUtil::getEquipTypeValue(uint32_t(code)).first;
    const auto* const found = std::ranges::find(attributes, type, &Attribute::type);
    return found == std::end(attributes) ? Attribute{type, 0} : *found;
}

uint32_t valueOf(int32_t code) {
    return EquipUtil::getEquipTypeValue(uint32_t(code)).second;
}

// Gives thousandths of a point: type 1 with a value of 300 yields 80 * 300 = 24000, or 24 points.
double weighted(int32_t code) {
    return double(attributeOf(code).weight) * valueOf(code);
}

// The position matters: the first code belongs to one worn piece, the sixth to six. getAttArr
// counts on this order.
std::array<int32_t, 6> bonusCodes(const SuitStaticVo& suit) {
    return {suit.ceaaId1, suit.ceaaId2, suit.ceaaId3, suit.ceaaId4, suit.ceaaId5, suit.ceaaId6};
}

double gemPart(const config::ItemVo& item) {
    double sum = 0;
    // Sockets whose number has no row in the item table add nothing.
    for (const int32_t socket : item.stones)
        if (const auto* const gem = ItemConfig::getItemStaticData(socket)) sum += weighted(gem->itemBase1);
    return sum;
}

double suitPart(int32_t itemType) {
    const SuitStaticVo* const suit = SuitLogic::suitOf(itemType);
    // The check on the count also guards the division below.
    if (!suit || suit->count <= 0) return 0;
    double sum = 0;
    for (const int32_t code : bonusCodes(*suit)) sum += weighted(code);
    // Each piece carries an equal share of all the bonuses, however many pieces are worn. A sum of
    // 100000 over 6 pieces gives 16667.
    return platform::roundHalfUp(sum / suit->count);
}

} // namespace

uint32_t EquipScoreLogic::getItemScore(const config::ItemVo& item) {
    const auto* const row = item.itemStaticVo();
    if (!row || !stores::ItemSortUtil::isEquip(item.type)) return 0;
    // getBaseAtt works with the colour of the item's type, so the colour of this particular item
    // does not affect the score.
    const double basePart =
        double(attributeOf(row->itemBase1).weight) * EquipFormulaLogic::getBaseAtt(item.level, item.type);
    return uint32_t(platform::roundHalfUp((basePart + gemPart(item) + suitPart(item.type)) / 1000));
}

std::string EquipScoreLogic::getValueString(int32_t code) {
    const uint32_t value = valueOf(code);
    // Rates are stored in hundredths of a per cent: 5000250 has type 5 and value 250 and reads
    // "2.5%".
    return attributeOf(code).isRate ? platform::numberText(value / 100.0) + "%" : std::to_string(value);
}

std::vector<SuitLogic::Bonus> SuitLogic::getAttArr(const SuitStaticVo& suit) {
    std::vector<Bonus> bonuses;
    int32_t pieces = 0;
    for (const int32_t code : bonusCodes(suit)) {
        // Counted before empty codes are skipped, so a bonus in the third place still says 3 when
        // the second is empty.
        ++pieces;
        if (code <= 0) continue;
        const auto name = EquipUtil::getEquipAttString(int32_t(attributeOf(code).type));
        bonuses.push_back({pieces, std::string(name), EquipScoreLogic::getValueString(code)});
    }
    return bonuses;
}

const SuitStaticVo* SuitLogic::suitOf(int32_t itemType) {
    const auto* const row = ItemConfig::getItemStaticData(itemType);
    // A suit_id of 0 marks a type that belongs to no suit.
    return row && row->suit_id != 0 ? ItemConfig::getSuitStaticData(row->suit_id) : nullptr;
}

} // namespace modules::equip
