// The name of an event, and what it carries:
//
//     static constexpr Event<int32_t, int32_t> OPEN_HALL_TO_INDEX{"open_hall_to_index"};
//     static constexpr Event<net::KickPlayerReceVo> KICK_PLAYER_EVENT{"kick_player_event"};
//
// To raise it with other values, or to handle it with other parameters, does not compile. Values may be left
// out at the end, and a handler may leave out parameters. A missing value arrives as 0, "", false or null; a
// handler that takes an object by reference fails without it.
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
