#include "modules/consign/views/SellPage.h"

#include "modules/consign/ConsignLogic.h"
#include "modules/consign/ConsignNetLogic.h"
#include "modules/consign/views/DoSellPane.h"
#include "stores/ConsignData.h"
#include "stores/ConsignItems.h"
#include "widgets/Labels.h"

namespace modules::consign {

void SellPage::construct() {
    TradePage::construct();
    const double gap = Layout("market").gap();
    Area rest = area();
    const auto title = add<TitleLabel1>("我的拍卖", colours::title, fontSize(), rest.width);
    rest.cutTop(title->height(), gap);
    const Area bar = addIngotBar(*this, rest);
    takeOff_ = add<YellowButton>("物品下架", fontSize(16));
    offerButton_ = add<YellowButton>("重新上架", fontSize(16));
    const auto consign = add<YellowButton>("我要寄售", fontSize(16));
    takeOff_->setName("takeOffButton");
    offerButton_->setName("offerButton");
    placeRow({takeOff_, offerButton_, consign}, gap).right(bar).centreY(bar);
    list_ = add<ConsignTurnPage>(rest, ConsignTurnPage::Source::own);
    list_->setName("ownOffers");
    stores::consignData().sellRows = list_->pageSize();

    list_->selectionChanged.on(this, &SellPage::showButtons);
    takeOff_->onClick(this, &SellPage::takeOff);
    offerButton_->onClick(this, &SellPage::onOfferButton);
    consign->onClick(this, [this] { pane_.open(); });
}

void SellPage::showData(int32_t category) {
    takeOff_->setVisible(false);
    list_->setData(Ids::List(*stores::CustomPools::consignItems().sellIds(category)));
    showButtons();
}

void SellPage::showButtons() {
    const auto* const offer = selectedOffer();
    offerButton_->setEnabled(offer != nullptr);
    if (!offer) return;
    renews_ = ConsignLogic::timeLeft(*offer) <= 0;
    offerButton_->setLabel(renews_ ? "重新上架" : "物品下架");
    takeOff_->setVisible(renews_);
}

void SellPage::onOfferButton() {
    const auto* const offer = selectedOffer();
    if (offer && renews_) return ConsignNetLogic::resell(offer->id, offer->price);
    takeOff();
}

void SellPage::takeOff() {
    if (list_->selectedData == 0) return hint("请先选择物品");
    if (const auto* const offer = selectedOffer()) ConsignNetLogic::delItem(offer->id);
}

void SellPage::bagToCongign(const config::ItemVo& item) {
    pane_.ifOpen(&DoSellPane::bagToConsign, item);
}

void SellPage::clearSellPage() {
    pane_.ifOpen(&DoSellPane::clear);
}

} // namespace modules::consign
