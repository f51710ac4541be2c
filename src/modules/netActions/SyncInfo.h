// The hero's temporary data: small counters and timers that the server keeps for him and sends kind by kind.
//
//     SyncInfo::handlers[SyncInfoType::GUIDE].on(&application, setSteps);
#pragma once

#include "modules/netActions/CodeHandlers.h"
#include "net/messages/SmallActionMessages.h"

namespace framework {
class Application;
}

namespace modules::netActions {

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
    SyncInfo() = delete;

    // By kind. Parameter 0 is the player and parameter 1 the kind; the kind's values follow.
    inline static CodeHandlers<const net::PlayerSmallActionReceiveVo&> handlers;
};

// Feeds the handlers.
void addSyncInfo(framework::Application& application);

} // namespace modules::netActions
