// Shows what a hit did: the flash and the number, or the death.
#pragma once

#include <cstdint>

namespace modules::scene {

struct ShowHart {
    ShowHart() = delete;
    // The kind is one of net::PlayerCombatReceiveVo. The attacker is 0 where somebody gains health or mana.
    static void show(int32_t attackerId, int32_t kind, int32_t targetId, int32_t amount, bool dead = false);
};

} // namespace modules::scene
