// The battles of the card dream. Each side has one pool of health. Its cards take turns in front, and each
// opens its turn with its battle skill.
#pragma once

#include "net/messages/CardBattleMessages.h"

namespace world::dream {

struct BattleReport {
    std::vector<platform::Ref<net::PokerStepVo>> steps; // the last is FINISH
    int32_t defenderHp = 0;
};
// Plays rounds until a side has no health left or the rounds are used up. The same sides give the same
// battle.
BattleReport playBattle(const net::PokerFightReceVo& attacker, const net::PokerFightReceVo& defender);

} // namespace world::dream
