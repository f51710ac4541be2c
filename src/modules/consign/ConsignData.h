// What the market shares with the bag while its sell pane is open.
#pragma once

#include "config/ItemRecords.h"
#include "stores/Store.h"

namespace modules::consign {

struct ConsignData {
    bool ifConsign = false; // the pane is open: a bag item goes there instead of being used or sold
    platform::Ref<config::ItemVo> item; // a copy of the item in the pane, whose cell the bag disables
};

inline ConsignData& consignData() {
    return stores::theStore<ConsignData>();
}

} // namespace modules::consign
