// Requests to the social window about other players.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct FriendEventList {
    static constexpr std::string_view FRIEND_OPEN_FINDPLAYER = "friend_open_findPlayer";
    static constexpr std::string_view FRIEND_OPEN_INVITES = "friend_open_invites";
    // Player id; kind of relation (default 1, a friend).
    static constexpr std::string_view FRIEND_ADD_ROLE = "friend_add_role";
};

} // namespace config
