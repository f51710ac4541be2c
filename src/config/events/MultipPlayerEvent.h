// Rooms for three players.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct MultipPlayerEvent {
    static constexpr std::string_view ROOM_LIST_RECEIVE = "roomListReceive"; // MultipPlayerRoomListReceiveVo
};

} // namespace config
