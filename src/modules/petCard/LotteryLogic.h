// The three tiers of the card lottery: when a draw is free, and what it costs otherwise.
#pragma once

#include <cstdint>
#include <optional>
#include <string>

namespace modules::petCard {

// The values are those of the draw request.
enum class LotteryTier : int32_t { HUNDRED = 1, THOUSAND = 2, TENHOUNDRED = 3 };

namespace LotteryLogic {

// Whether the server has told of the free draws. Until then nothing can be drawn.
bool hasInfo();
uint32_t secondsUntilFree(LotteryTier tier);
// Ten draws are never free.
bool isFree(LotteryTier tier);
// In ingots, for one draw or, while the box is ticked, for ten. None when the mall does not sell the tier.
std::optional<int64_t> price(LotteryTier tier);
// The line under the tier's picture: the countdown, or the free draws.
std::string infoText(LotteryTier tier);

} // namespace LotteryLogic

} // namespace modules::petCard
