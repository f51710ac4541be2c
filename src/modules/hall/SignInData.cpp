/*
 * Keeps the server's mask of signed days, and derives the count, today's state and the badge from
 * it.
 */
#include "modules/hall/SignInData.h"

#include "config/ServerClock.h"
#include "modules/hall/SignInLogic.h"
#include "platform/core/Clock.h"
#include "stores/MsgInfoItems.h"

#include <bit>

namespace modules::hall {

void SignInData::setSignInArr(uint32_t mask) {
    using stores::MsgInfoItems;
    // Drops bits beyond the month's end, which signNum would count. For 31 days the shift still
    // fits 32 unsigned bits.
    days_ = mask & ((1u << SignInLogic::getDays(config::serverDate().year, config::serverDate().month)) - 1);
    MsgInfoItems::getInstance().setMsgNum(MsgInfoItems::INFO_PRIZE_QD, ifSignToday() ? 0 : 1);
}

int32_t SignInData::signNum() const {
    return std::popcount(days_);
}

bool SignInData::ifSignToday() const {
    return isSigned(config::serverDate().day - 1);
}

} // namespace modules::hall
