#include "modules/consign/views/ConsignWindow.h"

#include "modules/consign/ConsignLogic.h"
#include "modules/consign/ConsignNetLogic.h"
#include "modules/consign/views/BuyPage.h"
#include "modules/consign/views/SearchPage.h"
#include "modules/consign/views/SellPage.h"
#include "stores/ConsignData.h"
#include "stores/ConsignItems.h"
#include "widgets/Panels.h"

namespace modules::consign {

using stores::ConsignItems;

static constexpr uint32_t BUY_PAGE = 0, SELL_PAGE = 1, searchTab = 5;

ConsignWindow::ConsignWindow() : NormalWindow("寄售") {}
ConsignWindow::~ConsignWindow() = default;

void ConsignWindow::construct() {
    NormalWindow::construct();
    const double gap = Layout("market").gap();
    Area rest = area();
    categories_ = add<TabColumn>(
        rest, std::vector<std::string>{"全　部", "道　具", "材　料", "装　备", "其　他", "搜　索"});
    rest.cutLeft(categories_->width());
    place(add<Background>("SubBg3")).fill(rest);
    rest = rest.inset(gap);
    search_ = add<SearchPage>(rest);

    const auto tabSkin = skin("consignTabNormal1");
    const Area tabs = rest.cutRight(tabSkin->width(), gap).cutTop(2 * tabSkin->height() + 2 * gap);
    trade_ = add<FreeTabView>(
        rest, tabs,
        std::vector{tab<BuyPage>("").withButton(pictureButton("consignTabNormal1", "consignTabDown1")),
                    tab<SellPage>("").withButton(pictureButton("consignTabNormal2", "consignTabDown2"))});

    trade_->button(BUY_PAGE).setName("buyTab");
    trade_->button(SELL_PAGE).setName("sellTab");

    categories_->on(UiItem::SELECTED, this, &ConsignWindow::onCategory);
    trade_->on(events::CHANGE, this, [this](Event& event) {
        if (event.target == trade_.get()) onTradeTab();
    });
    stores::buyData().setDefault();
    showCategory(ConsignItems::ALL);
}

SellPage* ConsignWindow::sellPage() const {
    return dynamic_cast<SellPage*>(trade_->currentPage());
}

void ConsignWindow::onCategory() {
    const uint32_t category = categories_->selectIndex();
    if (category != searchTab) return showCategory(category);
    stores::buyData().setDefault();
    trade_->setVisible(false);
    search_->setVisible(true);
}

void ConsignWindow::showCategory(uint32_t category) {
    categories_->setSelectedIndexUnEvent(category);
    search_->setVisible(false);
    trade_->setVisible(true);
    stores::consignData().typeIndex = int32_t(category);
    if (category != ConsignItems::ALL) stores::buyData().setDefault();
    if (!sellPage()) {
        stores::CustomPools::consignItems().removeAll();
        ConsignLogic::changeBuyType(int32_t(category));
    }
    static_cast<TradePage*>(trade_->currentPage())->clearData();
    showData();
}

void ConsignWindow::onTradeTab() {
    stores::buyData().ifSearch = false;
    if (categories_->selectIndex() != ConsignItems::ALL) stores::buyData().setDefault();
    showCategory(ConsignItems::ALL);
    if (sellPage()) ConsignNetLogic::askSellData();
}

void ConsignWindow::showData() {
    static_cast<TradePage*>(trade_->currentPage())->showData(stores::consignData().typeIndex);
}

void ConsignWindow::buySearch() {
    showCategory(ConsignItems::ALL);
    if (sellPage()) trade_->setSelectIndex(BUY_PAGE);
}

void ConsignWindow::selectItemName(const std::string& name) {
    search_->selectItemName(name);
}

void ConsignWindow::bagToConsign(const config::ItemVo& item) {
    if (SellPage* const page = sellPage()) page->bagToCongign(item);
}

void ConsignWindow::doSellSuccess() {
    if (SellPage* const page = sellPage()) page->clearSellPage();
}

} // namespace modules::consign
