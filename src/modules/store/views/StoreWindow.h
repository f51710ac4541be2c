// The mall: a column of tabs, the limited offers or a page of the catalogue, and the hero's balances.
#pragma once

#include "widgets/TabColumn.h"
#include "widgets/View.h"

namespace modules::store {

class LimitBuy;
class MoneyLabel;

class StoreWindow final : public NormalWindow {
public:
    static constexpr std::string_view NAME = "StoreWindow";

    StoreWindow();
    void construct() override;
    ~StoreWindow() override;

    void limitShow();
    void openIndexPage(uint32_t tab);

private:
    void addBalances(const Area& bar);
    void addCatalogue();
    void showTab();

    Area pageArea_;
    Ref<TabColumn> tabs_;
    Ref<LimitBuy> offers_;
    Ref<PagedGrid> catalogue_; // made at the first visit
    Ref<MoneyLabel> secondBalance_;
};

} // namespace modules::store
