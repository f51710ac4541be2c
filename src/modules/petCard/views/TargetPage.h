// What the level-up and star-up tabs share: the target's face with its values beside it, the row of cards
// that it is to eat, and a bar with the button.
#pragma once

#include "modules/petCard/PetCardLogic.h"
#include "modules/petCard/PetLayout.h"
#include "modules/petCard/views/CardFace.h"

namespace modules::petCard {

// A caption with a count, and a scrolling row of the chosen materials. A double tap gives one back.
class NeedCardsPage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    static double usualHeight(const PetLayout& layout);
    void showPutins(const std::string& tip, size_t maxCount);
    // Empties the cells while the request is out. The caption stays.
    void clearList();

private:
    Ref<UiLabel> caption_;
    Ref<UiHList> row_;
    size_t maxCount_ = 0;
};

class TargetPage : public UiPage {
public:
    using UiPage::UiPage;
    void construct() final;

protected:
    // The places that each tab fills itself.
    struct Places {
        Area head;      // two lines above the values
        Area lastLine;  // below them
        Area materials; // where needs_ stands
        Area bar;
    };
    virtual void addParts(const PetLayout& layout, const Places& places) = 0;
    virtual void showTarget(const PetCardVo* target) = 0;

    void addButton(const PetLayout& layout, const Area& bar, std::string label,
                   std::function<void()> pressed);
    // Sends the request, at once or when the player has agreed to the question.
    void request(bool (*send)(), const std::string& question);

    Ref<NeedCardsPage> needs_;

private:
    void showPutins();

    Ref<CardIcon> face_;
    std::vector<Ref<UiLabel>> values_;
};

} // namespace modules::petCard
