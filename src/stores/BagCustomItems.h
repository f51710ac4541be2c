// The hero's items: those in his bag, and those that he wears.
#pragma once

#include "config/ItemRecords.h"
#include "config/Items.h"
#include "stores/CustomPools.h"
#include "stores/Store.h"

#include <set>

namespace stores {

using config::ItemVo;
using platform::Ref;

// The values of an item's `position`.
struct RoleEquipType {
    enum : int32_t {
        ARMOR_POS = 2,
        HELMET_POS = 3,
        WEAPON_POS = 4,
        NECKLACE_POS = 5,
        JADE_POS = 6,
        GAUNTLETS_POS = 7,
        TROUSERS_POS = 8,
        SHOSE_POS = 9,
        RING_LEFT_POS = 11,
        RING_RIGHT_POS = 12,
        STAMP_LEFT_POS = 13,
        STAMP_RIGHT_POS = 14,
        BAG_POS = 47,
    };
    static constexpr bool isWorn(int32_t position) {
        return (position >= ARMOR_POS && position <= SHOSE_POS) ||
               (position >= RING_LEFT_POS && position <= STAMP_RIGHT_POS);
    }
};

// What the bag and the worn equipment share. A key is an item id in the bag, and a position in the equipment.
class HeroItems : public config::Items, public Store {
public:
    void addItem(Ref<ItemVo> item) { add(std::move(item)); }
    void removeItem(const ItemVo& item) { remove(keyOf(item)); }
    std::vector<ItemVo*> items() const; // in order of arrival

    // An item arrives as a summary, and its details only on request. This stores the completed record of an
    // item that is held, and marks it.
    void addDetailsItemVo(int32_t key, Ref<ItemVo> item);
    bool isHasItemDetailData(int32_t key) const { return detailed_.contains(key); }

    void add(Ref<config::BaseItemVo> item) override;
    void remove(int32_t key) override;
    void removeAll() override;
    void dispose() override { removeAll(); }

private:
    std::set<int32_t> detailed_;
};

class BagCustomItems : public HeroItems {
public:
    ItemVo* getItemVoById(int32_t id) const { return getItem<ItemVo>(id); }
    // Looks in the bag, then among the worn items.
    ItemVo* getAllItemVoById(int32_t id) const;
    bool hasInBag(int32_t id) const { return getItem(id) != nullptr; }

    int32_t getItemCount() const { return length(); } // slots in use
    int32_t getMaxItemCount() const;                  // slots at the hero's VIP level
    // The capacity can shrink below the count. False when the VIP table does not tell the capacity.
    bool isFull() const;

    int32_t getNumByType(int32_t type) const;  // the sum over all stacks
    ItemVo* getItemByType(int32_t type) const; // the first stack, or null
    int32_t getIdByType(int32_t type) const;   // its id, or 0
    std::vector<int32_t> getItemIdsByType(int32_t type) const;
};

// The worn items, by position.
class RoleCustomItems : public HeroItems {
public:
    ItemVo* getItemVoByPos(int32_t position) const { return getItem<ItemVo>(position); }
    ItemVo* getItemVoById(int32_t id) const;
    bool isEquipInRole(int32_t id) const { return getItemVoById(id) != nullptr; }
    uint32_t getMaxScore() const;
    uint32_t getTotalScore() const;

protected:
    int32_t keyOf(const config::BaseItemVo& vo) const override;
};

} // namespace stores
