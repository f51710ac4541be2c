// Changes of a role's numbers: they go into his record, or into the store of the feature that they belong to,
// the player is told what he gained or lost, and the views hear of it.
#pragma once

#include "modules/netActions/CodeHandlers.h"
#include "net/messages/CharacterMessages.h"

namespace framework {
class Application;
}

namespace modules::netActions {

struct Attributes {
    Attributes() = delete;

    // By attribute code, for features that show or keep the value. The listeners run after the value is
    // stored, and before any event is raised for it.
    inline static CodeHandlers<const net::UserAttVo&> handlers;
};

void addAttributeController(framework::Application& application);

} // namespace modules::netActions
