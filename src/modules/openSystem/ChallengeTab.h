// The tabs of the challenge window, and from which level each is open.
#pragma once

#include <cstdint>
#include <string_view>

namespace modules::openSystem {

// The tabs of the challenge window. OPEN_PAGE_TO_INDEX names them by these numbers, and selects also one that
// is not open to the hero yet.
struct ChallengeTab {
    enum : int32_t { STORY, DICE_BOARD, RANKING, DEMON_RECORD, CARD_DREAM, ROOMS };

    std::string_view label;
    int32_t level; // from which it is open

    static const ChallengeTab& of(int32_t number);
    // For a link that everybody sees. When the tab is not open, a hint names its level.
    static bool mayVisit(int32_t number);
};

} // namespace modules::openSystem
