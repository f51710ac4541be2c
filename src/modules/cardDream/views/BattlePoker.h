// The card that fights for one side of the replay, on its square picture, with all its animations.
#pragma once

#include "modules/cardDream/views/ReplayTools.h"

namespace modules::petCard {
class CardIcon;
}

namespace modules::cardDream {

class BattlePoker final : public UiPage {
public:
    // It stands in its side's corner of `frame`, and calls `entered` after its entrance.
    BattlePoker(Side side, const Area& frame, const net::PokerFightVo& card, Done entered);
    ~BattlePoker() override;
    void construct() override;

    void showCard(const net::PokerFightVo& card);
    void replace(Done done); // a white flash
    void shake(Done done);   // the lunge of an attack
    void hurt(Done done);
    void buff(Done done);
    void dead(Done done);

private:
    void enter();
    // Fades a coloured rectangle over the face in and out again.
    void flash(uint32_t colour, double peak, double riseSeconds, double fallSeconds, Done done);
    // Moves and turns the face, then brings it back.
    void jolt(Point shift, double degrees, std::string_view transition, Done done);

    Side side_;
    net::PokerFightVo card_;
    Done entered_;
    Ref<Image> picture_;
    Ref<UiPage> pivot_; // lies in the centre of the face, so that the face turns and grows around it
    Ref<petCard::CardIcon> face_;
};

} // namespace modules::cardDream
