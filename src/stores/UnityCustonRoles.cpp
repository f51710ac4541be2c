#include "stores/UnityCustonRoles.h"

#include "stores/CustomPools.h"

namespace stores {

UnityCustonRoles& CustomPools::unityCustomRoles() {
    return theStore<UnityCustonRoles>();
}

} // namespace stores
