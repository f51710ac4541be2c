// The numbers that follow from the levels of the guild and its buildings.
#pragma once

#include "modules/guild/UnityData.h"

namespace net {
struct GetUnityInfoReceiveVo;
}

namespace modules::guild::UnityMathLogic {

uint32_t net::GetUnityInfoReceiveVo::*levelField(Building building);
uint32_t levelOf(const net::GetUnityInfoReceiveVo& guild, Building building);
// How many supplies the storage holds.
int64_t getStoreGoodMax(const net::GetUnityInfoReceiveVo& guild);
// The supplies that the building's next level costs.
int64_t getUpLevelNeedNum(const net::GetUnityInfoReceiveVo& guild, Building building);

// The full health of an escort cart. Colours run from 0 (none) to 5 (orange).
uint32_t getPrivateCarMaxBlood(int32_t heroLevel, int32_t colour);
uint32_t getUnityCarMaxBlood(uint32_t guildLevel);
// Of the hero's own cart; 0 while its reward record or the guild's record is missing.
uint32_t getCurTypeCarMaxBlood();

} // namespace modules::guild::UnityMathLogic
