// The states of a figure: each has a name and a handler that begins it.
#pragma once

#include <functional>
#include <map>
#include <string>

namespace engine {

// How a state begins.
struct StateVars {
    bool reset = false;     // the clip starts again even when it runs already
    bool initDeath = false; // lies there dead, without dying first
};

class SimpleState {
public:
    using Handler = std::function<void(uint32_t dir, StateVars vars)>;

    void regState(std::string_view name, Handler handler) {
        states_.insert_or_assign(std::string(name), std::move(handler));
    }
    // Only states that were registered begin. The handler reads the new name already.
    void active(std::string_view name, uint32_t dir, StateVars vars = {}) {
        const auto state = states_.find(name);
        if (state == states_.end()) return;
        current_ = name;
        const Handler handler = state->second;
        handler(dir, vars);
    }
    const std::string& getState() const { return current_; }
    void dispose() { states_.clear(); }

private:
    std::map<std::string, Handler, std::less<>> states_;
    std::string current_;
};

} // namespace engine
