// The bar that fills while the hero gathers something. When it is full, he brings it in.
#pragma once

#include <cstdint>

namespace modules::scene {

struct PickHandler {
    PickHandler() = delete;
    static void gather(int32_t id);
    // The answer, which is too late when he has set out meanwhile.
    static void startPick(int32_t milliseconds, int32_t id);
    static void breakPick(); // he does something else
    static void dropBar();   // the server has ended it; he may have asked for another one since
};

} // namespace modules::scene
