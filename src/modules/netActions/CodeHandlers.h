// Several messages carry a code that says what they are about, and most codes belong to some feature. A
// feature enters its codes when it is registered, and hears of them from then on.
//
//     SmallActions::handlers().on(PlayerSmallActionType::MSG_SKILL_SCORE_RECE, [](const auto& answer) { … });
#pragma once

#include "platform/core/Log.h"

#include <cstdint>
#include <functional>
#include <map>
#include <string>
#include <vector>

namespace modules::netActions {

template <class... Values>
class CodeHandlers {
public:
    using Handler = std::function<void(Values...)>;

    void on(int32_t code, Handler handler) { handlers_[code].push_back(std::move(handler)); }
    void tell(int32_t code, Values... values) const {
        const auto found = handlers_.find(code);
        if (found == handlers_.end()) return;
        for (const Handler& handler : std::vector(found->second))
            platform::guarded("code " + std::to_string(code), [&] { handler(values...); });
    }
    void clear() { handlers_.clear(); }

private:
    std::map<int32_t, std::vector<Handler>> handlers_;
};

} // namespace modules::netActions
