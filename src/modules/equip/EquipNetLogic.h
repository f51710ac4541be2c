// The forge's requests. Each is answered by one reply, which EquipBuildCommand.h handles.
#pragma once

#include <cstdint>
#include <vector>

namespace modules::equip::EquipNetLogic {

void equipQH(int32_t itemId); // strengthens by one level
void quickEquipQH(int32_t itemId, int32_t levels);
void equipJH(int32_t itemId);                     // upgrades
void equipSJ(int32_t itemId);                     // raises the required level
void equipCZ(int32_t itemId);                     // washes equipment, or recasts jewelry
void equipCZSave(int32_t itemId);                 // keeps the result of that
void equipJC(int32_t sourceId, int32_t targetId); // inherits
void equipDC(int32_t itemType, int32_t count);    // makes

void equipXQ(int32_t itemId, int32_t gemId);                              // sets a gem
void equipDownStone(int32_t itemId, const std::vector<int32_t>& sockets); // takes them out; from 1
void stoneCombo(int32_t productType, int32_t count = 1);

void jewelryStrong(int32_t itemId, int32_t option = 0);
void jewelryClearStrong(int32_t itemId);
void jewelryResolve(int32_t itemId);

// The server answers both with the hero's cool-down attributes, which go into EquipData.
void getStrengthenCoolDown();
void clearCoolDown();

} // namespace modules::equip::EquipNetLogic
