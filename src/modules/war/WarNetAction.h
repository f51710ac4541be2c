// The requests of the league's battlefield.
#pragma once

#include "modules/activity/ActivityNetAction.h"
#include "net/Requests.h"
#include "net/messages/ContestMessages.h"
#include "stores/ActivityMask.h"

namespace modules::war::WarNetAction {

// `kind` is one of WarRankReceiveVo's RANKTYPE constants.
inline void requestWarRank(uint32_t kind) {
    constexpr uint32_t requestRank = 1, rows = 10;
    net::WarRankSendVo request;
    request.action = requestRank;
    request.param1 = kind;
    request.param2 = rows;
    net::send(request);
}

inline void levWarScene() {
    activity::ActivityNetAction::leaveActivity(stores::ActivityConstType::ACTIVITY_WAR);
}

} // namespace modules::war::WarNetAction
