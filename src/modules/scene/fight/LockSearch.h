// The one role that the hero goes after, and what he does when he is near it: strike, talk, gather, or stay
// by its side. A lock strikes once; the next blow needs a new lock, or that the role has got away meanwhile.
#pragma once

#include "engine/Vector2.h"

namespace modules::scene {

struct LockSearch {
    LockSearch() = delete;

    static constexpr uint32_t MINATTACKDIST = 2, MINFOLLOWDIST = 2; // cells

    inline static int32_t lockID = 0; // 0: nobody

    // The action is one of config::PlayerOperateConfig; with a skill, it is cast in place of a blow. When the
    // same lock stands already, a hero who was stopped on the way goes on, and nothing else happens.
    static void lock(int32_t id, uint32_t action, int32_t skill = 0);
    // Goes on towards the role, or acts when it is near enough.
    static void search();
    // A role is on its way to a cell.
    static void updateLock(int32_t id, engine::Cell cell);
    static void clearLock();
};

} // namespace modules::scene
