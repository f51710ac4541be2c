// The pages at the right of the lineup.
#pragma once

#include "modules/petCard/CardBag.h"
#include "widgets/View.h"

namespace modules::petCard {

// What the lineup adds to the hero's attributes.
class BasePropertyPage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

private:
    void updatePet();

    std::vector<Ref<UiLabel>> values_;
};

// The cards that can be put to work: main types, owned or not, or resting vice cards.
class LineupBag final : public UiPage {
public:
    enum class Kind { main, vice };
    LineupBag(const Area& area, Kind kind) : UiPage(area), isMain_(kind == Kind::main) {}
    void construct() override;

private:
    CardCellRules cellRules();
    int32_t guideStep() const;
    std::string_view guideName() const { return isMain_ ? "MainCardBag" : "CardsBag"; }
    void updateCardList();
    void executeGuide();
    void nextGuide();

    bool isMain_;
    Ref<UiLabel> title_;
    Ref<CardBag> bag_;
};

} // namespace modules::petCard
