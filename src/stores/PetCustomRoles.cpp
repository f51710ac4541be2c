/*
 * Both figures are found by walking the records in list order.
 */
#include "stores/PetCustomRoles.h"

#include "stores/Store.h"

namespace stores {

PetCustomRoles& CustomPools::petCustomRoles() {
    return theStore<PetCustomRoles>();
}

int32_t PetCustomRoles::getMaxScore() const {
    int32_t best = -1;
    for (const auto& pet : records()) best = std::max(best, pet->dwScore);
    return best;
}

int32_t PetCustomRoles::getHoroNumByType(int32_t type) const {
    // The first entry of the type decides; a type without an entry counts as 0.
    for (const auto& soul : horoItems.records())
        if (soul->type == type) return soul->amount;
    return 0;
}

} // namespace stores
