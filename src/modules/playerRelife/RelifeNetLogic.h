// The requests of a dead hero.
#pragma once

#include "modules/playerRelife/RelifeMath.h"
#include "net/Requests.h"
#include "net/messages/SmallActionType.h"

namespace modules::playerRelife::RelifeNetLogic {

inline void relife(Payment payment) {
    net::smallAction(net::PlayerSmallActionType::REQUEST_RELIFE, {payment});
}

// Asks in which ways the hero could get stronger.
inline void requestDeadStrong() {
    net::smallAction(net::PlayerSmallActionType::MSG_DEAD_STRONG);
}

} // namespace modules::playerRelife::RelifeNetLogic
