// The prices and rules of training a mount.
#pragma once

#include "widgets/Price.h"

namespace config {
struct PetVo;
}

namespace modules::mount {

// The numbers are those of the training request.
enum class TrainMode : int32_t { coins = 1, ingots = 2, fiftyIngots = 3, fiftyCoins = 4 };

namespace MountFormulaLogic {

TrainMode modeOf(bool fiftyFold, bool withIngots);
// Only these modes wait for the cooldown.
bool isPaidInCoins(TrainMode mode);
widgets::Price cost(TrainMode mode);
// A single training can also be paid with a training pill.
bool canPay(TrainMode mode);
// A preview; the server decides what the mount gains.
int64_t experience(TrainMode mode, int32_t level);

// Seconds; always 0 from the VIP level on that frees from the cooldown.
int32_t cooldownLeft(const config::PetVo& mount);
widgets::Price getClearTimeCost(int32_t seconds);
bool isFullyTrained(const config::PetVo& mount);

} // namespace MountFormulaLogic

} // namespace modules::mount
