/*
 * Turns the cool-down's end and status into a count for the forge's badge, and leaves the badge
 * alone when no count can be given.
 */
#include "modules/equip/EquipData.h"

#include "config/ServerClock.h"
#include "stores/MsgInfoItems.h"

namespace modules::equip {

std::optional<int32_t> EquipLogic::strengthensLeft(const EquipData& data, int64_t nowSeconds) {
    constexpr int32_t secondsPerUse = 180, ceiling = 1080;
    // Widened to signed 64 bits, so that an end in the past gives a negative number instead of
    // wrapping round.
    const int64_t remaining = int64_t(data.strengthenCoolDownTime) - nowSeconds;
    if (data.strengthenCoolDownTime == 0 || remaining <= 0) return ceiling / secondsPerUse;
    if (data.strengthenCoolDownStatus == 1) return 0;
    if (remaining >= ceiling) return std::nullopt;
    // With 500 seconds remaining, 580 / 180 gives 3 uses.
    return int32_t((ceiling - remaining) / secondsPerUse);
}

void EquipLogic::setEquipCanTime() {
    using stores::MsgInfoItems;
    const int64_t now = config::serverSeconds();
    if (now == 0) return; // the first heartbeat brings the clock, and calls this again
    if (const auto count = strengthensLeft(equipData(), now))
        MsgInfoItems::getInstance().setMsgNum(MsgInfoItems::INFO_EQUIP, *count);
}

} // namespace modules::equip
