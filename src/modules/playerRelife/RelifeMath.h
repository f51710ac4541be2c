// Rules of death and revival: who the killer was, where the hero comes back, and what it costs.
#pragma once

#include <cstdint>
#include <optional>
#include <string>

namespace config {
struct DeadVo;
}

namespace modules::playerRelife {

// The mode of a revive request.
enum class Payment : int32_t { nothing = 0, item = 1, ingots = 2 };

namespace RelifeMath {

inline constexpr int32_t ITEM = 610005, MONEY = 10;

// Plain texts. There is no record when he died while he was away. The killer is empty when none is named.
std::string getKiller(const config::DeadVo* death);
std::string getRelifeAddress(const config::DeadVo* death);

bool isFreshman();      // revives for nothing
bool isSpecialRelife(); // escorts a guild's cart, and always revives in place
// How the hero would pay: an item goes before ingots. Empty when he has neither.
std::optional<Payment> payment();

} // namespace RelifeMath

} // namespace modules::playerRelife
