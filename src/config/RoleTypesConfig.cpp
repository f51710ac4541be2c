/*
 * Sorts ids and skins into kinds by comparing them with fixed number ranges, tested from top to
 * bottom so that the first match wins. Where the range is not enough, the record in the role pool
 * decides, and a missing pool or record has an answer of its own.
 */
#include "config/RoleTypesConfig.h"

#include "config/Pools.h"
#include "config/RoleRecords.h"

namespace config {

RoleTypesConfig::Kind RoleTypesConfig::anislsy(int32_t id, int32_t job) {
    const auto within = [id](int32_t first, int32_t last) { return id >= first && id <= last; };

    // Ids that the wire sends as 2147483648 and more are negative here and count as no object.
    if (id <= 0) return NULL_;
    // Must come before the NPC test, whose range includes these four ids.
    if (within(396, 399)) return PORTRAIT;
    if (id <= 299'999) return NPC;
    if (within(400'001, 699'999)) {
        // A caller that knows the job passes it and needs no record in the pool; otherwise an id
        // without a record is no object.
        if (job == -1) {
            const RoleVo* role = Pools::roles ? Pools::roles->getObject<RoleVo>(id) : nullptr;
            if (!role) return NULL_;
            job = role->job;
        }
        return job == 0 ? MOUNST : job == 1 ? COLLECTIONITEM : PLAYER;
    }
    if (within(700'000, 799'999)) return PK_PLAYER_PET;
    if (within(800'000, 900'000)) return PICKITEM;
    if (within(900'001, 989'998)) return PK_PLAYER;
    if (within(1'000'000'000, 1'099'999'998)) return TRANSPORTER;
    if (id >= 2'000'000'000) return PET;
    return PLAYER;
}

int32_t RoleTypesConfig::getTypeById(int32_t id) {
    // A record of another class than PlayerVo also gives 0, which isTower then answers with false.
    const PlayerVo* player = Pools::roles ? Pools::roles->getObject<PlayerVo>(id) : nullptr;
    return player ? player->type : 0;
}

bool RoleTypesConfig::isTower(int32_t id) {
    const int32_t type = getTypeById(id);
    return type >= 9118 && type <= 9120;
}

RoleTypesConfig::Kind RoleTypesConfig::playerSkin(int32_t skin) {
    // Both bounds are exclusive: 230001 and 230002, the plain bodies, are PLAYER, 230003 to 239998
    // are DRESS, and 239999 is already MOUNST.
    if (skin <= 230'000 || skin >= 239'999) return MOUNST;
    return skin >= 230'003 ? DRESS : PLAYER;
}

} // namespace config
