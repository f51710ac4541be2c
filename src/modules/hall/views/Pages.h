// The pages of the activity hall.
#pragma once

#include "widgets/FreeTabView.h"
#include "widgets/View.h"

namespace modules::hall {

Ref<UiPage> makeSignInPage(const Area& area);
Ref<UiPage> makeOnlinePage(const Area& area);
Ref<UiPage> makeNewCardPage(const Area& area);
Ref<UiPage> makeIntegralPage(const Area& area);

// The rewards for top-ups, under four tabs at its right edge.
class RechPage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;
    void dispose(bool flag = false) override;

    void openToIndex(int32_t subTab) { tabs_->setSelectIndex(uint32_t(subTab)); }

private:
    Ref<FreeTabView> tabs_;
};

} // namespace modules::hall
