// A player's pet cards, which the lineup, the lottery and the pearls share.
#pragma once

#include "net/messages/PetCardMessages.h"
#include "world/Feature.h"

#include <set>

namespace world {

using Card = net::PetCardVo;
using CardRequest = net::PetCardSendVo;

inline constexpr int32_t CARD_SPACE = 80; // resting vice cards

struct PetCards {
    std::map<int32_t, Ref<Card>> cards; // by id; each player's begin at 1
    std::set<int32_t> everOwned;        // types
    int32_t lastId = 0, team = 0;
};

Ref<Card> findCard(Player& player, int32_t id); // null when he has none
bool isMainCard(const Card& card);
int32_t restingViceCards(Player& player);

// A star of 0 is the type's first one. The first card also brings the pet that the cards strengthen.
Ref<Card> giveCard(Player& player, int32_t type, int32_t level = 1, int32_t star = 0);
void removeCard(Player& player, int32_t id);
// Works out the card's values anew and sends it, with the pet.
void updateCard(Player& player, const Ref<Card>& card);
// The player's pet with the values that its growth and his lineup give; null before his first card.
Ref<config::PetVo> ratedPet(Player& player);

// Answers a request with its own data and the handler's result, of which 0 is success.
void answerCards(World& world, int32_t action, std::function<int32_t(Player&, const CardRequest&)> handler);
void sendCardAnswer(Player& player, int32_t action, const Params& data,
                    const std::vector<int32_t>& params = {}, int32_t result = 0);

} // namespace world
