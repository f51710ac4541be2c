// The consignment market.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct ConsignEvent {
    static constexpr std::string_view CONSIGN_DATA_RECEIVE = "consign_data_receive"; // StallReceiveVo
    static constexpr std::string_view DO_SELL_SUCCESS = "do_sell_success";
    static constexpr std::string_view CONSIGN_REFRESH = "consign_refresh";
    static constexpr std::string_view BUY_SEARCH = "buy_search";
    static constexpr std::string_view SELECT_SEARCH_NAME = "select_search_name"; // an item's name
    static constexpr std::string_view CONSIGN_BAG_REFRESH = "consign_bag_refresh";
    static constexpr std::string_view UPDATE_CON_SELL_LIST = "update_con_sell_list";
};

} // namespace config
