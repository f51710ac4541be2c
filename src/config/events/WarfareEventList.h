// The warfare activity: groups, ranking, information.
#pragma once

#include "framework/Event.h"

namespace net {
struct WarfareGroupReceVo;
struct WarfareInfoReceVo;
struct WarfareRankReceVo;
} // namespace net

namespace config {

using framework::Event;

struct WarfareEventList {
    static constexpr Event<net::WarfareGroupReceVo> MSG_GROUP_RECE{"msg_group_rece"};
    static constexpr Event<net::WarfareRankReceVo> MSG_RANK_RECE{"msg_rank_rece"};
    static constexpr Event<net::WarfareInfoReceVo> WARFARE_INFO_COMMAND{"warfare_info_command"};
};

} // namespace config
