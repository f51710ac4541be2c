// The tab on which a card gains a star, paid with cards of its own star or with pills.
#pragma once

#include "modules/petCard/views/TargetPage.h"
#include "widgets/CollectItem.h"
#include "widgets/Stars.h"

namespace modules::petCard {

class StarUpPage final : public TargetPage {
public:
    using TargetPage::TargetPage;

private:
    void addParts(const PetLayout& layout, const Places& places) override;
    void addPillRow(const PetLayout& layout, const Area& area);
    void showTarget(const PetCardVo* target) override;
    void showStars(const PetCardVo* target);
    void showMaterial();
    void showItemNum();
    void starUp();

    Area starLine_;
    Ref<StarGroup> stars_, flyStars_;
    Ref<UiLabel> level_, pillCaption_;
    Ref<UiPage> pills_;
    Ref<CollectItem> useItem_;
};

} // namespace modules::petCard
