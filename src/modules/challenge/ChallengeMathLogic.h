// The numbers, rules and log texts of the ranking challenge. Prices are in ingots.
#pragma once

#include <cstdint>
#include <string>

namespace net {
struct RodeoLogVo;
}

namespace modules::challenge::ChallengeMathLogic {

// The results of a duel, for the attacker.
inline constexpr int32_t WON = 1, LOST = 2;
inline constexpr int32_t ADD_ATTACK_PRICE = 10;

// What a duel brings the hero.
int64_t getRodeoAttackMoney(int32_t result);
int64_t getRodeoAttackExp(int32_t result);

// The VIP level from which further attacks can be bought.
int32_t getRodeoAttackVipLevel();
// Those who rank 2 to 6 cannot challenge downwards.
bool mayChallenge(uint32_t ownRank, uint32_t otherRank);

// Markup for a row of the two logs. A lost attack on the first place has none.
std::string kingLogText(const net::RodeoLogVo& fight);
std::string selfLogText(const net::RodeoLogVo& fight);

} // namespace modules::challenge::ChallengeMathLogic
