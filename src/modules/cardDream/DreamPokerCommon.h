// The shared state of the card dream: how a battle is replayed.
#pragma once

#include "stores/Store.h"

namespace net {
struct PokerStepVo;
}

namespace modules::cardDream {

// Each new battle resets it, as a logout does.
class DreamPokerCommon {
public:
    static constexpr int32_t MAXHELPER = 5, MAXSPEED = 3;

    static DreamPokerCommon& getInstance() { return stores::theStore<DreamPokerCommon>(); }

    bool isSteping = false; // the end of a step leads to the next one

    // The cursor over the steps in the card dream store. Where there is no step, these give null.
    static net::PokerStepVo* stepVo();
    static net::PokerStepVo* endStepVo();
    static void stepComplete();

    // The device keeps these two settings.
    static int32_t speed();
    static void changeSpeed(); // 1, 2, 3, 1, ...
    static bool simpleFight(); // a replay shows only its result
    static void setSimpleFight(bool simple);
};

} // namespace modules::cardDream
