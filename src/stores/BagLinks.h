// Signals for the views that show the hero's items, money, attributes, pets and mount.
//
//     follow(BagLinkManager::updateBag);   // in a LivePage
#pragma once

#include "platform/core/Signal.h"

#include <cstdint>

namespace net {
struct PlayerSmallActionReceiveVo;
}

namespace stores {

struct BagLinkManager {
    inline static platform::Signal<> updateBag; // the bag store has changed
    // The server has sent the record of an item in the bag or on the hero.
    inline static platform::Signal<int32_t> updateItem;
};

struct RoleLinkManager {
    // Any of the hero's currencies or his VIP level has changed.
    inline static platform::Signal<> updateMoney;
    // The level, experience, health or mana of the role with this id has changed.
    inline static platform::Signal<int32_t> updatePlayerInfo;
    // The hero's advanced attributes have arrived.
    inline static platform::Signal<const net::PlayerSmallActionReceiveVo&> updateRoleAdvanceProp;
    inline static platform::Signal<> updateJewelryScore;
};

struct AnimalLinkManage {
    inline static platform::Signal<int32_t> updatePet; // with the pet's id
    inline static platform::Signal<> updateMount;
    inline static platform::Signal<> updateMriage; // the mount's appearance cards
};

} // namespace stores
