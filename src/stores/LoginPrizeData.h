// The daily login prize: a draw among nine cards that lie face down.
#pragma once

#include "config/ItemRecords.h"
#include "stores/CustomPools.h"
#include "stores/Store.h"

namespace stores {

// The number of today, by the server's clock, when the day of `date` (milliseconds since 1970) is day 1. It
// is 0 while either date is unknown.
uint32_t getDayTillNow(int64_t date);

class LoginPrizeData : public Store {
public:
    // The item types that a new role is promised for logging in on its second and on its seventh day.
    static constexpr int32_t OTHERPRIZE1 = 500120, OTHERPRIZE2 = 500121;

    int32_t loginContinueDays = 1;           // consecutive days with a login
    int32_t prizeCount = 0, prizedCount = 0; // draws allowed and taken on that day
    int32_t day = 0;                         // of the month; 0 before they are known
    bool isWanted = false;                   // the player waits for them

    // Nine random picks from that day's prizes; none when the table has no prizes for it.
    static std::vector<platform::Ref<config::ItemVo>> getRandomItems(int32_t day);
    static uint32_t getCreateRoleDay(); // 1 on the day on which the role was created

    void dispose() override {
        loginContinueDays = prizeCount = prizedCount = day = 0;
        isWanted = false;
    }
};

} // namespace stores
