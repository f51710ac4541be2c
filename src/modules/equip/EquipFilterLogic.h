// Which of the hero's items and which recipes the forge lists, and which of them a page can take.
#pragma once

#include "stores/BagCustomItems.h"

#include <array>

namespace modules::equip {

using ItemIds = std::vector<int32_t>;

// The slots of weapons and armour, in the order of the recipe tabs.
inline constexpr std::array<int32_t, 6> EQUIP_TYPE = {
    stores::RoleEquipType::WEAPON_POS, stores::RoleEquipType::HELMET_POS,
    stores::RoleEquipType::ARMOR_POS,  stores::RoleEquipType::TROUSERS_POS,
    stores::RoleEquipType::SHOSE_POS,  stores::RoleEquipType::GAUNTLETS_POS};

namespace EquipFilterLogic {

// Worn items come first, then those of the bag in its order.
ItemIds getQHData(); // weapons and armour
ItemIds getJewelryArr();
ItemIds getSocketData(); // both
ItemIds getStoneArr();
ItemIds getAttackStone(); // the gems that can be assembled

bool isCanQH(const config::ItemVo& item);
bool isCanJH(const config::ItemVo& item);
bool isCanSJ(const config::ItemVo& item);
bool isCanJC(const config::ItemVo& item); // beside what lies on the inherit page
bool isCanCZ(const config::ItemVo& item);
bool isEquipCanXQ(const config::ItemVo& item);
bool isCanXQ(const config::ItemVo& gem); // into the item that was put into the window last
bool isCanZQ(const config::ItemVo& item);

} // namespace EquipFilterLogic

// The recipes that are open to the hero's sex and level. Both lists ascend.
namespace DcFilterLogic {

std::vector<int32_t> getDcConfigList(int32_t position); // the build levels of a slot
std::vector<int32_t> getDcListItems(int32_t position, int32_t level);

} // namespace DcFilterLogic

} // namespace modules::equip
