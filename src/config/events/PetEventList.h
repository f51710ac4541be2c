// Pets and mounts.
#pragma once

#include "framework/Event.h"
#include "platform/core/Object.h"

#include <vector>

namespace net {
struct PetAttVo;
struct PetHoroScopeReceVo;
} // namespace net

namespace config {

using framework::Event;

struct PetVo;

struct PetEventList {
    static constexpr Event<net::PetHoroScopeReceVo> MSG_HORO_SCOPE{"msg_horo_scope"};
    static constexpr Event<PetVo> MSG_PET_DETAIL{"msg_pet_detail"};
    // Holds Refs and not values, so PetVo can stay a forward declaration here. MSG_PET_DETAIL
    // carries a single pet instead.
    static constexpr Event<std::vector<platform::Ref<PetVo>>> MSG_PET_EDU{"msg_pet_edu"};
    // Bare numbers without labels: only the position tells one value from another, so sender and
    // listener must agree on the order.
    static constexpr Event<std::vector<int32_t>> GET_WASH_DATA{"get_wash_data"}; // the washed values
    // The washed values do not travel with it; they come with GET_WASH_DATA.
    static constexpr Event<> IF_SAVE_WASH_DATA{"if_save_wash_data"};
    static constexpr Event<net::PetAttVo> MSG_PET_ATT{"msg_pet_att"};
    static constexpr Event<> MSG_CURPET_CHANGE{"msg_curpet_chnage"};
};

} // namespace config
