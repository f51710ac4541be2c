/*
 * Draws a whole number from 1 to n and compares it with k.
 */
#include "engine/GameMath.h"

#include "platform/core/Random.h"

namespace engine {

bool GameMath::random(uint32_t n, int32_t k) {
    // With n = 4 the cut-off product is 0 to 3, hence the 1 added.
    return static_cast<int64_t>(platform::randomUnit() * n) + 1 == k;
}

} // namespace engine
