// The bag and the role window.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct BagEventList {
    static constexpr std::string_view BAG_REFRESH = "bag_refresh";
    static constexpr std::string_view ITEM_UNLOCK = "item_unlock";             // ItemVo
    static constexpr std::string_view OPRATE_ITEM_ADD = "oprate_item_ADD";     // ItemVo, once for each
    static constexpr std::string_view OPRATE_ITEM_DO = "oprate_item_do";       // OperateItemReceiveVo
    static constexpr std::string_view OPRATE_ITEM_EQUIP = "oprate_item_equip"; // OperateItemReceiveVo
    static constexpr std::string_view ROLE_REFRESH = "role_refresh";
    static constexpr std::string_view ROLE_DEL_EVENT = "role_del_event";
    static constexpr std::string_view MSG_EQUIP_DETAILS = "msg_equip_details"; // ItemVo
    static constexpr std::string_view BAG_ITEM_DETAILS = "BAG_ITEM_DETAILS";   // ItemVo
    static constexpr std::string_view ROLE_ITEM_DETAILS = "ROLE_ITEM_DETAILS"; // ItemVo
    static constexpr std::string_view BAG_COLSE = "bag_colse";
    static constexpr std::string_view BAG_TO_BATCH = "bag_to_batch"; // ItemVo
    static constexpr std::string_view BATCH_TO_BAG = "batch_to_bag";
    static constexpr std::string_view BATCH_UPDATE = "batch_update";
    static constexpr std::string_view QUICK_BUY_HPMP = "quick_buy_hpmp";
    static constexpr std::string_view DRUG_SINGLE_UPDATE = "drug_single_update"; // list of numbers
    static constexpr std::string_view BAG_TO_CONSIGN = "bag_to_consign";         // ItemVo
    static constexpr std::string_view CLOSE_SELL_BATCH = "close_sell_batch";
    static constexpr std::string_view OPEN_SELL_BATCH = "open_sell_batch";
    static constexpr std::string_view SHOW_EQUIP_INDEX = "show_equip_index";   // 0 equipment, 1 jewelry
    static constexpr std::string_view SHOW_KAPLA_WINDOW = "show_kapla_window"; // what it opens beside
    static constexpr std::string_view REMOVE_KAPLA_WINDOW = "remove_kapla_window";
};

} // namespace config
