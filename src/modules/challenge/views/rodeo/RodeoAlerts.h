// The pop-ups of the ranking challenge.
#pragma once

namespace modules::challenge {

// Counts 3, 2, 1 and starts the duel; at once, if another page replaces it.
void showRodeoCountdown();
// Shows the stored result, and takes the hero out of the arena.
void showRodeoResult();
void showBattleReport();

} // namespace modules::challenge
