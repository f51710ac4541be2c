// The siege of the city.
#pragma once

#include "stores/Store.h"

#include <cstdint>

namespace stores {

class CityWarCustomData : public Store {
public:
    static CityWarCustomData& getInstance() { return theStore<CityWarCustomData>(); }

    int32_t cityWarValue = 0; // the hero's honour, a kind of money

    void dispose() override { cityWarValue = 0; }
};

} // namespace stores
