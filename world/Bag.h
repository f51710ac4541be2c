// What the players of the game server carry, and what they do with it.
#pragma once

#include "world/GameServer.h"

namespace world {

struct Bag {
    static constexpr int32_t IN_BAG = 47; // an item's position; those that are worn have their slot's number

    // Answers all requests about items.
    static void attach(GameServer& server);

    // Puts items into a player's bag and tells him.
    static void give(Player& player, int32_t type, int32_t amount = 1, int32_t position = IN_BAG);
};

} // namespace world
