#include "platform/core/Random.h"

#include <random>

namespace platform {

static std::mt19937_64& engine() {
    static std::mt19937_64 instance(std::random_device{}());
    return instance;
}

double randomUnit() {
    // Not the library's distribution: its numbers differ from one library to the next.
    return static_cast<double>(engine()() >> 11) * 0x1p-53;
}

int randomBelow(int count) {
    return count > 0 ? static_cast<int>(randomUnit() * count) : 0;
}

void seedRandom(uint64_t seed) {
    engine().seed(seed);
}

} // namespace platform
