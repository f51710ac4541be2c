#include "modules/hall/SignInData.h"

#include "config/CommonData.h"
#include "modules/hall/SignInLogic.h"
#include "platform/core/Clock.h"
#include "stores/MsgInfoItems.h"

#include <bit>

namespace modules::hall {

namespace {

platform::LocalDate today() {
    return platform::localDate(config::CommonData::systemDate);
}

} // namespace

void SignInData::setSignInArr(uint32_t mask) {
    using stores::MsgInfoItems;
    days_ = mask & ((1u << SignInLogic::getDays(today().year, today().month)) - 1);
    MsgInfoItems::getInstance().setMsgNum(MsgInfoItems::INFO_PRIZE_QD, ifSignToday() ? 0 : 1);
}

int32_t SignInData::signNum() const {
    return std::popcount(days_);
}

bool SignInData::ifSignToday() const {
    return isSigned(today().day - 1);
}

} // namespace modules::hall
