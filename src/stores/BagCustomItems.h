// The hero's items: those in his bag, and those that he wears.
#pragma once

#include "config/ItemRecords.h"
#include "config/Items.h"
#include "stores/Store.h"

namespace stores {

using config::ItemVo;

class BagCustomItems : public config::Items, public Store {
public:
    ItemVo* getItemVoById(int32_t id) const { return getItem<ItemVo>(id); }
    // In the bag or else among what he wears; null when it is in neither.
    ItemVo* getAllItemVoById(int32_t id) const;
    int32_t getNumByType(int32_t type) const; // of all stacks together
    void dispose() override { removeAll(); }
};

// By their position on him.
class RoleCustomItems : public config::Items, public Store {
public:
    ItemVo* getItemVoByPos(int32_t position) const { return getItem<ItemVo>(position); }
    ItemVo* getItemVoById(int32_t id) const;
    void dispose() override { removeAll(); }

protected:
    int32_t keyOf(const config::BaseItemVo& vo) const override;
};

} // namespace stores
