// The treasure hunt, in which a die moves the hero's piece over a board.
#pragma once

#include "config/FeatureRecords.h"
#include "platform/data/Ids.h"
#include "stores/CustomPools.h"

namespace stores {

class PuzzleData {
public:
    static constexpr int32_t START_POS = 3;

    bool ifOpen = false;
    int32_t curPos = START_POS, prePos = 0; // the piece's square, and the one before
    uint32_t canDoTime = 0;                 // the server second at which the next throw is granted

    int32_t leftTimes() const { return leftTimes_; } // throws left today
    void setLeftTimes(int32_t throws);               // also sets the badge
    static int32_t curTaskId();                      // the task that a square gave; 0 for none

    platform::Ids posVec; // the squares of the current walk; the board takes them off the front
    int32_t diceNum() const { return posVec.size(); }

    using Log = std::vector<platform::Ref<config::PuzzleLogVo>>;
    const Log& logVec() const { return log_; } // newest first
    // Sets the entry's id to its number in order of arrival, from 0.
    void addLog(platform::Ref<config::PuzzleLogVo> entry);
    void removeAllLog() { log_.clear(); }

private:
    int32_t leftTimes_ = 0;
    Log log_;
};

} // namespace stores
