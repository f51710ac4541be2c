// Helpers for items and money: the kind of an item, the text for its values, and how much the hero owns.
#pragma once

#include "config/ItemRecords.h"

#include <optional>

namespace stores {

using config::ItemVo;
using platform::Ref;

struct MoneyUtils {
    // Formats an amount; above a million it is given in tens of thousands: 1234万.
    static std::string coinsChange(int64_t coins);
};

struct ItemSortType {
    // The groups in which the bag shows items, each but the last on a tab: things to use, equipment,
    // materials, gems and treasures. The types of gems also begin with their group's number.
    static constexpr int32_t DJ_ITEMSORT = 1, EQUIP_ITEMSORT = 2, CL_ITEMSORT = 3, BS_ITEMSORT = 4,
                             BW_ITEMSORT = 5;
    static constexpr int32_t groupOf(int32_t sort) { return sort / 100'000; } // from a row's `sort`

    // The first two digits of an item's type.
    static constexpr int32_t ATTACK_STONE = 40, ATTACK_UN_STONE = 41;
    static constexpr int32_t LZ_ITEMSORT = 67; // the pets' pearls

    static constexpr int32_t HP_ITEMSORT = 300001, MP_ITEMSORT = 310001; // the types of the two packs
    static constexpr int32_t USER_SORT_NUM_USE = 999; // a row's `useSort`: several may be used at once
};

struct ItemSortUtil {
    static constexpr int32_t EQUIP_COLOR_BULE = 3, EQUIP_COLOR_PURPLE = 4, EQUIP_COLOR_ORANGE = 5;

    static bool isEquip(int32_t type) { return type / 100'000 == 1 || type / 100'000 == 2; }
    static uint32_t getEquipType(int32_t type) { return static_cast<uint32_t>(type / 10'000); }
    static int32_t getEquipPos(int32_t type) { return type / 10'000 - 10; } // the equipment slot
    static bool isItemJewelry(int32_t type);
    static bool isItemJewelryById(int32_t id); // looks among the hero's own items
    static bool isStone(int32_t type) { return type / 100'000 == ItemSortType::BS_ITEMSORT; }
    static bool isAttackStone(int32_t type) { return type / 10'000 == ItemSortType::ATTACK_STONE; }
    static bool isUnAttackStone(int32_t type) { return type / 10'000 == ItemSortType::ATTACK_UN_STONE; }
    static bool isItemPearl(int32_t type) { return type / 10'000 == ItemSortType::LZ_ITEMSORT; }
    static bool isPetStone(int32_t type) { return isItemPearl(type); }
    static bool isPack(int32_t type) {
        return type == ItemSortType::HP_ITEMSORT || type == ItemSortType::MP_ITEMSORT;
    }
    static bool isShowNumItem(int32_t type) { return type / 1'000 == 600 || type / 10'000 == 53; }
};

struct EquipUtil {
    // The name of an attribute; "" for an unknown type.
    static std::string_view getEquipAttString(int32_t type) { return config::attributeName(type); }
    // Splits a table entry into the attribute type and its value.
    static std::pair<uint32_t, uint32_t> getEquipTypeValue(uint32_t packed) {
        return {packed / 1'000'000, packed % 1'000'000};
    }
    // Some attributes are percentages: 12.34%.
    static std::string getEquipValueString(int32_t type, int32_t value);
    // The description of an effect; "" for an unknown id.
    static std::string getEquipEffectString(int32_t effectId);
};

struct ItemUtil {
    // How much the hero has of a money type, or how many items of a type are in his bag.
    static int64_t heldAmount(int32_t type);
    // The same as a text: "1200铜币", "3 个 还魂丹".
    static std::string getNumByType(int32_t type);
    // Money and experience as items, for lists of prizes.
    static Ref<ItemVo> moneyToItem(int32_t amount, int32_t moneyType);
    static Ref<ItemVo> expToItem(int32_t amount);
    static bool isTimeOut(const ItemVo& item);

    // The small number in an icon's corner: the level of equipment and pearls, or the grade of a gem.
    static std::optional<int32_t> rightTopNum(const ItemVo& item);
};

} // namespace stores
