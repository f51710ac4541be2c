// A lite package lacks resources; config::LiteHandler finds what stands in for them. Where nothing can, the
// player is offered the full package.
#pragma once

#include "platform/core/Callback.h"

#include <functional>

namespace modules::update {

struct LitePackage {
    LitePackage() = delete;

    // Asks, and fetches the package. `complete` is called when it is in and the player is back at the login.
    // Whoever declines plays on or, when he cannot do without (`isFours`), leaves the game.
    static void fix(platform::Callback<> complete = {}, bool isFours = false);

    // Fetches and unpacks the package, and then calls back.
    static std::function<void(std::function<void()> done)> download;
    // Features fill these in when they are registered: leaves the servers; goes back to the login.
    inline static std::function<void()> disconnect = [] {}, loginOut = [] {};
};

} // namespace modules::update
