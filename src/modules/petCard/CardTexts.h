// The texts that describe a card. The card may come from a chat link, so none of its rows has to exist.
#pragma once

#include "modules/petCard/PetCardLogic.h"

#include <array>

namespace modules::petCard::CardTexts {

// "等级：19/30".
std::string levelLine(const PetCardVo& card);
// Markup that says that the card is ready for its next star, or "".
std::string starTag(const PetCardVo& card);
// How much of the experience for the next level it has, from 0 to 1.
double expFraction(const PetCardVo& card);
// "生命：120", then mana, attack and defence. With `asGrowth` those of a main card read "生命成长：".
std::array<std::string, 4> values(const PetCardVo& card, bool asGrowth);

// Markup with a line for each combo and for the ladder bonus. Unless the card is another player's, partners
// at work and embedded pearls are marked.
std::string combos(const PetCardVo& card, bool foreign);
// Of the battle skill; "" when the type has none.
std::string skillName(const PetCardVo& card);
std::string skillDescription(const PetCardVo& card);

} // namespace modules::petCard::CardTexts
