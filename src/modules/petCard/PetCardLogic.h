// The rules of pet cards: stars and levels, what may be strengthened and eaten, and the order of card lists.
// A row that the tables lack counts as a row of zeros.
#pragma once

#include "net/messages/PetCardMessages.h"

namespace modules::petCard {

using net::PetCardVo;

namespace PetCardLogic {

inline constexpr size_t MAX_MATERIALS = 10;

// The hero's card with this id, or null.
PetCardVo* card(int32_t cardId);
bool checkIsMainCard(int32_t type);

// Flying up: the stars beyond those that a type reaches by itself.
int32_t getFlyCardStar(int32_t type, int32_t star);
inline bool isFlyCarded(int32_t type, int32_t star) {
    return getFlyCardStar(type, star) > 0;
}
// "", "真", "鬼" or "神".
std::string_view namePrefix(int32_t flyLevel);
// The type's name, as "真·name" when the card has flown up.
std::string cardName(int32_t type, int32_t star);

// The hero level that opens a vice slot (1 to 8) in every team.
int32_t positionLimit(int32_t slot);
bool isSlotOpen(int32_t slot);
// Whether the hero holds as many resting vice cards as he may.
bool isCardBagFull();
// How many cards of this card's type work in its team, and by how many percent that cuts their attributes.
int32_t getHasWork(int32_t cardId);
int32_t getPropCut(int32_t count);

int32_t levelMax(const PetCardVo& card); // at its star
int64_t needExp(const PetCardVo& card);  // for its next level
// At the highest level of its star, with a full experience bar.
bool isExpFull(const PetCardVo& card);
int32_t starCap(const PetCardVo& card);
bool canUpStar(const PetCardVo& card);

// The strengthen target; null when none is chosen or the hero no longer has it.
PetCardVo* target();
// The chosen materials that the hero still has.
std::vector<int32_t> materials();
int32_t getUpStarNeedCard();
// What the next star of this card eats: "梦灵", or "[name]梦灵" where only its own type will do.
std::string starFoodName(const PetCardVo& target);
int64_t getCurEatExp();
// Whether the card may become the target or, when there is one, be eaten by it.
bool canPutin(const PetCardVo& card, bool showHint = true);
// Whether the card may become the target, whatever is chosen now. Shows why not.
bool canBeTarget(const PetCardVo& card);
// The cards that the strengthen bag offers, in its order.
std::vector<int32_t> getCanPutStrengIds();

// These return the list in order. Ties keep their order, and ids without a record come last.
// Card ids: more stars first, then the higher level, then the lower type.
std::vector<int32_t> sortViceCards(std::vector<int32_t> ids);
// Main types: more stars first, then the lower type. For the tutorial, owned ones come before all others.
std::vector<int32_t> sortMainCards(std::vector<int32_t> types, bool ownedFirst = false);

} // namespace PetCardLogic

} // namespace modules::petCard
