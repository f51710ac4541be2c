// The pop-ups before and after a duel, in the ranking challenge and in the tournament.
#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

namespace modules::challenge {

// Counts three seconds down and then calls `begin`, also when another pop-up has hidden the numbers.
void showDuelCountdown(std::string timerName, std::function<void()> begin);

struct DuelResult {
    static constexpr std::string_view WIN = "WinSkin", LOSE = "LoseSkin", PEACE = "PeaceSkin";
    struct Side {
        std::string name;            // plain text
        int32_t face = 0;            // 0: no portrait
        std::string_view badge = {}; // one of the three above, or none
    };

    Side own, opponent;
    std::string reward; // markup
    std::string buttonLabel;
    // Called by the button, or after eleven seconds.
    std::function<void()> leave;
};
void showDuelResult(DuelResult result);

} // namespace modules::challenge
