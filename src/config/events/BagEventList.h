// The bag and the role window.
#pragma once

#include "framework/Event.h"

#include <vector>

namespace net {
struct OperateItemReceiveVo;
}
namespace platform {
class DisplayObject;
}

namespace config {

using framework::Event;

// Belongs to config, unlike the server's answer above, which comes from net.
struct ItemVo;

// Events that concern one item carry its ItemVo; those that only refresh, open or close something
// carry nothing, and their listeners must know what to act on.
struct BagEventList {
    static constexpr Event<> BAG_REFRESH{"bag_refresh"};
    static constexpr Event<ItemVo> ITEM_UNLOCK{"item_unlock"};
    static constexpr Event<ItemVo> OPRATE_ITEM_ADD{"oprate_item_ADD"}; // once for each
    // Has the same payload type as OPRATE_ITEM_EQUIP, so the compiler does not notice when one is
    // used for the other.
    static constexpr Event<net::OperateItemReceiveVo> OPRATE_ITEM_DO{"oprate_item_do"};
    static constexpr Event<net::OperateItemReceiveVo> OPRATE_ITEM_EQUIP{"oprate_item_equip"};
    static constexpr Event<> ROLE_REFRESH{"role_refresh"};
    static constexpr Event<> ROLE_DEL_EVENT{"role_del_event"};
    static constexpr Event<ItemVo> MSG_EQUIP_DETAILS{"msg_equip_details"};
    // This text and the next are in capitals, unlike the others; the case matters wherever the
    // text itself is compared.
    static constexpr Event<ItemVo> BAG_ITEM_DETAILS{"BAG_ITEM_DETAILS"};
    static constexpr Event<ItemVo> ROLE_ITEM_DETAILS{"ROLE_ITEM_DETAILS"};
    static constexpr Event<> BAG_COLSE{"bag_colse"};
    static constexpr Event<ItemVo> BAG_TO_BATCH{"bag_to_batch"};
    // The way back names no item, while BAG_TO_BATCH does.
    static constexpr Event<> BATCH_TO_BAG{"batch_to_bag"};
    static constexpr Event<> BATCH_UPDATE{"batch_update"};
    static constexpr Event<> QUICK_BUY_HPMP{"quick_buy_hpmp"};
    // How much one use of each pack restores.
    static constexpr Event<std::vector<int32_t>> DRUG_SINGLE_UPDATE{"drug_single_update"};
    static constexpr Event<ItemVo> BAG_TO_CONSIGN{"bag_to_consign"};
    static constexpr Event<> CLOSE_SELL_BATCH{"close_sell_batch"};
    static constexpr Event<> OPEN_SELL_BATCH{"open_sell_batch"};
    static constexpr Event<int32_t> SHOW_EQUIP_INDEX{"show_equip_index"}; // 0 equipment, 1 jewelry
    // What it opens beside.
    static constexpr Event<platform::DisplayObject> SHOW_KAPLA_WINDOW{"show_kapla_window"};
    // Does not say which object the window was opened beside.
    static constexpr Event<> REMOVE_KAPLA_WINDOW{"remove_kapla_window"};
};

} // namespace config
