#include "modules/scene/fight/LockSearch.h"

namespace modules::scene {

void LockSearch::lock(int32_t id, uint32_t, int32_t) {
    lockID = id;
}

void LockSearch::search() {}

void LockSearch::updateLock(int32_t, engine::Cell) {}

void LockSearch::clearLock() {
    lockID = 0;
}

} // namespace modules::scene
