// What the last growth wash changed: life, mana, attack and defence, in this order.
#pragma once

#include "platform/core/Signal.h"
#include "stores/Store.h"

#include <array>
#include <optional>

namespace modules::pet {

struct PetWashData {
    // The attributes of the new record minus those of the old one.
    std::optional<std::array<int32_t, 4>> propChangeArr;
    // The changes as the server reports them, and the pet that they belong to.
    std::array<int32_t, 4> washPropArr{};
    int32_t washedPetId = 0;
    platform::Signal<> washed; // these have arrived; the new record may follow
};

inline PetWashData& petWashData() {
    return stores::theStore<PetWashData>();
}

} // namespace modules::pet
