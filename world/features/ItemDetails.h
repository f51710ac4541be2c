// Items that belong to no player, such as mail attachments and goods on the market.
#pragma once

#include "world/World.h"

namespace world {

// From now on clients can ask for the details of this item by its id.
void offerDetails(World& world, const Ref<config::ItemVo>& item);

} // namespace world
