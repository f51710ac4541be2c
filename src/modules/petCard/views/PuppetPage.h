// The pet-card tab: six sub-pages, chosen by a strip of buttons at the right.
#pragma once

#include "modules/petCard/PetCardData.h"
#include "widgets/FreeTabView.h"
#include "widgets/View.h"

namespace modules::petCard {

class PuppetPage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;
    void dispose(bool flag = false) override;

private:
    UiTabButton& button(PetTab tab) const { return tabs_->button(uint32_t(tab)); }
    void tabChanged();
    void executeGuide();
    void nextGuide();

    Ref<FreeTabView> tabs_;
};

} // namespace modules::petCard
