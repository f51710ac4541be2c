#include "modules/consign/views/TradePage.h"

#include "modules/store/MoneyLabel.h"
#include "modules/store/StoreNetLogic.h"
#include "stores/ConsignItems.h"

namespace modules::consign {

void TradePage::clearData() {
    list_->setCurrentPage(0);
    list_->setData(Ids());
}

const config::StallItemVo* TradePage::selectedOffer() const {
    return stores::CustomPools::consignItems().getItem(int32_t(list_->selectedData));
}

Area addIngotBar(UiPage& page, Area& rest) {
    using store::MoneyLabel;
    const Layout layout("market");
    Area bar = rest.cutBottom(layout.number("bar"));
    const auto ingots =
        page.add<MoneyLabel>("元宝：", store::PayType::INGOTS, MoneyLabel::Digits::abbreviated);
    ingots->setName("ingots");
    place(ingots).left(bar).centreY(bar);
    bar.cutLeft(ingots->width(), 2 * layout.gap());
    return bar;
}

void addMailNote(UiPage& page, const Area& bar) {
    const auto icon = page.add<Background>("MarketMail");
    const auto note = page.add<UiLabel>("邮件中查收购得的物品", colours::green, fontSize(15));
    placeRow({icon, note}, Layout("market").gap() / 2).left(bar).centreY(bar);
}

} // namespace modules::consign
