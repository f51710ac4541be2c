// What a step of a script can do while it is played: let frames pass and wait for a condition.
#pragma once

#include <cstdint>
#include <functional>
#include <string_view>

namespace platform {
class Runtime;
}

namespace platform::script {

// How long a step waits for what it is aimed at, in milliseconds.
inline constexpr int64_t patience = 10'000;

class Player {
public:
    virtual Runtime& runtime() = 0;
    virtual void frame() = 0;
    // Runs frames until the condition holds. False when the time is over first.
    virtual bool until(const std::function<bool()>& condition, int64_t milliseconds = patience) = 0;
    void pass(int64_t milliseconds) {
        until([] { return false; }, milliseconds);
    }
    // Plays other steps as a part of this one, one on each line: play("tap loginButton").
    virtual void play(std::string_view lines) = 0;

protected:
    ~Player() = default;
};

} // namespace platform::script
