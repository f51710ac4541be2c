// The name of an event, and what it carries. To raise it with other values, or to handle it with other
// parameters, does not compile. Values may be left out at the end; they arrive as 0, "", false or null.
//
//     static constexpr Event<int32_t, int32_t> OPEN_HALL_TO_INDEX{"open_hall_to_index"}; // tab; page of the
//     top-up tab static constexpr Event<net::KickPlayerReceVo> KICK_PLAYER_EVENT{"kick_player_event"};
#pragma once

#include <cstdint>
#include <string_view>

namespace framework {

// A class derived from Object travels as a reference to one, and need only be declared here.
template <class... Values>
struct Event {
    std::string_view name;

    constexpr operator std::string_view() const { return name; }
};

} // namespace framework
