// What the login asks of a feature that fills in its answer when it is registered; as long as there is none,
// the one given here holds.
#pragma once

#include <functional>

namespace modules::login {

struct Neighbours {
    Neighbours() = delete;

    // A map is not in the small package that is installed: the player has to get the whole one.
    inline static std::function<void()> askFullPackage = [] {};
};

} // namespace modules::login
