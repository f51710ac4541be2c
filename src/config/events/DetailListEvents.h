// Another player's details.
#pragma once

#include "framework/Event.h"

namespace config {

using framework::Event;

struct PetVo;
struct PlayerDetailVo;

// Both payloads are config types, not server structures from net, and are only declared above.
struct DetailListEvents {
    static constexpr Event<PlayerDetailVo> PLAYER_DETAILS_COMMAND{"player_details_command"};
    static constexpr Event<PetVo> ANIMAL_DETAILS_COMMAND{"animal_details_command"}; // another player's
};

} // namespace config
