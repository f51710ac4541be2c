// The guild: actions, stores, the depot and activities.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct UnityActionEvent {
    static constexpr std::string_view ACTION_RECEIVE = "actionReceive";          // UnityReceiveVo
    static constexpr std::string_view UNITY_MERIT_COMMAND = "unityMeritCommand"; // UnityMeritReceiveVo
    static constexpr std::string_view MSG_STORE_DATA = "msg_store_data";         // UnityStoreReceVo
    static constexpr std::string_view MSG_STORE_LEVEL_CHANGE = "msg_store_level_change"; // null
    static constexpr std::string_view MSG_DEPOT = "msg_depot_stock";         // UnityDepotReceiveVo
    static constexpr std::string_view MSG_DEPOT_MEMBER = "msg_depot_member"; // UnityDepotMemberReceVo
    static constexpr std::string_view DEPOT_DO_GIVELIST = "depot_do_givelist";
    static constexpr std::string_view DEPOT_UNDO_GIVELIST = "depot_undo_givelist";
    static constexpr std::string_view UNITY_HELP_COMMAND = "unity_help_command"; // UnityHelpVo
    // UnityActivityInfoReceVo.
    static constexpr std::string_view MSG_UNITY_ACTIVITY_INFO = "msg_unity_activity_info";
};

} // namespace config
