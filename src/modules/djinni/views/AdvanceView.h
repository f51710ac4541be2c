// The advance page: a page of meridian points for each order, the selected point's rewards, and the bless
// panel.
#pragma once

#include "modules/djinni/DjinniData.h"
#include "modules/djinni/views/Artery.h"
#include "widgets/TextAreas.h"

namespace modules::djinni {

class AdvanceView final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

private:
    void addOrderPages(Area rest);
    void addDetails(Area rest);
    void addBottomBand(const Area& band);
    void updateFlyRole(FlyRoleType change);
    void onPageTurned();
    void gotoPoint();

    const Layout layout_{"djinni", "advance"};
    Ref<PagedGrid> pages_;
    Ref<BalluteProgress> orb_;
    Ref<UiLabel> title_;
    Ref<UiVScrollTextArea> details_;
    Ref<DisplayObject> blessPanel_;
    Ref<MarkupLabel> completion_;
};

} // namespace modules::djinni
