// Skill books: slots, books and what is done with them.
#pragma once

#include "framework/Event.h"

namespace net {
struct CheatsInfoReceVo;
struct CheatsOperateReceVo;
struct CheatsSlotReceVo;
} // namespace net

namespace config {

using framework::Event;

struct CheatsEvents {
    static constexpr Event<net::CheatsSlotReceVo> CHEATS_SLOT_RECE{"cheats_slot_rece"};
    static constexpr Event<net::CheatsInfoReceVo> CHEATS_INFO_RECE{"cheats_info_rece"};
    static constexpr Event<net::CheatsOperateReceVo> CHEATS_OPERATE_RECE{"cheats_operate_rece"};
};

} // namespace config
