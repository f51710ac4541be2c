// The events by which figures and features ask for a change of a player's looks.
#pragma once

#include "config/events/PlayerActionEvents.h"
#include "net/MessageTable.h"

namespace modules::scene {

// A change to a player's mount.
struct MountAction {
    enum : int32_t { INIT = 1, HIDE = 2, RIDER = 3, DEAD = 4 };

    static void init(int32_t userid) { tell(INIT, userid); } // he came into view
    static void hide(int32_t userid, bool value) { tell(HIDE, userid, value); }
    static void rider(int32_t userid, int32_t look) { tell(RIDER, userid, look); }
    static void dead(int32_t userid) { tell(DEAD, userid); }

private:
    static void tell(int32_t action, int32_t userid, int32_t value = 0) {
        net::raise(config::PlayerActionEvents::PLAYER_MOUNT, action, userid, value);
    }
};

// A change to the guild's line over a player: his own, or everybody's after a change of guilds.
struct UnityAction {
    enum : int32_t { INIT = 1, CHANGE = 2 };

    static void tell(int32_t action, int32_t userid) {
        net::raise(config::PlayerActionEvents::PLAYER_UNITY, action, userid);
    }
};

} // namespace modules::scene
