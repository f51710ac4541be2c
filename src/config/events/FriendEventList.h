// Requests to the social window about other players.
#pragma once

#include "framework/Event.h"

namespace config {

using framework::Event;

struct FriendEventList {
    static constexpr Event<> FRIEND_OPEN_FINDPLAYER{"friend_open_findPlayer"};
    static constexpr Event<> FRIEND_OPEN_INVITES{"friend_open_invites"};
    // Player id; kind of relation.
    static constexpr Event<int32_t, int32_t> FRIEND_ADD_ROLE{"friend_add_role"};
};

} // namespace config
