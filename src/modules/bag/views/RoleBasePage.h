// The first page of the role window: the hero with what he wears and his attributes, and beside him the bag.
#pragma once

#include "widgets/View.h"

namespace modules::bag {

class EquipSlots;
class JewelryView;
class RoleInfoView;

class RoleBasePage : public LivePage {
public:
    explicit RoleBasePage(const Area& area);
    void construct() override;
    ~RoleBasePage() override;

    // Shows the equipment (0) or the jewelry (1).
    void showIndex(uint32_t index);
    // From the page's left edge to the bag.
    double heroWidth() const { return heroWidth_; }

private:
    void refresh() override;
    void addHero(Area area);
    void showSwitch();
    void showSlots();

    double heroWidth_ = 0;
    Area strip_; // below the hero
    Ref<EquipSlots> equipment_;
    Ref<JewelryView> jewelry_;
    Ref<UiTabButtons> switch_;
    Ref<MarkupLabel> score_;
    Ref<RoleInfoView> attributes_;
};

} // namespace modules::bag
