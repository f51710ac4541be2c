// A lite package lacks resources; config::LiteHandler finds what stands in for them. Where nothing can, the
// player is offered the full package.
#pragma once

#include "platform/core/Callback.h"

namespace modules::update {

struct LitePackage {
    LitePackage() = delete;

    // Whether a map is among what the installed package lacks. The number is that of its folder.
    static bool lacksScene(int32_t scene);

    // Asks, and fetches the package. `complete` is called when it is in and the player is back at the login.
    // Whoever declines plays on or, when he cannot do without (`isFours`), leaves the game.
    static void fix(platform::Callback<> complete = {}, bool isFours = false);
};

} // namespace modules::update
