// The buff ids that mean something to the client, and the kinds of hindrance that a buff's row can list.
#pragma once

#include <cstdint>

namespace stores {

struct BuffActionType {
    static constexpr uint32_t BUFF_YX_1020211000 = 1'020'211'000; // transforms its carrier in the city war
    static constexpr uint32_t NO_TALK = 24'010;                   // muted on the world channel
    static constexpr uint32_t HIDE_MOUNT = 12'099;
    static constexpr uint32_t NO_ATTACKED = 14'004;    // invincible
    static constexpr uint32_t IMMORTAL_MOUNT = 55'555; // shows the effect of the same id
};

// For BuffRoles::hasBuffEffect(): what the carrier cannot do.
struct DebuffTypes {
    enum Kind : int32_t { MOVE = 1, JUMP = 2, SKILL = 3, ATTACK = 4 };
};

} // namespace stores
