#include "stores/UnityCustonRoles.h"

#include "stores/CustomPools.h"

namespace stores {

UnityCustonRoles& CustomPools::unityCustomRoles() {
    return theStore<UnityCustonRoles>();
}

void UnityCustonRoles::dispose() {
    removeAll();
    carCurBlood = carMaxBlood = 0;
    clearLists();
}

} // namespace stores
