/*
 * Decides which items and recipes the forge's pages can offer. The list functions gather ids from
 * the role's and the bag's items by type alone, while the isCan functions judge a single item by
 * its level, recipe, sockets or the choices held in EquipData. DcFilterLogic sorts a slot's
 * recipes by build level and computes them afresh on each call.
 */
#include "modules/equip/EquipFilterLogic.h"

#include "config/StaticLookups.h"
#include "modules/equip/EquipData.h"
#include "modules/equip/EquipFormulaLogic.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "stores/Hero.h"
#include "stores/ItemHelpers.h"
#include "stores/Queries.h"

#include <algorithm>
#include <map>

namespace modules::equip {

using config::ItemVo;
using stores::CustomPools;
using stores::ItemSortUtil;

namespace {

// The role's items come before those in the bag, and each pool keeps its own order.
ItemIds idsOfTypes(bool (*wanted)(int32_t type)) {
    ItemIds ids;
    for (const auto& items : {CustomPools::roleCustomsItmes().items(), CustomPools::bagCustomItems().items()})
        for (const ItemVo* item : items)
            if (wanted(item->type)) ids.push_back(item->id);
    return ids;
}

bool isWeaponOrArmour(int32_t type) {
    return ItemSortUtil::isEquip(type) && std::ranges::count(EQUIP_TYPE, ItemSortUtil::getEquipPos(type)) > 0;
}

// Recipes of different kinds share one table, and the offset in recipes selects the kind. A
// product that needs a job level also requires the djinni feature to be open; one without a row in
// the item table does not.
bool meetsRecipe(const ItemVo& item, int32_t recipes) {
    const auto* const recipe = CustomPools::staticData().peifangtype.find(recipes + item.type);
    if (!recipe || item.level < recipe->craftlev) return false;
    const auto* const product = config::ItemConfig::getItemStaticData(recipe->getitem1);
    return !product || product->req_joblevel <= 0 || openSystem::OpenSystemLogic::isOpenDjinni();
}

// The keys of a slot's recipes by build level. A key is the type that the recipe makes.
std::map<int32_t, std::vector<int32_t>> recipesOf(int32_t position) {
    constexpr int32_t mensWeapons = 141, womensWeapons = 142;
    std::map<int32_t, std::vector<int32_t>> groups;
    const auto* const hero = stores::hero();
    if (!hero) return groups;
    const int32_t otherSex = hero->sex == 0 ? womensWeapons : mensWeapons;
    for (const auto& [key, recipe] : CustomPools::staticData().peifangtype)
        if (ItemSortUtil::getEquipPos(key) == position && key / 1000 != otherSex && recipe->dcLevel > 0 &&
            recipe->openLevel <= int32_t(hero->level))
            groups[recipe->dcLevel].push_back(key);
    return groups;
}

} // namespace

namespace EquipFilterLogic {

ItemIds getQHData() {
    return idsOfTypes(isWeaponOrArmour);
}

ItemIds getJewelryArr() {
    return idsOfTypes(ItemSortUtil::isItemJewelry);
}

ItemIds getSocketData() {
    return idsOfTypes(
        [](int32_t type) { return isWeaponOrArmour(type) || ItemSortUtil::isItemJewelry(type); });
}

ItemIds getStoneArr() {
    return idsOfTypes(ItemSortUtil::isStone);
}

ItemIds getAttackStone() {
    return idsOfTypes([](int32_t type) {
        return ItemSortUtil::isAttackStone(type) || ItemSortUtil::isUnAttackStone(type);
    });
}

bool isCanQH(const ItemVo& item) {
    // The item must be strictly below the hero: at level 40 he can strengthen one of level 39, but
    // not one of level 40.
    return stores::hero() && item.level < int32_t(stores::hero()->level);
}

bool isCanJH(const ItemVo& item) {
    return meetsRecipe(item, EquipFormulaLogic::upgradeRecipes);
}

bool isCanSJ(const ItemVo& item) {
    return meetsRecipe(item, EquipFormulaLogic::uplevelRecipes);
}

// Once both places are filled nothing more fits. With one filled, the item is tried in the other
// role, and with both empty any item will do.
bool isCanJC(const ItemVo& item) {
    const int32_t source = equipData().extend1Id, target = equipData().extend2Id;
    if (source && target) return false;
    if (source) return EquipFormulaLogic::isCanExtends(source, item.id);
    return !target || EquipFormulaLogic::isCanExtends(item.id, target);
}

bool isCanCZ(const ItemVo& item) {
    const auto* const row = item.itemStaticVo();
    return row && (row->itemAddition2 > 0 || row->itemAddition3 > 0);
}

bool isEquipCanXQ(const ItemVo& item) {
    return item.getNullStone() > 0;
}

// Judges the gem against the item last put into the window, which must still be owned, have an
// empty socket and hold no stone of the same type.
bool isCanXQ(const ItemVo& gem) {
    const ItemVo* const item = stores::ownItem(equipData().curEquipId);
    return item && isEquipCanXQ(*item) && !EquipFormulaLogic::isHasSameStone(item->id, gem.type);
}

bool isCanZQ(const ItemVo& item) {
    return item.isHasStone();
}

} // namespace EquipFilterLogic

std::vector<int32_t> DcFilterLogic::getDcConfigList(int32_t position) {
    std::vector<int32_t> levels;
    // The map is ordered by its key, so the levels come out ascending and without repeats.
    for (const auto& group : recipesOf(position)) levels.push_back(group.first);
    return levels;
}

std::vector<int32_t> DcFilterLogic::getDcListItems(int32_t position, int32_t level) {
    // A level without recipes gives an empty list; the entry that [] adds goes only into the
    // temporary map.
    return recipesOf(position)[level];
}

} // namespace modules::equip
