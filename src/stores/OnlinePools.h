// The awards for time online: the week's gift money, and the day's draws.
#pragma once

#include "net/messages/AwardMessages.h"
#include "stores/CustomPools.h"

#include <map>

namespace stores {

class OnlinePools {
public:
    // The tiers of the gift money: from which day of the server each holds, and what an hour earns in it.
    std::vector<uint32_t> weekVec, moneyVec;
    int64_t openDate = 0;      // when the server opened, in milliseconds since 1970; 0 while unknown
    bool ifWeekAward = false;  // last week's money can still be claimed
    uint32_t preWeekMoney = 0; // how much that is
    // These four are as of recordTime, in server seconds.
    uint32_t curWeekMoney = 0, weekMinutes = 0, dayMinutes = 0;
    uint32_t leftMinutes = 0; // not yet turned into money
    uint32_t recordTime = 0;
    // Takes all of the above from the parameters of SYS_ONLINE_INFO. Returns false, and changes nothing,
    // unless there are exactly 17.
    bool setWeekInfo(const std::vector<int32_t>& params);

    std::vector<uint32_t> dayLevelVec; // the level of each of the day's draws
    std::vector<uint32_t> hourVec;     // the online minutes at which they become available
    std::map<uint32_t, std::vector<net::AwardItemVo>> randomAward; // what each level can give
    std::map<uint32_t, net::AwardItemVo> onlineAward;              // what the levels drawn today gave
    int32_t awardLen = 0;                                          // draws taken today
    void addRandomAward(const net::OnlineAwardVo& award);
    void addOnlineAwrad(const net::AwardItemVo& prize) { onlineAward[prize.level] = prize; }
};

} // namespace stores
