// The tables in which features enter, when they register, what they do with the answers and notices that many
// of them share:
//
//     SmallActions::handlers[SIGN_IN_DAYS].on(&application, setDays);
//
// Listeners to one code run in the order in which their features register.
#pragma once

#include "platform/core/Signal.h"

#include <cstdint>
#include <map>

namespace net {

struct GameHintVo;
struct PlayerSmallActionReceiveVo;
struct UserAttVo;

// One signal for each code.
template <class... Args>
class CodeHandlers {
public:
    platform::Signal<Args...>& operator[](int32_t code) { return signals_[code]; }

    void tell(int32_t code, const Args&... args) const {
        if (const auto found = signals_.find(code); found != signals_.end()) found->second(args...);
    }

private:
    std::map<int32_t, platform::Signal<Args...>> signals_;
};

struct SmallActions {
    inline static CodeHandlers<const PlayerSmallActionReceiveVo&> handlers; // by PlayerSmallActionType
    // The answer to net::runScript, by script number: the result (1 is a failure), and the whole answer.
    // Its parameter 0 is the script's number; what the script answers begins with parameter 1.
    inline static CodeHandlers<int32_t, const PlayerSmallActionReceiveVo&> scripts;
};

// The kinds of the hero's temporary data: small counters and timers that the server keeps for him.
struct SyncInfoType {
    static constexpr int32_t GUIDE = 9999;
    static constexpr int32_t SYNC_RODEO_INFO = 10001;
    static constexpr int32_t GET_SIGN_IN_INFO = 10008;
    static constexpr int32_t SYNC_STORYFB_LEVY = 11010; // meditation
    static constexpr int32_t SYNC_STORYFB_SWEEP = 11011;
    static constexpr int32_t SYNC_UNITY_CAR = 11039;
    static constexpr int32_t CITY_WAR_TASK = 12001;
    static constexpr int32_t MENTOR_REPORT = 12002;
    static constexpr int32_t MENTOR_GIVEEXP = 12003;
    static constexpr int32_t SYNC_KAPLA_SKILL_FREE = 12581;
};
struct SyncInfo {
    // By kind. Parameter 0 is the player and parameter 1 the kind; the kind's values follow.
    inline static CodeHandlers<const PlayerSmallActionReceiveVo&> handlers;
};

// The server's numbered hints to the player: refusals, notices, the start of an activity.
struct GameHints {
    inline static CodeHandlers<const GameHintVo&> handlers; // by GameHintType
};

// Changes of a role's numbers, for features that show or keep them. The value is stored before.
struct Attributes {
    inline static CodeHandlers<const UserAttVo&> handlers; // by UserAttType
};

struct HeartBeat {
    inline static platform::Signal<> everyMinute; // about once a minute
};

} // namespace net
