// The lineup: the main card and the vice slots of the current team, and beside them the attributes that they
// give or the cards that could take their places.
#pragma once

#include "modules/petCard/PetLayout.h"
#include "modules/petCard/views/CardFace.h"
#include "modules/petCard/views/ViceSlot.h"
#include "widgets/FreeTabView.h"

namespace modules::petCard {

class PetPropertyPage final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    void addMainCard(const PetLayout& layout, Area column);
    void addViceSlots(const PetLayout& layout, Area column);
    void addTabs(const PetLayout& layout, Area column);

    void refresh() override;
    void tabChanged();
    void executeGuide();
    void nextGuide();

    Ref<CardIcon> main_;
    std::vector<Ref<ViceSlot>> slots_;
    Ref<YellowButton> switchTeam_;
    Ref<UiLabel> power_;
    Ref<FreeTabView> tabs_;
};

} // namespace modules::petCard
