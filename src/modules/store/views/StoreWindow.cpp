/*
 * Switches between the page of limited offers and one catalogue grid that the other tabs share.
 * The construct method cuts the window into tabs, balance bar and page area, and then calls
 * showTab, which also runs at each later selection. It loads the goods ids of the tab into the
 * grid and sets the second balance to the money that belongs there. The offers page takes its data
 * from server answers, passed on through limitShow.
 */
#include "modules/store/views/StoreWindow.h"

#include "config/StaticLookups.h"
#include "modules/store/MoneyLabel.h"
#include "modules/store/StoreLogic.h"
#include "modules/store/StoreNetLogic.h"
#include "modules/store/views/LimitBuy.h"
#include "stores/MsgInfoItems.h"

namespace modules::store {

// Positions in the list of captions in construct; both must change together if a tab is added or
// moved.
static constexpr uint32_t offersTab = 0, scoreTab = 6;

StoreWindow::StoreWindow() : NormalWindow("商 城") {}
// Defined here because the header only declares LimitBuy and MoneyLabel, and releasing the Refs to
// them needs the full types.
StoreWindow::~StoreWindow() = default;

void StoreWindow::construct() {
    NormalWindow::construct();
    const Layout layout("market");
    Area rest = area();
    tabs_ = add<TabColumn>(rest, std::vector<std::string>{"限时抢购", "　常用　", "　装备　", "　宝石　",
                                                          "　丹砂　", "　礼金　", "　积分　"});
    tabs_->setName("mallTabs");
    rest.cutLeft(tabs_->width());
    tabs_->button(offersTab).setNumId(stores::MsgInfoItems::INFO_STORE);
    place(add<Background>("SubBg3")).fill(rest);
    pageArea_ = rest.inset(layout.gap());
    // Cuts the bar off pageArea_ itself, so the offers page and the later catalogue both get the
    // room above it.
    addBalances(pageArea_.cutBottom(layout.number("bar")));
    offers_ = add<LimitBuy>(pageArea_);

    // No change of tab while the grid slides between pages. Before the first catalogue visit there
    // is no grid to ask.
    tabs_->checkCanClick = [this] { return !catalogue_ || !catalogue_->isTween(); };
    tabs_->on(UiItem::SELECTED, this, &StoreWindow::showTab);
    // Sets the state for the first tab; it needs offers_ and secondBalance_ to exist.
    showTab();
}

void StoreWindow::addBalances(const Area& bar) {
    const double gap = Layout("market").gap();
    const auto ingots = add<MoneyLabel>("元宝:", PayType::INGOTS);
    secondBalance_ = add<MoneyLabel>("礼金", PayType::GIFT);
    const auto topUp = add<RechargeBtn>();
    ingots->setName("ingots");
    secondBalance_->setName("secondBalance");
    topUp->setName("topUpButton");
    topUp->setVisible(GameConfig::isUnlimitedIp);

    placeRow({ingots, secondBalance_}, 3 * gap).left(bar, gap).centreY(bar);
    place(topUp).right(bar, gap).centreY(bar);
    topUp->onClick(this, [] { net::raise(UiEvent::SHOW_RECHARGE); });
}

void StoreWindow::addCatalogue() {
    constexpr uint32_t columns = 2, rows = 3;
    const double gap = Layout("market").gap();
    const auto dot = skin("PageFirst");
    Area grid = pageArea_;
    grid.cutBottom(dot->height(), gap);
    catalogue_ = add<PagedGrid>(
        grid,
        cells<StoreItem>(std::floor((grid.width - gap) / columns), std::floor(grid.height / rows) - gap),
        GridOptions{.maxRows = rows, .maxColumns = columns, .showEmptyCells = false});
    catalogue_->setName("catalogue");
    catalogue_->setPageIconSkin(dot, skin("PageLast"), gap);
}

void StoreWindow::showTab() {
    const uint32_t tab = tabs_->selectIndex();
    if (tab != offersTab && !catalogue_) addCatalogue();
    offers_->setVisible(tab == offersTab);
    // Limited offers are paid in ingots, so a second balance would be of no use there.
    secondBalance_->setVisible(tab != offersTab);
    if (catalogue_) catalogue_->setVisible(tab != offersTab);
    if (tab == offersTab) return;

    std::vector<int32_t> ids = StoreLogic::getStoreData(tab);
    // A cell cannot draw an id without a row, and would take up a place in the grid.
    std::erase_if(ids, [](int32_t id) { return !config::GoodsConfig::getShopVo(id); });
    // The page reached in one tab means nothing for the goods of the next.
    catalogue_->gotoPage(0);
    catalogue_->setData(std::move(ids));
    if (tab == scoreTab)
        secondBalance_->setMoney("积分", PayType::SCORE);
    else
        secondBalance_->setMoney("礼金", PayType::GIFT);
}

void StoreWindow::limitShow() {
    offers_->showData();
}

void StoreWindow::openIndexPage(uint32_t tab) {
    // The index comes from an event; one beyond the last tab leaves the selection as it is.
    if (tab <= scoreTab) tabs_->setSelectIndex(tab);
}

} // namespace modules::store
