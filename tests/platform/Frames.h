// Runs the program's frames until something has happened.
#pragma once

#include "platform/Runtime.h"
#include "platform/net/NetworkLoop.h"

#include <chrono>

// False when it will never happen: not even a busy machine takes two minutes.
template <class Condition>
bool framesUntil(Condition&& happened) {
    const auto end = std::chrono::steady_clock::now() + std::chrono::minutes(2);
    while (!happened()) {
        if (std::chrono::steady_clock::now() > end) return false;
        platform::waitForNetwork(1);
        platform::runtime().frame();
    }
    return true;
}

inline void frames(int count) {
    while (count-- > 0) platform::runtime().frame();
}
