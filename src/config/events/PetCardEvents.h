// Pet cards.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct PetCardEvents {
    static constexpr std::string_view MSG_PET_CARD_LIST = "msg_pet_card_list";       // PetCardListReceVo
    static constexpr std::string_view MSG_PET_CARD_OPERATE = "msg_pet_card_operate"; // PetCardOperateReceVo
};

} // namespace config
