// The frame of the pop-ups that show one card: its face and story at the left; its level, values, combos and
// skill at the right.
#pragma once

#include "modules/petCard/PetCardIcon.h"
#include "modules/petCard/PetLayout.h"
#include "widgets/AlertPage.h"

namespace modules::petCard {

class CardPopUp : public AlertRender {
public:
    enum class Look {
        foreign, // not the hero's: no partner is marked, and there are no buttons
        own,
        managed, // also says whether the card is ready for its next star
    };
    // Without a card only the frame and the buttons are shown.
    CardPopUp(CardRef card, Look look) : card_(std::move(card)), look_(look) {}
    void initUi() override;

protected:
    // Adds what stands around the card, by default the close button. It may cut room off the card's area.
    virtual void addFrame(const PetLayout& layout, Area& rest);
    virtual void addButtons(const PetLayout&, const Area& /*bar*/) {}

    CardRef card_;

private:
    void addFace(const PetLayout& layout, Area column);
    void addValues(const PetLayout& layout, Area column);
    std::string effectsText() const;

    Look look_;
};

// With one button, which runs an action and closes the pop-up. Without an action it is disabled.
class CardButtonPopUp : public CardPopUp {
public:
    CardButtonPopUp(CardRef card, std::string label, std::function<void()> action)
        : CardPopUp(std::move(card), Look::own), label_(std::move(label)), action_(std::move(action)) {}

protected:
    void addButtons(const PetLayout& layout, const Area& bar) override;
    void press();

    Ref<YellowButton> button_;

private:
    std::string label_;
    std::function<void()> action_;
};

} // namespace modules::petCard
