// The requests for the rankings, and the commands for their answers. A kind is one of
// stores::RankItems::Kind. Nothing is requested while the hero's level is too low.
#pragma once

#include <cstdint>

namespace framework {
class Application;
}

namespace modules::social::RankLogic {

inline constexpr int32_t ROWS = 9, DREAM_ROWS = 8; // on a page

bool ifOpenRank();
// Pages of the whole ranking, as its first page last told.
int32_t pageCount(int32_t kind);
// Requests the first two pages, unless rows of that kind are held.
void openDataHandler(int32_t kind);
// Requests a page, counted from 1, unless it is held.
void askRankInfo(int32_t kind, int32_t page);

void addCommands(framework::Application& application);

} // namespace modules::social::RankLogic
