// The pop-ups of the ranking challenge.
#pragma once

namespace modules::challenge {

// Counts 3, 2, 1 and starts the duel; at once, if another page replaces it.
void showDuelCountdown();
// Shows the stored result, and takes the hero out of the arena.
void showDuelResult();
void showBattleReport();

} // namespace modules::challenge
