// The consignment market.
#pragma once

#include "framework/Event.h"

#include <string>

namespace net {
struct StallReceiveVo;
}

namespace config {

using framework::Event;

struct ConsignEvent {
    // The one event here that carries a server structure; its definition must be included to read
    // it.
    static constexpr Event<net::StallReceiveVo> CONSIGN_DATA_RECEIVE{"consign_data_receive"};
    static constexpr Event<> DO_SELL_SUCCESS{"do_sell_success"};
    static constexpr Event<> CONSIGN_REFRESH{"consign_refresh"};
    static constexpr Event<> BUY_SEARCH{"buy_search"};
    // Passes the name as text, not an item id, while BUY_SEARCH above carries no search term at
    // all.
    static constexpr Event<std::string> SELECT_SEARCH_NAME{"select_search_name"}; // an item's name
    static constexpr Event<> CONSIGN_BAG_REFRESH{"consign_bag_refresh"};
    static constexpr Event<> UPDATE_CON_SELL_LIST{"update_con_sell_list"};
};

} // namespace config
