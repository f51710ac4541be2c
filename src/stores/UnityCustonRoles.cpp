#include "stores/UnityCustonRoles.h"

#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"

#include <algorithm>

namespace stores {

UnityCustonRoles& CustomPools::unityCustomRoles() {
    return theStore<UnityCustonRoles>();
}

bool UnityCustonRoles::isMyUnityJoin(int32_t unityId) const {
    const PlayerVo* const hero = CustomPools::customRoles().hero();
    const bool own = hero && hero->unityId > 0 && hero->unityId == unityId;
    return own || std::ranges::count(myUnityJoinList, unityId) > 0;
}

void UnityCustonRoles::dispose() {
    removeAll();
    myUnityJoinList.clear();
    unityLandWarState = 0;
    carCurBlood = carMaxBlood = 0;
    clearLists();
}

} // namespace stores
