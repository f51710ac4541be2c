// The icon that pops up over the scene when the hero gains an item. Closing all windows removes them all.
#pragma once

#include <cstdint>

namespace modules::bag::BagGetManager {

// Shows nothing while a window covers the scene.
void addItem(int32_t itemType);

} // namespace modules::bag::BagGetManager
