/*
 * Gives CustomPools access to the ascension and kalpa stores, both from theStore().
 */
#include "stores/FlyRoles.h"

#include "stores/Store.h"

namespace stores {

FlyRoles& CustomPools::flyRoles() {
    return theStore<FlyRoles>();
}

KaplaCustomPools& CustomPools::kaplaCustomPools() {
    return theStore<KaplaCustomPools>();
}

} // namespace stores
