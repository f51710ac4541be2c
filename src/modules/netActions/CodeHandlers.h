// One signal for each code of a message that many features share. A feature listens to its own codes in its
// registering function:
//
//     SmallActions::handlers[PlayerSmallActionType::MSG_SKILL_SCORE_RECE].on(&application, setScore);
#pragma once

#include "platform/core/Signal.h"

#include <map>

namespace modules::netActions {

template <class... Args>
class CodeHandlers {
public:
    platform::Signal<Args...>& operator[](int32_t code) { return signals_[code]; }

    void tell(int32_t code, const Args&... args) const {
        if (const auto found = signals_.find(code); found != signals_.end()) found->second(args...);
    }

private:
    std::map<int32_t, platform::Signal<Args...>> signals_;
};

} // namespace modules::netActions
