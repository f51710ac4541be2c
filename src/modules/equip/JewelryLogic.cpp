/*
 * Answers what can be done with a jewel, what it uses up or yields, and what a better chance
 * costs. Material lists are read as text entries from the jewelry tables and parsed by
 * materialsOf, in the form that the forge's calculator uses. The extra chance and its price come
 * from that calculator too; here they are limited to what is useful and put into words.
 */
#include "modules/equip/JewelryLogic.h"

#include "config/StaticLookups.h"
#include "stores/BagCustomItems.h"
#include "stores/Queries.h"
#include "widgets/ItemLooks.h"
#include "widgets/Texts.h"

namespace modules::equip::JewelryLogic {

using namespace EquipFormulaLogic;
using config::ItemVo;
using stores::CustomPools;

// Entries of unknown item types are left out.
static Materials materialsOf(const std::vector<std::string>& entries) {
    Materials materials;
    for (const std::string& entry : entries)
        if (const auto item = widgets::itemOfEntry(entry)) materials.push_back({item->type, item->amount});
    return materials;
}

bool isCanRecion(const ItemVo& jewel) {
    constexpr uint32_t red = 6;
    return jewel.color >= red;
}

// Gems are checked first, so a worn jewel with gems reports the gems. isCanResolve depends on an
// empty text meaning consent.
std::string_view resolveRefusal(const ItemVo& jewel) {
    if (jewel.isHasStone()) return "饰品镶嵌了宝石，不可分解";
    if (CustomPools::roleCustomsItmes().isEquipInRole(jewel.id)) return "已装备饰品，不可分解";
    return {};
}

bool isCanResolve(const ItemVo& jewel) {
    return resolveRefusal(jewel).empty();
}

Materials resolveYield(const ItemVo& jewel) {
    // The same table serves baseRate, but under a different key: getJewelryStrengthSusLevvel here,
    // getJewelryCurLevel there.
    const auto* const row =
        CustomPools::staticData().jewelryParmCfg.find(jewel.getJewelryStrengthSusLevvel());
    return row ? materialsOf(row->getItemArr(jewel.color)) : Materials();
}

double baseRate(const ItemVo& jewel) {
    const auto* const row = CustomPools::staticData().jewelryParmCfg.find(jewel.getJewelryCurLevel());
    return row ? row->strongBaseRate : 0;
}

Materials starMaterials(const ItemVo& jewel) {
    constexpr size_t most = 3;
    const auto* const row = CustomPools::staticData().jewelryCfg.find(jewel.type);
    if (!row) return {};
    std::vector<std::string> entries = row->getItemArr(uint32_t(jewel.getJewelryCurLevel()));
    // Cut before parsing, so a fourth entry does not move up when one of the first three is
    // unknown. Taking the minimum keeps resize from adding empty entries.
    entries.resize(std::min(entries.size(), most));
    return materialsOf(entries);
}

// Differs from cashForMissing in ignoring discounts and in looking goods up by type. Needing 5,
// holding 2 and paying 30 apiece gives 90, and one unsold material voids the sum.
Cash fullPriceOfMissing(const Materials& materials) {
    int64_t sum = 0;
    for (const Material& material : materials) {
        const int64_t missing = material.count - stores::countInBag(material.type);
        if (missing <= 0) continue;
        const auto* const goods = config::GoodsConfig::getShopVoByType(material.type);
        if (!goods) return std::nullopt;
        sum += missing * goods->price;
    }
    return sum;
}

int32_t getRealJewelryType(double baseRate, int32_t chosen) {
    constexpr double certain = 100;
    // Tries the options upwards and stops at the first that reaches 100. With a base rate of 75
    // and option 5 chosen, option 2 gives 93 and option 3 gives 101, so 3 is returned. The chosen
    // option is never exceeded.
    for (int32_t option = 0; option < chosen; ++option)
        if (baseRate + getJewelryStrongExtrRate(option) >= certain) return option;
    return chosen;
}

std::string getDescStr(const ItemVo& jewel, int32_t option) {
    const auto green = [](const std::string& text) {
        return widgets::inColour(widgets::colours::green, text);
    };
    // With nothing chosen the text invites the player to buy a chance instead of naming a rate and
    // a price.
    if (option == 0) return green("用元宝增加几率");
    return green("+" + std::to_string(getJewelryStrongExtrRate(option)) + "% ") + "几率  " +
           green(std::to_string(getJewelryStrongExtrCoin(&jewel, option))) + " 元宝";
}

} // namespace modules::equip::JewelryLogic
