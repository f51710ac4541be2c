// Turns the awards that the hall's messages list into items that an icon can show.
#pragma once

#include "config/ItemRecords.h"
#include "net/messages/AwardMessages.h"
#include "widgets/ItemLooks.h"

namespace modules::hall {

inline platform::Ref<config::ItemVo> itemOf(const net::AwardItemVo& award) {
    const auto item = widgets::itemOfType(int32_t(award.id), award.num);
    item->isBind = award.bind;
    return item;
}

} // namespace modules::hall
