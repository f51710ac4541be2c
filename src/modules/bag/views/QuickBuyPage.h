// The panel over the role window on which the player refills the health pack and the mana pack for coins.
#pragma once

#include "widgets/View.h"

namespace modules::bag {

class QuickBuyPage : public PopUp {
public:
    inline static bool isOpen = false; // a page is shown

    explicit QuickBuyPage(const Area& where);
    void construct() override;
    ~QuickBuyPage() override;

    // Starts from what the packs hold now.
    void showData();
    // The most that one use of each pack restores.
    void updateDrug(int32_t hp, int32_t mp);

    void setVisible(bool flag) override;
    void dispose(bool flag = false) override;

protected:
    void closeHandler() override { setVisible(false); } // the window keeps it for the next time

private:
    class PackBlock;

    void addPrice(Area area);
    void showPrice();
    void showCoins();
    void buy();
    void executeGuide();
    void preparePoint();

    Ref<PackBlock> hp_, mp_;
    Ref<MarkupLabel> priceLabel_, coinsLabel_;
    int32_t price_ = 0;
};

} // namespace modules::bag
