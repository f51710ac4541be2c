// The row of one side's waiting vice cards in the replay. The hero's runs from the left, the opponent's from
// the right.
#pragma once

#include "modules/cardDream/views/ReplayTools.h"

#include <deque>

namespace modules::cardDream {

class BattleItems final : public UiPage {
public:
    // The cards appear one after the other; then `entered` is called.
    BattleItems(const Area& area, Side side, std::vector<net::PokerFightVo> cards, Done entered)
        : UiPage(area), side_(side), cards_(std::move(cards)), entered_(std::move(entered)) {}
    void construct() override;

    // Whether a round that names this card changes the card in play.
    bool isCanReplace(uint32_t cardId) const;
    // Sends the row's first card into play and returns it. The vice card that it relieves joins the row's
    // end.
    net::PokerFightVo replace(Done done);

private:
    struct Cell {
        net::PokerFightVo card;
        Ref<UiPage> view;
    };
    double cellSize() const;
    double slotX(size_t slot) const;
    void append(const net::PokerFightVo& card, Done shown);
    void enterNext();

    Side side_;
    std::vector<net::PokerFightVo> cards_; // all vice cards of the side
    Done entered_;
    std::deque<Cell> cells_;
    std::optional<net::PokerFightVo> inPlay_;
};

} // namespace modules::cardDream
