// The market's state: what its views share with each other and with the bag, and the search filter.
#pragma once

#include "config/ItemRecords.h"
#include "stores/Store.h"

namespace stores {

struct ConsignData {
    static constexpr int64_t TIME_OUT_CONSIGN = 259'200'000;      // an offer stays 72 hours
    static constexpr int32_t LOWEST_CLASS = 100, END = 9'999'999; // the classes of "all"

    bool ifConsign = false; // the pane is open: a bag item goes there instead of being used or sold
    platform::Ref<config::ItemVo> item; // a copy of the item in the pane, whose cell the bag disables
    int32_t offeredId = 0;              // the bag item that was last put on sale
    int32_t sellRows = 0;               // own offers on a page; for the market's list see net::ConsignRows
    int32_t typeIndex = 0;              // the category tab, a ConsignItems::Kind
};

inline ConsignData& consignData() {
    return theStore<ConsignData>();
}

// Sent with every search.
struct BuyData {
    bool ifSearch = false; // a search by name or a hot search is in force
    int32_t minLev = 0, maxLev = 150;
    int32_t minColor = 0, maxColor = 6;
    int32_t minType = ConsignData::LOWEST_CLASS, maxType = ConsignData::END; // a range of classes
    int32_t type = 0, maxItemType = 0;                                       // a range of item types; 0: any
    int32_t curPage = 1;                                                     // the page in view

    void setDefault() {
        *this = {};
        minLev = consignData().typeIndex == 0 ? 0 : 1;
    }
};

inline BuyData& buyData() {
    return theStore<BuyData>();
}

} // namespace stores
