// The newcomer's gift.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct GiftBagEvents {
    // The type of an item; 0 after a change of the hero's level.
    static constexpr std::string_view REFRESHMAN_GIFT_JUDGE = "refreshman_gift_judge";
    static constexpr std::string_view REFRESHMAN_GIFT_OPENINFO =
        "refreshman_gift_openinfo"; // area of its icon
    static constexpr std::string_view REFRESHMAN_GIFT_CLOSEINFO = "refreshman_gift_closeinfo";
    static constexpr std::string_view REFRESHMAN_GIFT_SHOWICON =
        "refreshman_gift_show"; // whether there is one
    static constexpr std::string_view REFRESNMAN_UPDATE_POSITION =
        "refreshman_update_position"; // area of its icon
};

} // namespace config
