/*
 * Works out mall prices and leads a purchase from the checks to the request. Both buy functions
 * stop at the first failed check with a hint or an offer to top up; otherwise they ask the player,
 * and his yes sends the request through StoreNetLogic. The cells use the same price functions for
 * display, so the price shown and the price checked agree.
 */
#include "modules/store/StoreLogic.h"

#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "modules/store/StoreNetLogic.h"
#include "stores/BagCustomItems.h"
#include "widgets/View.h"

namespace modules::store::StoreLogic {

using config::ShopVo;

namespace {

constexpr int64_t percent = 100;

void offerTopUp(const std::string& title, const std::string& text) {
    ask(nullptr, {.text = text, .title = title, .buttons = YES_NO},
        [] { net::raise(UiEvent::SHOW_RECHARGE); });
}

void confirm(const ShopVo& goods, const Price& price) {
    // The answer comes later, so the callback keeps copies of the three fields and not the
    // reference to the goods.
    ask(nullptr, {.text = "是否花" + price.text() + "购买？", .buttons = YES_NO},
        [id = goods.id, itemType = goods.itemtype, payType = goods.paytype] {
            StoreNetLogic::buy(id, 1, itemType, payType);
        });
}

bool bagIsFull() {
    return stores::CustomPools::bagCustomItems().isFull();
}

} // namespace

std::vector<int32_t> getStoreData(uint32_t tab) {
    // Tab 1 shows page 3 of the goods table.
    constexpr int32_t pagesBeforeTheTabs = 2;
    return config::GoodsConfig::getGoodsByPageIndex(int32_t(tab) + pagesBeforeTheTabs);
}

int32_t bundleSize(const ShopVo& goods) {
    // A row with a count of 0 is sold as a single piece.
    return std::max(goods.buycount, 1);
}

int64_t fullPrice(const ShopVo& goods) {
    return int64_t(goods.price) * bundleSize(goods);
}

int64_t cataloguePrice(const ShopVo& goods) {
    return goods.discount > 0 ? fullPrice(goods) * goods.discount / percent : fullPrice(goods);
}

int64_t limitedPrice(const ShopVo& goods) {
    // The discount is the percentage still to be paid. With a full price of 33 and a discount of
    // 50, this gives (1650 + 99) / 100 = 17, where cataloguePrice gives 16.
    return goods.discount > 0 ? (fullPrice(goods) * goods.discount + percent - 1) / percent
                              : fullPrice(goods);
}

void buyFromCatalogue(const ShopVo& goods) {
    if (bagIsFull()) return hint("背包已满");
    const Price price = Price::of(goods.paytype, cataloguePrice(goods));
    const bool accepted =
        goods.paytype == PayType::INGOTS || goods.paytype == PayType::GIFT || goods.paytype == PayType::SCORE;
    if (accepted && price.affordable()) return confirm(goods, price);
    if (goods.paytype == PayType::INGOTS) return offerTopUp("提示", "元宝不足，是否充值？");
    hint(std::string(config::moneyTypeName(goods.paytype)) + "不足");
}

void buyLimited(const ShopVo& goods, const config::StoreSellVo& offer) {
    if (offer.num == 0) return hint("物品已售完");
    if (bagIsFull()) return hint("背包已满");
    const Price price = Price::ingots(limitedPrice(goods));
    if (!price.affordable()) return offerTopUp("元宝不足", "元宝不足，是否充值?");
    confirm(goods, price);
}

} // namespace modules::store::StoreLogic
