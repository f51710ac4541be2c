/*
 * Files dungeon replies under the map id they carry and demon records under their own, and gives
 * CustomPools access to both stores. The current map's reply is looked up by the scene's real map
 * id.
 */
#include "stores/EctypeRoles.h"

#include "engine/GameScene.h"
#include "stores/MsgInfoItems.h"
#include "stores/Store.h"

namespace stores {

EctypeRoles& CustomPools::ectypeRoles() {
    return theStore<EctypeRoles>();
}

SimpleFbCustom& CustomPools::simpleFb() {
    return theStore<SimpleFbCustom>();
}

void EctypeRoles::add(Ref<net::PlayerSmallActionReceiveVo> reply) {
    // Read before the move below, which gives the reply away.
    const int32_t mapId = reply->params[MAP];
    KeyedList::add(mapId, std::move(reply));
}

net::PlayerSmallActionReceiveVo* EctypeRoles::getCurEctype() const {
    return config::Pools::scene ? get(config::Pools::scene->mapResRealId()) : nullptr;
}

void SimpleFbCustom::add(Ref<config::SimpleFbVo> dungeon) {
    constexpr int32_t firstDungeon = 1;
    constexpr int64_t resetsPerDay = 1;
    dungeons_.add(dungeon);
    // Only this dungeon drives the badge: `time` 0 shows 1, and `time` 1 or more shows 0.
    if (dungeon->id == firstDungeon)
        MsgInfoItems::getInstance().setMsgNum(
            MsgInfoItems::INFO_CHALLENGE_XML,
            int32_t(std::clamp<int64_t>(resetsPerDay - dungeon->time, 0, resetsPerDay)));
}

} // namespace stores
