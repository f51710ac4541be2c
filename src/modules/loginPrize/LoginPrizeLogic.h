// The extra prize of a role's first week, and the requests for the daily login prize.
#pragma once

#include "net/Requests.h"
#include "net/messages/SmallActionType.h"
#include "platform/core/Clock.h"
#include "stores/LoginPrizeData.h"

namespace modules::loginPrize {

struct ExtraPrize {
    int32_t itemType;
    platform::LocalDate date; // on which it can be claimed
};

// For a role created at that moment, on the given day of its life; none after the seventh.
inline std::optional<ExtraPrize> extraPrize(int64_t created, uint32_t day) {
    constexpr uint32_t firstPrizeDay = 2, secondPrizeDay = 7;
    if (day > secondPrizeDay) return {};
    const bool first = day <= firstPrizeDay;
    platform::LocalDate date = platform::localDate(created);
    date.day += int(first ? firstPrizeDay : secondPrizeDay) - 1;
    return ExtraPrize{first ? stores::LoginPrizeData::OTHERPRIZE1 : stores::LoginPrizeData::OTHERPRIZE2,
                      platform::localDate(platform::epochOf(date))};
}

namespace LoginPrizeNetLogic {

inline void queryLoginData() {
    net::smallAction(net::PlayerSmallActionType::LOGIN_PRIZE_ITEM_QUERY_ACTION, {0, 0, 0, 0, 0});
}

inline void queryLoginGetPrize() {
    constexpr int32_t flipScript = 7001;
    net::runScript(flipScript);
}

inline void queryLoginSpeicalGetPrize() {
    constexpr int32_t extraPrizeScript = 7002;
    net::runScript(extraPrizeScript);
}

} // namespace LoginPrizeNetLogic

} // namespace modules::loginPrize
