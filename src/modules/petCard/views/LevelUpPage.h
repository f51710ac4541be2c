// The tab on which a card eats others to gain levels.
#pragma once

#include "modules/petCard/views/TargetPage.h"
#include "widgets/ProgressBars.h"

namespace modules::petCard {

class LevelUpPage final : public TargetPage {
public:
    using TargetPage::TargetPage;

private:
    void addParts(const PetLayout& layout, const Places& places) override;
    void showTarget(const PetCardVo* target) override;
    void levelUp();

    Ref<UiLabel> level_, gain_, cost_;
    Ref<BlueProgressBar1> exp_;
};

} // namespace modules::petCard
