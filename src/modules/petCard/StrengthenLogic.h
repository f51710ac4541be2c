// Choosing the card to strengthen and what it eats, and asking for a level or a star.
#pragma once

#include "modules/petCard/PetCardData.h"
#include "modules/petCard/PetCardLogic.h"

#include <optional>

namespace modules::petCard::StrengthenLogic {

inline constexpr int32_t USEITEM = 610008; // the star pill

// These change the selection and tell the pages. A refusal shows its hint and returns false.
void reset(UpType type);
bool choose(const PetCardVo& card); // as the target or, when there is one, as a material
void replaceTarget(const PetCardVo& card);
bool releaseMaterial(int32_t cardId);
void releaseAll();
bool isChosen(int32_t cardId);

int64_t levelUpCost(); // in coins
// Whether a material has so many stars that the player is asked before it is eaten.
bool eatsPreciousCard();
// Pills that the target's next star needs, and those in the bag.
int64_t pillsNeeded();
int64_t pillsHeld();
// The ingots for the missing pills; none when the mall does not sell them.
std::optional<int64_t> missingPillsCost();
// Names the cards that the target's next star needs.
std::string starUpTip();

// The hint that says why the request cannot be sent; empty when it can.
std::string levelUpRefusal();
std::string starUpRefusal();
// These check once more, since a question may have been up meanwhile. They return whether they have sent.
bool levelUp();
bool starUp();

} // namespace modules::petCard::StrengthenLogic
