// The market: category tabs at the left, and beside them the search page or the pages for buying and selling.
#pragma once

#include "widgets/FreeTabView.h"
#include "widgets/TabColumn.h"
#include "widgets/View.h"

namespace modules::consign {

class SearchPage;
class SellPage;

class ConsignWindow final : public NormalWindow {
public:
    static constexpr std::string_view NAME = "ConsignWindow";

    ConsignWindow();
    void construct() override;
    ~ConsignWindow() override;

    void showData();
    void buySearch();
    void selectItemName(const std::string& name);
    void bagToConsign(const config::ItemVo& item);
    void doSellSuccess();

private:
    SellPage* sellPage() const; // null unless its tab is selected
    void onCategory();
    void onTradeTab();
    // Shows a category on the current trading page; for buying, its first pages are asked for.
    void showCategory(uint32_t category);

    Ref<TabColumn> categories_;
    Ref<FreeTabView> trade_;
    Ref<SearchPage> search_;
};

} // namespace modules::consign
