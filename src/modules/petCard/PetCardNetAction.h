// The requests about pet cards, the lottery and pearls. Their answers are handled in PetCardCommands.cpp.
#pragma once

#include <cstdint>
#include <vector>

namespace modules::petCard::PetCardNetAction {

// Whether one that costs something, or a change of teams, waits for its answer.
bool isWaiting();

// At login: the types that the hero has had, his main cards, his vice cards and the current team.
void requestLists();

// A position is the team index * 10 + the slot.
void requestChangeTeamIndex(int32_t team);
// Both return false when nothing was sent, because another one waits for its answer.
bool requestMainWork(int32_t cardId);
bool requestViceWork(int32_t cardId, int32_t position);
void requestMainRest();
void requestViceRest(int32_t position);
void requestChangeCard(int32_t cardId, int32_t from, int32_t to);

void requestUpLevel(int32_t cardId, const std::vector<int32_t>& materials);
void requestUpStarByCard(int32_t cardId, const std::vector<int32_t>& materials);
void requestUpStarByItem(int32_t cardId);

// Tiers count from 1.
void requestLotteryDraw(int32_t tier, bool ten);
void requestLotteryInfo();

// `pearlId` is the id of a bag item.
void requestSmeltBead(int32_t cardId);
void requestEmbedBead(int32_t cardId, int32_t pearlId);
void requestTakeOutBeads(int32_t cardId, const std::vector<int32_t>& slotValues);
void requestUpLevBead(int32_t pearlId);

} // namespace modules::petCard::PetCardNetAction
