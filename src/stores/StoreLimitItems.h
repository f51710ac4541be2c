// The mall's limited offers, and the points that the hero has there.
#pragma once

#include "config/Items.h"
#include "stores/Store.h"

namespace stores {

class StoreLimitItems : public config::Items, public Store {
public:
    static StoreLimitItems& getInstance() { return theStore<StoreLimitItems>(); }

    uint32_t moneyScore = 0;

    void dispose() override {
        removeAll();
        moneyScore = 0;
    }
};

} // namespace stores
