/*
 * Keeps the log sorted by time and passes the throws left on to the message badge.
 */
#include "stores/PuzzleData.h"

#include "stores/MsgInfoItems.h"
#include "stores/TaskCommonData.h"

namespace stores {

PuzzleData& CustomPools::puzzleData() {
    return theStore<PuzzleData>();
}

void PuzzleData::setLeftTimes(int32_t throws) {
    leftTimes_ = throws;
    MsgInfoItems::getInstance().setMsgNum(MsgInfoItems::INFO_CHALLENGE_NTG, throws);
}

int32_t PuzzleData::curTaskId() {
    return TaskCommonData::getInstance().getPuzzleTaskId();
}

void PuzzleData::addLog(platform::Ref<config::PuzzleLogVo> entry) {
    entry->id = int32_t(log_.size());
    // Finds the first entry that is not newer. A 30 put into 50, 30, 10 lands before the old 30.
    const auto place =
        std::ranges::find_if(log_, [&](const auto& held) { return held->time <= entry->time; });
    log_.insert(place, std::move(entry));
}

} // namespace stores
