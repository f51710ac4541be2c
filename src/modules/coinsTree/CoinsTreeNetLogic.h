// The requests of the money tree. Their answers fill CoinsTreeData and raise CoinsTreeActionEvents.
#pragma once

#include <cstdint>

namespace framework {
class Application;
}

namespace modules::coinsTree {

namespace CoinsTreeNetLogic {

inline constexpr int32_t ALL_FRIENDS = 0;

void getExpLevel(int32_t ownerId);
void getSelfInfo();
void getFriendWateringInfo();
void getRecord(int32_t ownerId, int32_t page, int32_t pageSize); // pages count from 1
void getCoins(int32_t shakes);                                   // 1 or 10
void watering(int32_t ownerId);                                  // or ALL_FRIENDS
void getFruit();

} // namespace CoinsTreeNetLogic

void addCommands(framework::Application& application);

} // namespace modules::coinsTree
