// The bonuses that switch on when all six pieces of jewelry reach a strength or a colour, for the hero and
// for the player whose details are shown.
#pragma once

#include "stores/BagCustomItems.h"

#include <array>

namespace modules::bag::JewelryLogic {

// The left column of the panel from top to bottom, then the right one.
inline constexpr std::array<int32_t, 6> equipType = {
    stores::RoleEquipType::NECKLACE_POS,    stores::RoleEquipType::STAMP_LEFT_POS,
    stores::RoleEquipType::RING_LEFT_POS,   stores::RoleEquipType::JADE_POS,
    stores::RoleEquipType::STAMP_RIGHT_POS, stores::RoleEquipType::RING_RIGHT_POS};

// A bonus's id is that of its group plus a number from 1 to BONUS_COUNT.
inline constexpr int32_t STRENGTH_GROUP = 1700, COLOUR_GROUP = 1600, BONUS_COUNT = 5;

enum class Wearer { hero, inspectedPlayer };

// The strength or colour that the bonus needs; 0 if there is no such bonus.
int32_t threshold(int32_t bonusId);
// How many of the six positions are empty or fall short of it. With 0 the bonus is reached.
int32_t missingPieces(int32_t bonusId, Wearer wearer);
std::string conditionText(int32_t bonusId);
// The name of the bonus's picture, lit or not, without folder and style.
std::string skinOf(int32_t bonusId, Wearer wearer);

} // namespace modules::bag::JewelryLogic
