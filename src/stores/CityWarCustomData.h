// The siege of the city: its phase and schedule, who holds the city, and the hero's honour, skills and tasks.
#pragma once

#include "net/messages/SmallActionMessages.h"
#include "stores/Store.h"

#include <array>
#include <map>

namespace stores {

struct CityWarCustomData {
    enum Phase : int32_t { CLOSE = 1, READY, CITY_OUT_WAR, CITY_IN_WAR_READY, CITY_IN_WAR, CITY_WAR_END };
    // The phases of the palace dungeon, which only the guild that holds the city may enter.
    enum FbPhase : int32_t { CITY_FB_END = 1, CITY_FB_ING, CITY_FB_UNOPEN };
    static constexpr std::array<int32_t, 4> TASKS = {57001, 58001, 59001, 56001};

    static CityWarCustomData& getInstance() { return theStore<CityWarCustomData>(); }

    int32_t warState = 0, fbState = 0; // 0 until the server has told them
    int32_t startWeekly = 0;           // 2: every day; 10 to 16: Sunday to Saturday
    int32_t startTime = 0;             // the time of day as HHMMSS
    int64_t endTime = 0;               // milliseconds for which the defenders have held out
    int64_t endDate = 0;               // when the phase ends, in milliseconds of the server's clock
    int32_t yxId = 0;                  // the seal of the inner city

    // The guild that has held the city since the last siege, and its leader. An id of 0 means none.
    int32_t preSeizeUnityId = 0;
    std::string preSeizeUnityName, preSeizeUnityPersonName;
    // The defenders of the current siege.
    int32_t seizeUnityId = 0;
    std::string seizeUnityName, seizeUnityPersonName;

    int32_t cityWarValue = 0; // the hero's honour, a currency
    // By skill id. The second parameter is the free uses left, the third the paid uses so far.
    std::map<int32_t, platform::Ref<net::PlayerSmallActionReceiveVo>> skillCounts;
    std::array<int32_t, TASKS.size()> taskFlag{}; // not 0 when that one of TASKS is done today

    // The flag of a siege task; 0 for any other task.
    int32_t getStateById(int32_t taskId) const {
        for (size_t i = 0; i < TASKS.size(); ++i)
            if (TASKS[i] == taskId) return taskFlag[i];
        return 0;
    }
};

} // namespace stores
