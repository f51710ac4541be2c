// The requests for the awards for top-ups.
#pragma once

#include "net/Requests.h"
#include "stores/RechAwardPools.h"

namespace modules::rechAward::RechAwardNetLogic {

// `page` counts from 1. `action` names the list: one of the REQUEST constants of net::RechAwardSendVo.
inline void requestRechList(int32_t page, int32_t action) {
    net::send(net::RechAwardSendVo(action, page, stores::CustomPools::rechAwardPools().rowCount));
}

} // namespace modules::rechAward::RechAwardNetLogic
