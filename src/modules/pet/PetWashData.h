// What the last growth wash changed: strength, intelligence, stamina and spirit, in this order.
#pragma once

#include "stores/Store.h"

#include <array>
#include <cstdint>

namespace modules::pet {

struct PetWashData {
    std::array<int32_t, 4> propChangeArr{}; // the new record's values minus the old one's
};

inline PetWashData& petWashData() {
    return stores::theStore<PetWashData>();
}

} // namespace modules::pet
