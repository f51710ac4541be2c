// What the scene asks of other features. Each of them fills in its answer when it is registered; as long as
// there is none, the one given here holds.
#pragma once

#include <cstdint>
#include <functional>

namespace modules::scene {

struct Neighbours {
    Neighbours() = delete;
    template <class Call>
    using Slot = std::function<Call>;

    // The first map is there: what is new may be announced.
    inline static Slot<void()> showUpdateTip = [] {};
};

} // namespace modules::scene
