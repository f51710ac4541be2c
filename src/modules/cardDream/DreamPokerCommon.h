// The shared state of the card dream: how a battle is replayed, and when its countdowns end.
#pragma once

#include "stores/Store.h"

#include <map>

namespace net {
struct PokerStepVo;
}

namespace modules::cardDream {

// A logout resets it.
class DreamPokerCommon {
public:
    static constexpr int32_t MAXHELPER = 5, MAXSPEED = 3;

    static DreamPokerCommon& getInstance() { return stores::theStore<DreamPokerCommon>(); }

    bool isSteping = false;   // the end of a step leads to the next one
    bool fightsAgain = false; // the last replay has closed, and the next fight has not begun

    // Times on the clock, set when a record arrives: its row is drawn again whenever another one arrives.
    std::map<int32_t, int64_t> escapesAt; // by the boss's discoverer
    std::map<int32_t, int64_t> expiresAt; // by award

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
