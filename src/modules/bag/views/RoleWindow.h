// The window of the hero: his equipment and bag, his skills, and the pages that other features add. The
// quick-buy page and the sale pane lie over them on request.
#pragma once

#include "widgets/View.h"

namespace config {
struct ItemVo;
}

namespace modules::bag {

class BatchSellPane;
class QuickBuyPage;

class RoleWindow : public TabWindow {
public:
    static constexpr std::string_view NAME = "RoleWindow";

    RoleWindow();
    void construct() override;
    ~RoleWindow() override;

    void showRoleData();
    void showRoleIndex(uint32_t index);

    void toggleQuickBuy();
    void updateHPMPBag();
    void updateDrugSingle(int32_t hp, int32_t mp);

    void openSellPage();
    void closeSellPage();
    void batchUpdate();
    // Moves the item to the sale list. Asks for the count if it is a stack.
    void bagToBatch(const config::ItemVo& item);

protected:
    void closeHandler() override;

private:
    void stopAutomaticModes();

    Ref<QuickBuyPage> quickBuy_;
    Ref<BatchSellPane> salePane_;
};

} // namespace modules::bag
