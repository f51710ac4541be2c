// The numbers that the servers keep with a piece of equipment.
#pragma once

#include "config/ItemRecords.h"
#include "world/Services.h"

namespace world {

// Gives a new piece the sockets and effects of its type, and jewelry its attempts. Other items stay as they
// are.
void rollEquipment(config::ItemVo& item);
// Computes the attributes and the score. Call it after a change of type, level or gems.
void rateEquipment(config::ItemVo& item);
// The player's attribute behind the type in a table's "type * 1000000 + value"; 0 when there is none.
uint32_t attributeOf(int32_t itemAttribute);
// The combat power that goes with such attributes.
int64_t powerOf(const Bonus& bonus);
// Brings the player's attributes in line with what he wears.
void applyEquipment(Player& player);

} // namespace world
