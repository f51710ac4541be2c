/*
 * Lists the fields by name, each derived record after those of its base.
 */
#include "config/BaseVo.h"

namespace config {

void BaseVo::fields(Fields& f) {
    FIELDS(f, id, type, name);
    // Goes through the virtual pair, so a record that overrides them keeps its own rule.
    f.accessor<int32_t>(
        "skin", [this] { return skin(); }, [this](int32_t skin) { setSkin(skin); });
}

void BaseItemVo::fields(Fields& f) {
    BaseVo::fields(f);
    FIELDS(f, ownerid, isBind, amount, quality, color);
}

void RoleVo::fields(Fields& f) {
    BaseVo::fields(f);
    FIELDS(f, ownerid, dir, tileX, tileY, hp, maxHp, mp, maxMp, sp, maxSp, level, face, job, exp, mapId,
           createEffectType, dress, avator);
}

} // namespace config
