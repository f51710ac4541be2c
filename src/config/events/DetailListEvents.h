// Another player's details.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct DetailListEvents {
    static constexpr std::string_view PLAYER_DETAILS_COMMAND = "player_details_command"; // PlayerDetailVo
    static constexpr std::string_view ANIMAL_DETAILS_COMMAND =
        "animal_details_command"; // PetVo of another player
};

} // namespace config
