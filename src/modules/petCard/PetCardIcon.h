// The square cell of a pet card: its face, its level, a frame in the colour of its stars, and a mark while it
// stands in a lineup. What taps do is up to its owner.
#pragma once

#include "net/messages/PetCardMessages.h"
#include "platform/core/Clock.h"
#include "widgets/BaseIcon.h"
#include "widgets/Digits.h"

namespace modules::petCard {

using net::PetCardVo;
using CardRef = platform::Ref<PetCardVo>;

// The callbacks run only while the cell shows a card.
struct CardCellRules {
    std::function<void(const CardRef&)> onTap = {}, onDoubleTap = {};
    std::function<bool(const PetCardVo&)> isBright = {}; // without it every card is
    std::function<CardRef(int32_t)> cardOf = {};         // for the id that a list gives; else the hero's card
};

class PetCardIcon : public widgets::BaseIcon {
public:
    // In a paged grid it is the grid that tells a tap from a double tap.
    explicit PetCardIcon(CardCellRules rules = {}, bool inGrid = false)
        : BaseIcon(4, nullptr, nullptr, {}, inGrid), rules_(std::move(rules)), inGrid_(inGrid) {}
    void construct() override;

    const CardRef& cardVo() const { return card_; }
    // Null empties the cell. It follows the changes of the hero's own cards only.
    void showCard(CardRef card);
    void setData(uint32_t id) override;
    void clear() override;

    void clicked() override { run(rules_.onTap); }
    void doubleClicked() override { run(rules_.onDoubleTap); }

    double getWidth() const override { return bgWidth_; }
    double getHeight() const override { return bgHeight_; }

protected:
    // The end of a press. A tap is reported when no second one has followed within 200 ms.
    virtual void released();
    void onComplete() override;

    platform::Clock::Timer tapTimer_ = 0;

private:
    void run(std::function<void(const CardRef&)> action);
    void updateCard(int32_t cardId);

    CardCellRules rules_;
    bool inGrid_, held_ = false;
    CardRef card_;
    platform::Ref<platform::Picture> workMark_;
    platform::Ref<platform::DisplayObject> levelPlate_;
    platform::Ref<widgets::SmallNumb> level_;
};

} // namespace modules::petCard
