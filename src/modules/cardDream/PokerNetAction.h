// The requests of the card dream, in which pet cards fight bosses that players meet and share.
#pragma once

#include <cstdint>
#include <vector>

namespace modules::cardDream::PokerNetAction {

void fight(int32_t bossType, int32_t discovererId);
void award(int32_t awardId);
void giveBoss(); // meets a new one
// Calls other players to help against the hero's boss.
void addFight(int32_t bossType, const std::vector<int32_t>& helperIds);
void addFightCount(int32_t count = 1); // buys challenges

void getFightList();
void getAwardList();
void getBubble();     // how many fights and awards wait
void getActive();     // the event's title and time
void getFightCount(); // challenges left
void getFriendList();
void getUnityList();
void getExplainList();

} // namespace modules::cardDream::PokerNetAction
