// Rooms for three players.
#pragma once

#include "framework/Event.h"

namespace net {
struct MultipPlayerRoomListReceiveVo;
}

namespace config {

using framework::Event;

struct MultipPlayerEvent {
    static constexpr Event<net::MultipPlayerRoomListReceiveVo> ROOM_LIST_RECEIVE{"roomListReceive"};
};

} // namespace config
