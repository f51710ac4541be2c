// Pet cards.
#pragma once

#include "framework/Event.h"

namespace net {
struct PetCardListReceVo;
struct PetCardOperateReceVo;
} // namespace net

namespace config {

using framework::Event;

struct PetCardEvents {
    // The list and the result of an operation have different payload types, so one handler cannot
    // serve both events as it stands.
    static constexpr Event<net::PetCardListReceVo> MSG_PET_CARD_LIST{"msg_pet_card_list"};
    static constexpr Event<net::PetCardOperateReceVo> MSG_PET_CARD_OPERATE{"msg_pet_card_operate"};
};

} // namespace config
