// The forge's calculator: costs, levels, attributes and materials, as its pages show them before a request is
// sent. The server decides every outcome.
//
// An item id names an item in the bag or on the hero. Where an item or a table row is missing, numbers are 0
// and lists are empty, unless a function says otherwise.
#pragma once

#include <cstdint>
#include <optional>
#include <string_view>
#include <vector>

namespace config {
struct ItemVo;
}

namespace modules::equip::EquipFormulaLogic {

// Strengthening. Each level costs a fixed factor more than the one before.

int64_t getQHMoney(int32_t itemId); // coins for the next level
int64_t getQHOnceMoney(int32_t itemId, int32_t targetLevel);
// The highest level that the hero's coins pay, up to his own level.
int32_t getQHOnceLevel(int32_t itemId);
// Whether they pay every level up to his own.
bool isQHOnceCoins(int32_t itemId);

// The first or second attribute of an item type at a strengthening level.
int32_t getBaseAtt(int32_t level, int32_t itemType, int32_t attribute = 1);
// The same for an item at its next level, by the item's own colour.
int32_t getQHAddAtt(int32_t itemId, int32_t attribute = 1);

// Materials.

struct Material {
    int32_t type, count;
    bool operator==(const Material&) const = default;
};
using Materials = std::vector<Material>;
// Ingots for what the bag lacks. None if a missing material is not sold in the mall: nothing may be sent
// then.
using Cash = std::optional<int64_t>;

Cash cashForMissing(const Materials& materials);
// Whether the bag holds them all. Types that the item table lacks do not count.
bool isInBag(const Materials& materials);

// Upgrading (JH) and raising the required level (SJ) turn an item into one of another type.

// What is added to an item type to give the key of its recipe.
inline constexpr int32_t upgradeRecipes = 1'000'000, uplevelRecipes = 2'000'000;

Materials getJHResource(int32_t itemId);
Materials getSJResource(int32_t itemId);
Cash getJHCash(int32_t itemId);
Cash getSJCash(int32_t itemId);
int32_t getJHNewType(int32_t itemType);
int32_t getSJNewType(int32_t itemType);
// The level that the coins spent on the old item pay on the new one.
int32_t getJHNewLevel(int32_t itemId, int32_t newType);

// Making (DC) and washing (CZ).

Materials getDCResource(int32_t recipe);
Cash getDCNeedCash(int32_t recipe); // none without the recipe
inline constexpr Material washMaterial{610015, 1};
Cash getCZCash();

// Gems.

int32_t getComboStoneNewType(int32_t gemType);
int32_t getComboStoneNum(int32_t gemId); // gems needed for one of the next grade
Cash getComboStoneNeedCash(int32_t gemId);
// Whether the item holds a gem of the same kind, in any grade. True for a missing item.
bool isHasSameStone(int32_t itemId, int32_t gemType);
bool isHasStone(int32_t itemId);

// Inheriting (JC) moves the strengthening of one item to another.

Material getJCNeedResource();
Cash getJCNeedCash();
int32_t getJCNewLevel(int32_t sourceId, int32_t targetId);
// Why the target cannot inherit; empty if it can, or if either item is missing.
std::string_view isOkExtends(int32_t sourceId, int32_t targetId);
bool isCanExtends(int32_t sourceId, int32_t targetId);
// Whether the target's colour is below the source's. True if either item is missing.
bool isSubColor(int32_t sourceId, int32_t targetId);

// Jewelry. A strengthening attempt can be given a better chance, in options 0 to 12.

double getJewelryNextPropValue(const config::ItemVo& jewel);
int32_t getJewelryStrongExtrRate(int32_t option); // per cent
int64_t getJewelryStrongExtrCoin(const config::ItemVo* jewel, int32_t option);

} // namespace modules::equip::EquipFormulaLogic
