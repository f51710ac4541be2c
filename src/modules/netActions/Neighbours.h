// What the messages ask of other features. Each of them fills in its answer when it is registered; as long as
// there is none, the one given here holds. Codes of messages have handlers of their own: see CodeHandlers.h.
#pragma once

#include <cstdint>
#include <functional>

namespace modules::netActions {

struct Neighbours {
    Neighbours() = delete;
    template <class Call>
    using Slot = std::function<Call>;

    // How many of the day's activities are going on now.
    inline static Slot<int32_t()> runningActivities = [] { return 0; };
};

} // namespace modules::netActions
