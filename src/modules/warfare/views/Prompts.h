// The pop-ups that lead the hero through the tournament. They wait their turn like all pop-ups that the
// server causes.
#pragma once

#include <cstdint>
#include <string>

namespace modules::warfare {

void showQuickSignIn(int32_t minutesLeft);
// Asks whether he enters his fight or gives up.
void showEntryHint(int32_t round, int32_t seconds);
// Counts three seconds down, and then tells the server that he is ready.
void showCoolDown(int32_t opponentId);

struct FightResult {
    enum Outcome : int32_t { WIN = 1, DRAW, LOSS, BYE };
    int32_t outcome = 0, opponentFace = 0, points = 0, giftMoney = 0;
    std::string opponentName;
};
void showResult(const FightResult& result);

} // namespace modules::warfare
