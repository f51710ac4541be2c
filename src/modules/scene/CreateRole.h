// Makes the figure for a record of the role store and puts it on the map; takes figures and records away
// again.
#pragma once

#include "engine/GameObject.h"

namespace modules::scene {

struct CreateRole {
    CreateRole() = delete;
    // Null when nobody knows what the role looks like.
    static platform::Ref<engine::GameObject> create(int32_t id);
};

struct ClearRole {
    ClearRole() = delete;
    static void removeRole(int32_t id); // nothing happens to one without a figure
    static void removeAll();
};

} // namespace modules::scene
