// The siege of the city.
#pragma once

#include "stores/Store.h"

#include <cstdint>
#include <string>

namespace stores {

class CityWarCustomData : public Store {
public:
    // Phases of the siege; 0: nothing is known yet.
    enum Phase : int32_t { CLOSE = 1, READY, CITY_OUT_WAR, CITY_IN_WAR_READY, CITY_IN_WAR, CITY_WAR_END };

    static CityWarCustomData& getInstance() { return theStore<CityWarCustomData>(); }

    int32_t warState = 0;                // the phase
    int64_t endTime = 0;                 // milliseconds for which the defenders have held out
    int32_t cityWarValue = 0;            // the hero's honour, a kind of money
    int32_t preSeizeUnityId = 0;         // the guild that has held the city since the last siege; 0: none
    std::string preSeizeUnityPersonName; // its leader

    void dispose() override {
        warState = cityWarValue = preSeizeUnityId = 0;
        endTime = 0;
        preSeizeUnityPersonName.clear();
    }
};

} // namespace stores
