// The hero's panel: level, health, mana, money, the PK-mode selector and the top-up button.
#pragma once

#include "widgets/PlayerInfo.h"
#include "widgets/View.h"

namespace modules::mainUi {

class SelfPlayerInfo final : public UiPage {
public:
    void construct() override;
    double getHeight() const override { return portrait_->height(); } // with the money strip

    void refresh();
    // Sets the selector to the hero's mode.
    void setPkMode();

private:
    void addMoney(const Layout& layout);
    void addPkSelector(const Layout& layout);
    void choosePkMode();

    Ref<PlayerInfo> portrait_;
    std::vector<Ref<UiLabel>> amounts_;
    Ref<UiCombobox> pkSelector_;
};

} // namespace modules::mainUi
