// Tells the views that follow buffs of every change.
#pragma once

#include "platform/core/Signal.h"

namespace config {
struct BuffVo;
}

namespace modules::buff {

struct BuffLinkManage {
    // A buff record of any role has been applied to the store.
    inline static platform::Signal<const config::BuffVo&> updateBuff;
    // Strengths have been added to a buff that was there already.
    inline static platform::Signal<> updatePowers;
};

} // namespace modules::buff
