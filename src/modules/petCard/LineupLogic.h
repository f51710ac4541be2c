// Putting cards into the lineup and taking them out. A refusal shows its hint and returns false.
#pragma once

#include "modules/petCard/PetCardLogic.h"

namespace modules::petCard::LineupLogic {

// Whether the answer to a level-up, star-up or team change is outstanding. If so, the player is told to wait.
bool mustWait();

// The position of a vice slot (1 to 8) in the current team, and the card that stands there, or null.
int32_t positionOf(int32_t slot);
PetCardVo* cardInSlot(int32_t slot);
int32_t nextTeam();
void switchTeam();

// A vice card takes the first free slot; `noSlotHint` is shown when there is none.
bool putToWork(const PetCardVo& card, std::string_view noSlotHint);
bool sendToRest(const PetCardVo& card);
bool moveToSlot(const PetCardVo& card, int32_t slot);

// A card that nobody owns, with the first values of its type. Null for an unknown type.
platform::Ref<PetCardVo> previewOf(int32_t type);

} // namespace modules::petCard::LineupLogic
