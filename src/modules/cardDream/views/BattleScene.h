// The layer of the replay for all that flies between the two cards: attack flashes, bullets, hit numbers and
// skill names.
#pragma once

#include "modules/cardDream/views/ReplayTools.h"

#include <array>

namespace modules::cardDream {

class BattleScene final : public UiPage {
public:
    // The rectangles of the two main cards, by side.
    BattleScene(const Area& area, const std::array<Area, 2>& cards) : UiPage(area), cards_(cards) {}

    // Plays the side's attack flash, then sends a bullet to the other card.
    void attack(Side side, Done arrived);
    // Shows the number of a step beside the card that it hit or healed, if the step has one.
    void hpUpdate(Side target, const Step& step);
    void showSkill(Side side, int32_t skillId);

private:
    void shoot(Point from, const Area& target, Done arrived);

    std::array<Area, 2> cards_;
};

} // namespace modules::cardDream
