// Which timed activities the server has announced as running, and when they end.
#pragma once

#include "stores/Store.h"

#include <cstdint>
#include <map>

namespace stores {

// The activity types that the client knows by name. The server uses further numbers.
struct ActivityConstType {
    static constexpr int32_t ACTIVITY_WAR = 1002;                                    // guild league
    static constexpr int32_t ACTIVITY_UNITY_LAND = 1300;                             // guild territory war
    static constexpr int32_t ACTIVITY_PRIVATE_CAR = 1400, ACTIVITY_UNITY_CAR = 1401; // escort carts
    static constexpr int32_t ACTIVITY_CITY_WAR = 1500, ACTIVITY_CITY_WAR_FB = 1501;  // siege, its dungeon
    static constexpr int32_t ACTIVITY_WARFARE = 1600;                                // martial tournament
    static constexpr int32_t ACTIVITY_KALPA = 2001;
};

class ActivityMask {
public:
    enum State : uint32_t { ACTIVITY_START = 1, ACTIVITY_ING = 2, ACTIVITY_END = 3 };

    static ActivityMask& getInstance() { return theStore<ActivityMask>(); }

    // `endTime` is in server seconds. An activity that ends is forgotten.
    void update(int32_t type, State state, uint32_t endTime = 0) {
        if (state == ACTIVITY_END)
            running_.erase(type);
        else
            running_[type] = endTime;
    }
    // After a reconnection: the announcement of an end may have been lost while the client was offline.
    void dropEnded(int64_t serverSeconds) {
        std::erase_if(running_,
                      [=](const auto& entry) { return entry.second && entry.second < serverSeconds; });
    }

    bool isActivitying(int32_t type) const { return running_.contains(type); }
    // In server seconds; 0 when it is not known.
    uint32_t getActivityEndTime(int32_t type) const { return isActivitying(type) ? running_.at(type) : 0; }

private:
    std::map<int32_t, uint32_t> running_; // end times by type
};

inline bool isActivitying(int32_t type) {
    return ActivityMask::getInstance().isActivitying(type);
}

} // namespace stores
