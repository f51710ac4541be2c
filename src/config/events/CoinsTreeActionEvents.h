// The money tree.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct CoinsTreeActionEvents {
    static constexpr std::string_view RECEIVE_INFO = "receive_info"; // PlayerSmallActionReceiveVo
    // The first three parameters of the reply (three unsigned numbers).
    static constexpr std::string_view UPDATE_EXP_LEVEL = "update_exp_level";
    static constexpr std::string_view UPDATE_SELF_INFO = "update_self_info";
    static constexpr std::string_view UPDATE_FRIEND_WATERING = "update_friend_watering";
    static constexpr std::string_view UPDATE_GET_COINS = "update_get_coins";
    static constexpr std::string_view UPDATE_RECORD = "update_record";
};

} // namespace config
