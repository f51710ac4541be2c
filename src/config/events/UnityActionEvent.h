// The guild: actions, stores, the depot and activities.
#pragma once

#include "framework/Event.h"

namespace net {
struct UnityActivityInfoReceVo;
struct UnityDepotMemberReceVo;
struct UnityDepotReceiveVo;
struct UnityHelpVo;
struct UnityMeritReceiveVo;
struct UnityReceiveVo;
struct UnityStoreReceVo;
} // namespace net

namespace config {

using framework::Event;

struct UnityActionEvent {
    static constexpr Event<net::UnityReceiveVo> ACTION_RECEIVE{"actionReceive"};
    static constexpr Event<net::UnityMeritReceiveVo> UNITY_MERIT_COMMAND{"unityMeritCommand"};
    static constexpr Event<net::UnityStoreReceVo> MSG_STORE_DATA{"msg_store_data"};
    static constexpr Event<> MSG_STORE_LEVEL_CHANGE{"msg_store_level_change"};
    static constexpr Event<net::UnityDepotReceiveVo> MSG_DEPOT{"msg_depot_stock"};
    static constexpr Event<net::UnityDepotMemberReceVo> MSG_DEPOT_MEMBER{"msg_depot_member"};
    static constexpr Event<> DEPOT_DO_GIVELIST{"depot_do_givelist"};
    static constexpr Event<> DEPOT_UNDO_GIVELIST{"depot_undo_givelist"};
    static constexpr Event<net::UnityHelpVo> UNITY_HELP_COMMAND{"unity_help_command"};
    static constexpr Event<net::UnityActivityInfoReceVo> MSG_UNITY_ACTIVITY_INFO{"msg_unity_activity_info"};
};

} // namespace config
