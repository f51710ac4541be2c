/*
 * Unpacks the server's data on online time into the fields that the award pages read, converting
 * units on the way.
 */
#include "stores/OnlinePools.h"

#include "config/CommonData.h"
#include "stores/Store.h"

namespace stores {

OnlinePools& CustomPools::onlinePools() {
    return theStore<OnlinePools>();
}

bool OnlinePools::setWeekInfo(const std::vector<int32_t>& params) {
    // Positions in the parameters: five day thresholds from 0, five amounts from 5, then single
    // values from 10 to 16, which makes COUNT 17.
    enum {
        DAYS = 0,
        MONEY = 5,
        OPENED = 10,
        CLAIMED,
        LAST_WEEK,
        LEFT,
        WEEK_SECONDS,
        THIS_WEEK,
        TODAY,
        COUNT
    };
    if (params.size() != COUNT) return false;
    const std::vector<uint32_t> values(params.begin(), params.end());
    // The end pointer is exclusive, so this copies values 0 to 4.
    weekVec.assign(&values[DAYS], &values[MONEY]);
    moneyVec.assign(&values[MONEY], &values[OPENED]);
    // Widened first, because a present-day time in milliseconds overflows 32 bits.
    openDate = int64_t(values[OPENED]) * 1000;
    ifWeekAward = values[CLAIMED] == 0;
    preWeekMoney = values[LAST_WEEK];
    leftMinutes = values[LEFT];
    weekMinutes = values[WEEK_SECONDS] / 60;
    curWeekMoney = values[THIS_WEEK];
    dayMinutes = values[TODAY];
    recordTime = uint32_t(config::CommonData::systemDate / 1000);
    return true;
}

void OnlinePools::addRandomAward(const net::OnlineAwardVo& award) {
    const auto level = uint32_t(award.level);
    randomAward[level] = award.itemVec;
    // Entries with id 0 hold no item.
    std::erase_if(randomAward[level], [](const net::AwardItemVo& item) { return item.id == 0; });
    dayLevelVec.push_back(level);
    // Draws that share a minute give one entry here, but one each in dayLevelVec.
    if (std::ranges::count(hourVec, award.minute) == 0) hourVec.push_back(award.minute);
}

} // namespace stores
