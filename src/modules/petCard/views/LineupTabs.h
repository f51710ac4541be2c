// The pages at the right of the lineup.
#pragma once

#include "modules/petCard/CardBag.h"
#include "widgets/View.h"

namespace modules::petCard {

// What the lineup adds to the hero's attributes.
class BasePropertyPage final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    void refresh() override;

    std::vector<Ref<UiLabel>> values_;
};

// The cards that can be put to work: main types, owned or not, or resting vice cards.
class LineupBag final : public LivePage {
public:
    enum class Kind { main, vice };
    LineupBag(const Area& area, Kind kind) : LivePage(area), isMain_(kind == Kind::main) {}
    void construct() override;

private:
    CardCellRules cellRules();
    int32_t guideStep() const;
    std::string_view guideName() const { return isMain_ ? "MainCardBag" : "CardsBag"; }
    void refresh() override;
    void executeGuide();
    void nextGuide();

    bool isMain_;
    Ref<UiLabel> title_;
    Ref<CardBag> bag_;
};

} // namespace modules::petCard
