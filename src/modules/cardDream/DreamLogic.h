// The rules of the card dream: when a fight or a purchase may be requested, and how a battle ended.
#pragma once

#include "net/messages/CardBattleMessages.h"

#include <optional>

namespace modules::cardDream::DreamLogic {

inline constexpr int32_t ITEMTYPE = 610009;     // adds one challenge
inline constexpr int32_t GIVEBOSSITEM = 500094; // summons a boss

// Whether the hero has a main card and a challenge left. Shows the reason when he has not.
bool mayFight();

// The mall price of an item in ingots; none when the mall does not sell it.
std::optional<int64_t> mallPrice(int32_t itemType);
// Whether the bag, and ingots for the rest, cover this many items. Shows a hint when they do not.
bool canPay(int32_t itemType, int64_t count);
// Up to the maximum; 0 while the server has not told the count.
int64_t missingChallenges();

// "2020-03-05-08:07" in local time.
std::string eventTime(uint32_t epochSeconds);

// A card type that deals a boss a multiple of its damage.
struct Counter {
    int32_t cardType = 0, multiple = 0;
    bool operator==(const Counter&) const = default;
};
std::vector<Counter> countersOf(int32_t bossType);

// Steps give the attacker's value and the defender's; this picks the one of a side.
int32_t byRole(const net::PokerFightReceVo& side, net::PokerStepVo::Both values);
// The side whose health is gone at a FINISH step, or else the attacker, who ran out of rounds.
bool hasLost(const net::PokerFightReceVo& side, const net::PokerStepVo& finish);
// The health that the opponent has lost. It is 0 unless the battle ends with a FINISH step.
int64_t damageDealt(const net::PokerFightReceVo& opponent, const net::PokerStepVo* lastStep);
// Markup for a fight that left the boss standing.
std::string consolation(bool ownBoss, const net::PokerStepVo* lastStep);

} // namespace modules::cardDream::DreamLogic
