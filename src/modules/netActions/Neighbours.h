// What the messages ask of other features. Each of them fills in its answer when it is registered; as long as
// there is none, the one given here holds. Codes of messages have handlers of their own: see CodeHandlers.h.
#pragma once

#include <cstdint>
#include <functional>
#include <string>

namespace modules::netActions {

struct Neighbours {
    Neighbours() = delete;
    template <class Call>
    using Slot = std::function<Call>;

    // One of the hero's pets has a new name.
    inline static Slot<void(int32_t petId, const std::string& name)> petRenamed = [](int32_t,
                                                                                     const std::string&) {};
    // The hero's mount, or a pet of his, has another look. Whether it is out, so that it is to be seen.
    inline static Slot<bool(int32_t look)> mountLook = [](int32_t) { return true; };
    inline static Slot<bool(int32_t petId, int32_t look)> petLook = [](int32_t, int32_t) { return true; };

    // How many of the day's activities are going on now.
    inline static Slot<int32_t()> runningActivities = [] { return 0; };
};

} // namespace modules::netActions
