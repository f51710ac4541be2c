/*
 * Reads rankings by kind, giving an empty list or null for a kind not received, and joins
 * tournament players into pairs by `warId`.
 */
#include "stores/WarRoles.h"

#include "stores/Store.h"

namespace stores {

WarRoles& CustomPools::warRoles() {
    return theStore<WarRoles>();
}

WarfarePools& CustomPools::warfarePools() {
    return theStore<WarfarePools>();
}

std::vector<int32_t> WarRoles::getRankIds(int32_t kind) const {
    return has(kind) ? keysOf(get(kind)->rankVos, &net::WarRankVo::id) : std::vector<int32_t>();
}

net::WarRankVo* WarRoles::getRankVo(int32_t kind, int32_t id) const {
    return has(kind) ? findRecord(get(kind)->rankVos, &net::WarRankVo::id, id) : nullptr;
}

void WarfarePools::addGroup(int64_t position, Ref<net::WarfarePlayerVo> player) {
    // A pairing seen before is reused, so the second player joins the first.
    Ref<WarfareGroup> group = groups.lastSeen(player->warId);
    if (!group) group = platform::make<WarfareGroup>();
    group->id = player->warId;
    if (!groups.put(position, group)) return;
    // The same player arriving again replaces himself; anyone else becomes player2.
    const bool isFirst = !group->player1 || group->player1->userId == player->userId;
    (isFirst ? group->player1 : group->player2) = std::move(player);
}

} // namespace stores
