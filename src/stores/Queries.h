// The questions that most features put to the stores.
#pragma once

#include <cstdint>

namespace config {
struct ItemVo;
struct PlayerVo;
} // namespace config

namespace stores {

// 0 outside the world.
int32_t heroLevel();
// How many items of a type the bag holds, over all stacks.
int32_t countInBag(int32_t itemType);
// An item in the bag or on the hero; null if he has none with this id.
config::ItemVo* ownItem(int32_t id);
// The record of a player, pet or NPC in the hero's view; null if there is none.
config::PlayerVo* roleInView(int32_t id);

} // namespace stores
