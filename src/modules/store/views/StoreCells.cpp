/*
 * Draws one article of the mall and starts its purchase. GoodsCell builds the shared parts and
 * finds the goods row by the cell's id; the two subclasses add their price lines and choose the
 * price rule. Their show methods fill the widgets for the current id, and a click on the buy
 * button runs the subclass's buy, which hands the row to StoreLogic. Limited tiles also read the
 * shared StoreLimitItems.
 */
#include "modules/store/views/StoreCells.h"

#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "modules/store/StoreLogic.h"
#include "stores/StoreLimitItems.h"

namespace modules::store {

using config::ShopVo;

// The caption keeps the label's own colour; the amount alone gets the price colour.
static std::string priceLine(const std::string& caption, const Price& price) {
    return caption + inColour(Layout("market").colour("priceColor"), price.text());
}

void GoodsCell::construct() {
    ListCell::construct();
    const double gap = Layout("market").gap();
    icon_ = add<ItemIcon>();
    discountIcon_ = add<UiPage>();
    const auto badge = discountIcon_->add<Background>("Discount");
    discount_ = discountIcon_->add<UiLabel>("0%", colours::white, fontSize(12));
    name_ = add<MarkupLabel>("名字");
    buy_ = add<ShopBuyBtn>();
    buy_->setName("buyButton");

    place(icon_).left(area(), 2 * gap).centreY(area());
    place(discount_).centre(badge);
    // Raised by half the badge's height, so that the badge straddles the icon's upper edge.
    place(discountIcon_).left(icon_, -2 * gap).top(icon_, -badge->height() / 2);
    discountIcon_->setTouchable(false); // the icon below it takes the taps
    discountIcon_->setTouchChildren(false);
    place(buy_).right(area(), gap).bottom(area(), gap);
    buy_->onClick(this, &GoodsCell::buy);
}

const ShopVo* GoodsCell::goods() const {
    return config::GoodsConfig::getShopVo(int32_t(data()));
}

void GoodsCell::showGoods(const ShopVo& goods, int32_t count, bool namesBundle) {
    icon_->showGoods(itemOfType(goods.itemtype));
    icon_->setNum(count);
    // A discount of 0 means none, as in the price functions, so the badge is hidden.
    discountIcon_->setVisible(goods.discount > 0);
    discount_->setText(std::to_string(goods.discount) + "%");
    const std::string bundle = "×" + std::to_string(StoreLogic::bundleSize(goods));
    name_->setHtmlText(inItemColour(goods.itemtype, itemName(goods.itemtype)) +
                       (namesBundle ? inColour(colours::red, bundle) : ""));
}

void GoodsCell::placeLines(const Widgets& lines) {
    Widgets column = {name_};
    column.insert(column.end(), lines.begin(), lines.end());
    const double gap = Layout("market").gap();
    // Measured from the icon and the buy button, so both must have been placed by
    // GoodsCell::construct.
    placeColumn(column, 0).rightOf(icon_, gap).centreY(area()).within(area().inset(gap, 0));
    // The price lines must end before the buy button; the name above them may run over the full
    // width.
    Place(lines).within({0, 0, buy_->x(), getHeight()});
}

void StoreItem::construct() {
    GoodsCell::construct();
    price_ = add<MarkupLabel>("价格:", colours::title, fontSize(16));
    placeLines({price_});
}

void StoreItem::show(uint32_t) {
    const ShopVo* const row = goods();
    // Without a row the cell keeps its former content; StoreWindow::showTab filters such ids out
    // beforehand.
    if (!row) return;
    const int32_t bundle = StoreLogic::bundleSize(*row);
    showGoods(*row, bundle, bundle > 1);
    price_->setHtmlText(priceLine("价格:", Price::of(row->paytype, StoreLogic::cataloguePrice(*row))));
}

void StoreItem::buy() {
    if (const ShopVo* const row = goods()) StoreLogic::buyFromCatalogue(*row);
}

void LimitTileItem::construct() {
    GoodsCell::construct();
    setTouchChildren(true); // no grid passes the touches on
    listPrice_ = add<UiLabel>("原价:", colours::grey, fontSize(15));
    strike_ = add<Background>("PriceStrike");
    price_ = add<MarkupLabel>("现价:", colours::title, fontSize(16));
    bought_ = add<UiLabel>("已购买", colours::green, fontSize(16));
    placeLines({listPrice_, price_});
    // Shares the button's place, as show makes just one of the two visible.
    place(bought_).centre(buy_);
}

void LimitTileItem::show(uint32_t id) {
    const ShopVo* const row = goods();
    const auto* const offer = stores::StoreLimitItems::getInstance().get(int32_t(id));
    // Past the next line both pointers are known to be set.
    setVisible(row && offer);
    if (!visible()) return;
    // The icon's number is the offer's remaining stock here, not the bundle size as in the
    // catalogue, so the bundle is written after the name even when it is ×1.
    showGoods(*row, int32_t(offer->num), true);
    listPrice_->setText("原价:" + Price::ingots(StoreLogic::fullPrice(*row)).text());
    // Placed anew each time, because the width of the price text changes with the amount.
    place(strike_).fillX(listPrice_).centreY(listPrice_);
    price_->setHtmlText(priceLine("现价:", Price::ingots(StoreLogic::limitedPrice(*row))));
    buy_->setVisible(!offer->isBuy);
    bought_->setVisible(offer->isBuy);
}

void LimitTileItem::buy() {
    // Looked up at the click and not kept from show, because a fresh list from the server clears
    // the store and refills it.
    const auto* const offer = stores::StoreLimitItems::getInstance().get(int32_t(data()));
    if (const ShopVo* const row = goods(); row && offer) StoreLogic::buyLimited(*row, *offer);
}

} // namespace modules::store
