/*
 * Shows the goods of the shared shop store at the left and the hero's bag at the right. showData()
 * hands the item types to a paged grid, whose cells look up their own record by type. Tapping a
 * cell opens the detail box and raises a price event, which the controller turns into
 * showPriceOf(). The window remembers that type, so each refresh() can rebuild the price line from
 * the store's current record.
 */
#include "modules/npcShop/views/NpcShopWindow.h"

#include "net/Handlers.h"
#include "net/messages/CharacterMessages.h"
#include "stores/BagLinks.h"
#include "stores/ItemHelpers.h"
#include "stores/NpcShopCustomItems.h"
#include "stores/UnityLinkManage.h"

namespace modules::npcShop {

namespace {

stores::NpcShopCustomItems& shop() {
    return stores::CustomPools::npcShopCustomItems();
}

// The cell of one kind of goods; its id is their item type. Unlike a stack, a stock of 0 or 1 is shown, too.
class NpcShopItem final : public bag::BagItem {
public:
    void setData(uint32_t itemType) override {
        // A stock of 65535 means unlimited, so the cell shows no number.
        constexpr int32_t endlessStock = UINT16_MAX;
        const auto* const goods = shop().get(int32_t(itemType));
        if (!goods) return;
        setItemVo(itemOfType(goods->type));
        if (goods->leftAmount == endlessStock) return;
        stock_ = add<UiLabel>(std::to_string(goods->leftAmount), colours::green, fontSize(14));
        stock_->setFilters(UiUtils::stroke());
        place(stock_).right(area(), margins()).bottom(area());
    }

    void clear() override {
        BagItem::clear();
        // Without this, an emptied cell would still show the number of its former goods.
        drop(stock_);
    }

    void clicked() override {
        // The record is looked up at the moment of the tap. An empty cell, or goods that have left
        // the shop, do nothing.
        const Ref<config::NpcShopItemVo> goods(itemVo() ? shop().get(itemVo()->type) : nullptr);
        if (!goods) return;
        const auto request = make<SuspendeBoxVo>(SuspendeBoxType::NPC_SHOP, this, goods);
        // Goods with a stock of 0 still open the box, but with isSell false.
        request->isSell = goods->leftAmount > 0;
        showSuspendedBox(request);
        net::raise(UiEvent::NPC_SHOP_ITEM_PRICE, goods);
    }

private:
    void onComplete() override {
        BagItem::onComplete();
        // Adding a child that is already there moves it to the front, which is needed once the
        // picture has been completed.
        if (stock_) addChild(stock_); // above the picture and its frame
    }

    Ref<UiLabel> stock_;
};

} // namespace

void NpcShopWindow::construct() {
    Live::construct();
    const double gap = Layout("market").gap();
    place(add<Background>("SubBg3")).fill(area());
    Area rest = area().inset(gap);
    // addGoods takes its half by value, so its cuts do not touch the area that remains for the
    // bag.
    addGoods(rest.cutLeft(std::floor(rest.width / 2), gap));
    bag_ = add<bag::Bag>(rest);

    auto& attributes = net::Attributes::handlers;
    follow(stores::RoleLinkManager::updateMoney, stores::BagLinkManager::updateBag,
           stores::UnityLinkManage::updateUnityData, attributes[net::UserAttType::MENTOR_SCORE],
           attributes[net::UserAttType::EXP]);
    // Must stay last: it uses the grid, the bag and the price label made above.
    showData();
}

void NpcShopWindow::addGoods(Area half) {
    const double gap = Layout("market").gap();
    // The order of the cuts matters: the footer comes off first, so the tab, the background and
    // the grid all end above the price line.
    const Area footer = half.cutBottom(Layout("role", "bag").number("footer"), gap);
    const auto tab = add<BlueTabButton>("商\n品", fontSize());
    tab->setSelected(true);
    place(tab).left(half).top(half);
    half.cutLeft(tab->width());
    place(add<Background>("SubBg7")).fill(half);

    Area grid = half.inset(gap);
    grid.cutBottom(gap); // for the page dots
    goods_ = add<bag::BagTurnPages>(grid, bag::ItemPosType::BAG, [] { return make<NpcShopItem>(); });
    goods_->setName("goodsGrid");
    goods_->setIsCanDoubleClick(false);
    price_ = add<UiLabel>("单价： ", Layout("market").colour("priceColor"), fontSize(16));
    price_->setName("unitPrice");
    place(price_).left(half, gap).centreY(footer);
}

void NpcShopWindow::showData() {
    std::vector<int32_t> types;
    // Joins the goods of the shop's labels into one list, in the order of the labels.
    for (const int32_t label : shop().labels())
        for (const auto& goods : shop().getItemsByLabel(label)) types.push_back(goods->type);
    refreshBag();
    goods_->setData(std::move(types));
    refresh();
}

void NpcShopWindow::showPriceOf(int32_t itemType) {
    pricedType_ = itemType;
    refresh();
}

void NpcShopWindow::refresh() {
    std::string text = "单价： ";
    // Without a record for the type, the caption stands alone. A price of 50 reads as the caption,
    // then 50, a slash and the name of the currency.
    if (const auto* const goods = shop().get(pricedType_))
        text += std::to_string(goods->buyPrice) + "/" + stores::ItemUtil::getNumByType(goods->moneyType);
    price_->setText(text);
}

} // namespace modules::npcShop
