// The bonuses page: the hero's figure with his lit points, and what all points so far add up to.
#pragma once

#include "modules/djinni/DjinniData.h"
#include "modules/djinni/views/Artery.h"
#include "widgets/Labels.h"

namespace modules::djinni {

class AbuttalView final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

private:
    void addFigure(const Area& side);
    void addBonuses(Area rest);
    void updateFlyRole(FlyRoleType change);
    void showBonuses();

    const Layout layout_{"djinni", "abuttal"};
    Ref<Artery> artery_;
    Ref<BalluteProgress> orb_;
    Ref<UiLabel> power_;
    std::vector<Ref<PropertyLabel>> values_;
};

} // namespace modules::djinni
