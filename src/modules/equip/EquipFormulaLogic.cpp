/*
 * Works out what forging costs and yields from the item, recipe and shop tables, the hero's bag
 * and his coins. Strengthening rests on one geometric series: costOfLevels sums it, and
 * levelForCoins inverts it to carry spent coins over to another item. Material costs run from
 * recipeOf through materialsOf to cashForMissing, which prices what the bag lacks. Attribute
 * values come from attributeAt. Only the modulus is kept between calls; items are looked up by id
 * again in each call.
 */
#include "modules/equip/EquipFormulaLogic.h"

#include "config/GameConfig.h"
#include "config/StaticLookups.h"
#include "platform/core/Numbers.h"
#include "stores/CustomPools.h"
#include "stores/Hero.h"
#include "stores/ItemHelpers.h"
#include "stores/Queries.h"

#include <algorithm>
#include <cmath>

namespace modules::equip::EquipFormulaLogic {

using config::ItemConfig;
using config::ItemVo;
using platform::toInt;
using stores::CustomPools;
using stores::ItemSortUtil;

namespace {

const config::EquipBuildStaticVo* recipeOf(int32_t key) {
    return CustomPools::staticData().peifangtype.find(key);
}

int64_t heroCoins() {
    const auto* const hero = stores::hero();
    return hero ? hero->coins : 0;
}

// Cuts the fraction. A level from the server can make a cost too large for any integer.
int64_t wholeAmount(double amount) {
    // The bound lies below the int64_t maximum of about 9.2e18, since casting a double outside the
    // integer's range is undefined behaviour. NaN is tested first because clamp would let it
    // through.
    constexpr double limit = 1e18;
    return std::isnan(amount) ? 0 : int64_t(std::clamp(amount, -limit, limit));
}

double modulus() {
    // Read on the first call and kept for the rest of the run, so the configuration must be loaded
    // before any cost is asked for.
    static const double value = config::GameConfig::configXML()["equip"]["strength"].number("modulus");
    return value;
}

// The coins for the first level.
double baseCost(int32_t itemType) {
    const auto* const row = ItemConfig::getItemStaticData(itemType);
    return row ? row->itemAddition1 : 0;
}

// Closed form of base * (m^from + ... + m^(to - 1)). With base 100 and m 2, going from level 0 to
// 3 costs 100 * (1 - 8) / (1 - 2) = 700, which is 100 + 200 + 400. The modulus must not be 1, or
// the division has no result.
double costOfLevels(int32_t itemType, int32_t from, int32_t to) {
    const double m = modulus();
    return baseCost(itemType) * (std::pow(m, from) - std::pow(m, to)) / (1 - m);
}

// The level that the coins pay, starting from level 0. A type without a base cost gives 0.
int32_t levelForCoins(int32_t itemType, double coins) {
    // Solves costOfLevels for its upper level: m^level = 1 - coins * (1 - m) / base. With base 100
    // and m 2, 300 coins give log 4 / log 2 = 2.
    const double m = modulus();
    return toInt(std::log(1 - coins * (1 - m) / baseCost(itemType)) / std::log(m));
}

double coinsSpentOn(const ItemVo& item) {
    return costOfLevels(item.type, 0, item.level);
}

double colourFactor(int32_t colour) {
    return colour <= 3 ? 1 : colour == 4 ? 1.5 : colour == 5 ? 2 : 2.5;
}

// Without ownColour the colour of the type's row decides the factor. Attribute 1 selects the first
// pair of base and growth columns, and any other number selects the second.
int32_t attributeAt(int32_t level, int32_t itemType, int32_t attribute, std::optional<int32_t> ownColour) {
    const auto* const row = ItemConfig::getItemStaticData(itemType);
    if (!row) return 0;
    const int32_t packed = attribute == 1 ? row->itemBase1 : row->itemBase2;
    const double base = stores::EquipUtil::getEquipTypeValue(uint32_t(packed)).second;
    const double growth = attribute == 1 ? row->initstar : row->itemAddition4;
    const double factor = colourFactor(ownColour.value_or(row->itemcolor));
    // Colour scales the starting value of other equipment but not that of jewelry, while the
    // growth is scaled for both. With base 100, growth 10, level 3 and colour 5 (factor 2), a
    // weapon gets 200 + 60 = 260 and a jewel 100 + 60 = 160.
    const double start = ItemSortUtil::isItemJewelry(itemType) ? base : factor * base;
    return toInt(std::floor(start + factor * level * growth));
}

// The recipe's materials of which at least `minimum` are needed.
Materials materialsOf(int32_t key, int32_t minimum) {
    const auto* const recipe = recipeOf(key);
    if (!recipe) return {};
    Materials all = {{recipe->spenditem1, recipe->spendnum1},
                     {recipe->spenditem2, recipe->spendnum2},
                     {recipe->spenditem3, recipe->spendnum3},
                     {recipe->spenditem4, recipe->spendnum4}};
    // Entries with a type of 0 or less are dropped whatever the minimum is. A minimum of 0 keeps a
    // named material with a count of 0; a minimum of 1 drops it.
    std::erase_if(all, [minimum](const Material& one) { return one.type <= 0 || one.count < minimum; });
    return all;
}

// The second argument is the offset of a recipe family: an item of type 1234 has its upgrade
// recipe under 1001234.
Materials materialsForItem(int32_t itemId, int32_t recipes) {
    const ItemVo* const item = stores::ownItem(itemId);
    return item ? materialsOf(recipes + item->type, 1) : Materials();
}

int32_t productOf(int32_t key) {
    const auto* const recipe = recipeOf(key);
    return recipe ? recipe->getitem1 : 0;
}

Cash unitPrice(int32_t itemType) {
    const auto* const goods = config::GoodsConfig::getShopVoById(itemType);
    if (!goods) return std::nullopt;
    // A discount of 0 means the full price; any other value is the per cent still to be paid, cut
    // to a whole number: 50 at 75 costs 37. Widening before the multiplication keeps a large price
    // from overflowing.
    return goods->discount == 0 ? goods->price : int64_t(goods->price) * goods->discount / 100;
}

int32_t requiredLevel(const ItemVo& item) {
    const auto* const row = item.itemStaticVo();
    return row ? row->req_userlevel : 0;
}

} // namespace

int64_t getQHMoney(int32_t itemId) {
    const ItemVo* const item = stores::ownItem(itemId);
    // The step from level n to n + 1 costs base * m^n, so an item at level 0 pays the bare base
    // cost.
    return item ? wholeAmount(baseCost(item->type) * std::pow(modulus(), item->level)) : 0;
}

int64_t getQHOnceMoney(int32_t itemId, int32_t targetLevel) {
    const ItemVo* const item = stores::ownItem(itemId);
    constexpr double roundingError = 1e-6; // the sum for a single level of 107 comes out as 106.999…
    return item ? wholeAmount(costOfLevels(item->type, item->level, targetLevel) + roundingError) : 0;
}

bool isQHOnceCoins(int32_t itemId) {
    // A missing item costs 0, so a hero with no coins at all still gets true for it.
    return getQHOnceMoney(itemId, stores::heroLevel()) <= heroCoins();
}

// Raises the target one level at a time while the total from the item's present level stays within
// the coins. With base 100, m 2, an item at level 0, a hero of level 10 and 350 coins, the totals
// are 100, 300 and 700, so the result is 2. An item already above the hero's level yields the
// hero's level.
int32_t getQHOnceLevel(int32_t itemId) {
    const ItemVo* const item = stores::ownItem(itemId);
    if (!item) return 0;
    // Counts up by the costs themselves: a logarithm falls just short when the coins pay a level exactly.
    int32_t level = std::min(item->level, stores::heroLevel());
    while (level < stores::heroLevel() && getQHOnceMoney(itemId, level + 1) <= heroCoins()) ++level;
    return level;
}

int32_t getBaseAtt(int32_t level, int32_t itemType, int32_t attribute) {
    return attributeAt(level, itemType, attribute, std::nullopt);
}

int32_t getQHAddAtt(int32_t itemId, int32_t attribute) {
    const ItemVo* const item = stores::ownItem(itemId);
    return item ? attributeAt(item->level + 1, item->type, attribute, int32_t(item->color)) : 0;
}

// Each entry is compared with the whole stock of its type, so a type should stand in the list only
// once. Needing 5, holding 2 and paying 30 apiece adds 90.
Cash cashForMissing(const Materials& materials) {
    int64_t sum = 0;
    for (const Material& material : materials) {
        const int64_t missing = material.count - stores::countInBag(material.type);
        if (missing <= 0) continue;
        const Cash price = unitPrice(material.type);
        // One unsold material voids the whole sum. Those that the bag covers were skipped above
        // and need no price.
        if (!price) return std::nullopt;
        sum += *price * missing;
    }
    return sum;
}

// An empty list counts as complete, so a caller that needs a recipe has to check for it
// separately.
bool isInBag(const Materials& materials) {
    return std::ranges::all_of(materials, [](const Material& material) {
        return !ItemConfig::getItemStaticData(material.type) ||
               stores::countInBag(material.type) >= material.count;
    });
}

Materials getJHResource(int32_t itemId) {
    return materialsForItem(itemId, upgradeRecipes);
}

Materials getSJResource(int32_t itemId) {
    return materialsForItem(itemId, uplevelRecipes);
}

Cash getJHCash(int32_t itemId) {
    return cashForMissing(getJHResource(itemId));
}

Cash getSJCash(int32_t itemId) {
    return cashForMissing(getSJResource(itemId));
}

int32_t getJHNewType(int32_t itemType) {
    return productOf(upgradeRecipes + itemType);
}

int32_t getSJNewType(int32_t itemType) {
    return productOf(uplevelRecipes + itemType);
}

int32_t getJHNewLevel(int32_t itemId, int32_t newType) {
    const ItemVo* const item = stores::ownItem(itemId);
    if (!item) return 0;
    // Rounds to the nearest hundredth, where getJCNewLevel cuts: 123.456 becomes 123.46 here and
    // 123.45 there. The result is not capped at the hero's level either.
    const double spent = std::floor(coinsSpentOn(*item) * 100 + 0.5) / 100;
    return levelForCoins(newType, spent);
}

Materials getDCResource(int32_t recipe) {
    return materialsOf(recipe, 0);
}

Cash getDCNeedCash(int32_t recipe) {
    // The recipe is checked first because without it the list is empty, which would cost 0 instead
    // of giving none.
    return recipeOf(recipe) ? cashForMissing(getDCResource(recipe)) : std::nullopt;
}

Cash getCZCash() {
    return cashForMissing({washMaterial});
}

int32_t getComboStoneNewType(int32_t gemType) {
    // Gem recipes are keyed by the gem's type itself, with no offset added.
    return productOf(gemType);
}

int32_t getComboStoneNum(int32_t gemId) {
    const ItemVo* const gem = stores::ownItem(gemId);
    const auto* const recipe = gem ? recipeOf(gem->type) : nullptr;
    return recipe ? recipe->spendnum1 : 0;
}

Cash getComboStoneNeedCash(int32_t gemId) {
    const ItemVo* const gem = stores::ownItem(gemId);
    // The gem's own type is the material. Without a recipe the count is 0, so nothing is missing
    // and the cost is 0.
    return gem ? cashForMissing({{gem->type, getComboStoneNum(gemId)}}) : std::nullopt;
}

bool isHasSameStone(int32_t itemId, int32_t gemType) {
    const ItemVo* const item = stores::ownItem(itemId);
    return !item || std::ranges::any_of(item->stones, [gemType](int32_t socket) {
        // A socket can also carry the marker for open or closed, which must not be compared as if
        // it were a gem.
        const bool holdsGem =
            socket > 0 && socket != ItemConfig::OPEN_STONE && socket != ItemConfig::CLOSE_STONE;
        // Dropping the last two digits removes the grade: 50103 and 50107 both give 501.
        return holdsGem && socket / 100 == gemType / 100;
    });
}

bool isHasStone(int32_t itemId) {
    const ItemVo* const item = stores::ownItem(itemId);
    return item && item->isHasStone();
}

Material getJCNeedResource() {
    const config::Element material = config::GameConfig::configXML()["equip"]["extend"];
    return {material.integer("resourceId"), material.integer("resourceNum")};
}

Cash getJCNeedCash() {
    return cashForMissing({getJCNeedResource()});
}

int32_t getJCNewLevel(int32_t sourceId, int32_t targetId) {
    const ItemVo *const source = stores::ownItem(sourceId), *const target = stores::ownItem(targetId);
    if (!source || !target) return 0;
    const auto spentOn = [](const ItemVo& item) { return std::trunc(coinsSpentOn(item) * 100) / 100; };
    // The coins spent on both items are pooled, so the target's own levels count as well. The
    // hero's level caps the result.
    return std::min(levelForCoins(target->type, spentOn(*source) + spentOn(*target)), stores::heroLevel());
}

std::string_view isOkExtends(int32_t sourceId, int32_t targetId) {
    const ItemVo *const source = stores::ownItem(sourceId), *const target = stores::ownItem(targetId);
    // This empty answer looks the same as approval, which is why isCanExtends checks both items
    // itself.
    if (!source || !target) return {};
    if (requiredLevel(*target) < requiredLevel(*source)) return "目标装备等级不能小于原装备等级";
    if (ItemSortUtil::getEquipType(target->type) != ItemSortUtil::getEquipType(source->type))
        return "目标装备和原装备应该是同类型的装备";
    return {};
}

bool isCanExtends(int32_t sourceId, int32_t targetId) {
    return stores::ownItem(sourceId) && stores::ownItem(targetId) && isOkExtends(sourceId, targetId).empty();
}

bool isSubColor(int32_t sourceId, int32_t targetId) {
    const ItemVo *const source = stores::ownItem(sourceId), *const target = stores::ownItem(targetId);
    return !source || !target || target->color < source->color;
}

double getJewelryNextPropValue(const ItemVo& jewel) {
    const auto* const row = jewel.itemStaticVo();
    const auto* const step =
        CustomPools::staticData().jewelryParmCfg.find(jewel.getJewelryStrengthSusLevvel());
    // Without either row the present value is returned, so no gain is shown.
    if (!row || !step) return jewel.baseAttValue;
    // strongNextParm is a percentage of initstar: a value of 200, a parameter of 50 and an
    // initstar of 10 give 205. The conversion to double keeps the fraction.
    return jewel.baseAttValue + double(step->strongNextParm) * row->initstar / 100;
}

int32_t getJewelryStrongExtrRate(int32_t option) {
    // Climbs in steps of 8, from 10 for option 1 to 98 for option 12.
    return 2 + 8 * option;
}

int64_t getJewelryStrongExtrCoin(const ItemVo* jewel, int32_t option) {
    if (!jewel) return 0;
    const double surcharge = jewel->getJewelryCurLevel() * 0.2;
    // The price grows with the square of the option, and each current level adds a fifth. Option 3
    // at level 5 with a base cost of 10 gives 9 * 2 * 10 = 180. Fractions round up, and option 0
    // costs nothing.
    return wholeAmount(std::ceil(option * option * (1 + surcharge) * baseCost(jewel->type)));
}

} // namespace modules::equip::EquipFormulaLogic
