// The records that everything with an id derives from: roles, items and what the features add to them.
#pragma once

#include "platform/data/Fields.h"

namespace config {

using platform::Fields;
using platform::Ref;
using platform::Value;

struct BaseVo : platform::Described {
    int32_t id = -1; // key in the stores
    int32_t type = -1;
    std::string name;

    // The appearance: a model or an image.
    virtual int32_t skin() const { return skin_; }
    virtual void setSkin(int32_t skin) { skin_ = skin; }

    void fields(Fields& f) override;
    Ref<BaseVo> clone() const { return copyOf(*this); }

private:
    int32_t skin_ = -1;
};

struct BaseItemVo : BaseVo {
    uint32_t ownerid = 0; // the owning role
    uint32_t isBind = 0;  // 1: bound to its owner
    int32_t amount = 0;
    int32_t quality = 0;
    uint32_t color = 0; // code of the colour of its name and frame

    void fields(Fields& f) override;
};

struct RoleVo : BaseVo {
    uint32_t ownerid = 0; // the owning role of a pet, a cart and the like
    int32_t dir = 2;      // facing, as on a keypad: 2 is down
    int32_t tileX = 0;
    int32_t tileY = 0;
    uint32_t hp = 0;
    uint32_t maxHp = 0;
    uint32_t mp = 0;
    uint32_t maxMp = 0;
    uint32_t sp = 0;
    uint32_t maxSp = 0;
    int32_t level = 0;
    int32_t face = 0; // portrait
    int32_t job = 0;
    int32_t exp = 0;
    int32_t mapId = 0;
    uint32_t createEffectType = 0;
    int32_t dress = 0; // outfit, from which the skin follows
    int32_t avator = 0;

    void fields(Fields& f) override;
};

} // namespace config
