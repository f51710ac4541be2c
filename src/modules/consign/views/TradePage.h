// What the pages for buying and for selling share: a list of offers above a bar with the hero's ingots.
#pragma once

#include "modules/consign/views/ConsignTurnPage.h"

namespace modules::consign {

class TradePage : public UiPage {
public:
    using UiPage::UiPage;

    void clearData();
    // Shows the offers of a category that the store holds.
    virtual void showData(int32_t category) = 0;

protected:
    // Null when none is selected, or the store has it no longer.
    const config::StallItemVo* selectedOffer() const;

    Ref<ConsignTurnPage> list_;
};

// Cuts the bottom bar off `rest`, shows the hero's ingots in it, and returns the part to their right.
Area addIngotBar(UiPage& page, Area& rest);
// Tells the buyer where he finds his goods.
void addMailNote(UiPage& page, const Area& bar);

} // namespace modules::consign
