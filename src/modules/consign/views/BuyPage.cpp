#include "modules/consign/views/BuyPage.h"

#include "modules/consign/ConsignNetLogic.h"
#include "stores/ConsignItems.h"
#include "widgets/ItemLooks.h"

namespace modules::consign {

void BuyPage::construct() {
    TradePage::construct();
    Area rest = area();
    const Area bar = addIngotBar(*this, rest);
    addMailNote(*this, bar);
    const auto button = add<YellowButton>(" 购 买 ", fontSize());
    place(button).right(bar).centreY(bar);
    list_ = add<ConsignTurnPage>(rest, ConsignTurnPage::Source::market);
    list_->setName("offers");
    net::ConsignRows::buyRows = list_->pageSize();
    button->onClick(this, &BuyPage::buy);
}

void BuyPage::showData(int32_t category) {
    list_->setData(Ids::List(*stores::CustomPools::consignItems().browseIds(category)));
}

void BuyPage::buy() {
    const auto* const offer = selectedOffer();
    if (!offer) return hint("请选择要购买的物品");
    if (int32_t(offer->ownerid) == stores::heroId()) return hint("不能购买自己的物品");
    const std::string question = "确定花费" + std::to_string(offer->price) + "元宝购买" +
                                 std::to_string(offer->count) + "*" +
                                 inItemColour(offer->type, "[" + itemName(offer->type) + "]") + "吗";
    ask(this, {.text = question, .title = "提 示"},
        [this, id = offer->id, price = offer->price, count = offer->count] {
            // An answer may have changed the list while the question was up.
            const auto* const now = selectedOffer();
            if (!now || now->id != id || now->price != price || now->count != count)
                return hint("列表已刷新，请重新选择");
            if (affords(Price::ingots(price))) ConsignNetLogic::buyItem(int32_t(now->ownerid), id, count);
        });
}

} // namespace modules::consign
