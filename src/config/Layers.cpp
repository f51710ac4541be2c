/*
 * Finds a layer by its child position, so the children of Common::game must stand in the order of
 * the constants.
 */
#include "config/Layers.h"

#include "config/Common.h"
#include "platform/display/Container.h"

namespace config {

platform::Container* Layers::get(int32_t index) {
    if (!Common::game || index >= Common::game->numChildren()) return nullptr;
    // A child that is not a container also gives null.
    return dynamic_cast<platform::Container*>(Common::game->getChildAt(index));
}

} // namespace config
