#include "world/Registrar.h"

#include "net/messages/SmallActionMessages.h"

namespace world {

using net::Protocol;
using net::RenameInfoReceVo;

void Registrar::receive(Player& player) {
    constexpr int32_t roleName = 7;
    GameServer::tellSmallAction(player, net::PlayerSmallActionType::MSG_OPEN_CUSTOM_DIY_NOTICE, {roleName});
}

void Registrar::attach(GameServer& server, Scene& scene) {
    server.reply<net::RenameInfoSendVo>(Protocol::MSG_RENAME, [&](Player& player, const auto& wish) {
        const bool role = wish.sAction == RenameInfoReceVo::ROLE;
        bool taken = false;
        for (const auto& other : server.players())
            taken |= (role ? other->role->name : other->role->unityName) == wish.szNewName;
        if (!taken)
            for (const auto& other : server.players()) {
                if (role && other.get() == &player) other->role->name = wish.szNewName;
                if (!role && other->role->unityId == player.role->unityId)
                    other->role->unityName = wish.szNewName;
            }
        scene.tell<RenameInfoReceVo>(player.role->mapId, Protocol::MSG_RENAME, [&](auto& vo) {
            vo.sAction = wish.sAction;
            vo.sResult = taken;
            vo.nId = wish.nId;
            vo.szNewName = wish.szNewName;
        });
    });
}

} // namespace world
