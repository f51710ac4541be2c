// What the last growth wash changed: strength, intelligence, stamina and spirit, in this order.
#pragma once

#include "stores/Store.h"

#include <array>
#include <cstdint>

namespace modules::pet {

struct PetWashData {
    std::array<int32_t, 4> propChangeArr{}; // the new record's values minus the old one's
    // The changes as the server reports them, and the pet that they belong to.
    std::array<int32_t, 4> washPropArr{};
    int32_t washedPetId = 0;
};

inline PetWashData& petWashData() {
    return stores::theStore<PetWashData>();
}

} // namespace modules::pet
