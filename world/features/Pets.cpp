// The list of a player's pets and mounts, and their details.

#include "net/messages/ItemMessages.h"
#include "net/messages/PetMessages.h"
#include "world/Feature.h"

namespace world {

using net::ItemSendVo;

namespace {

// From the next map on, a pet follows its owner while its main card is at work.
void takeAlong(Player& player) {
    // Mounts are skipped. A pokerId of 0 means that no main card is at work, and the companion
    // then leaves.
    for (const auto& pet : player.pets) {
        if (pet->sortType != config::PetVo::PET_SORT_TYPE) continue;
        if (pet->pokerId == 0) {
            // Clearing the field and keeping the old value in one step makes the vanishing go out
            // once; later calls find null and send nothing.
            const auto companion = std::exchange(player.companion, nullptr);
            if (companion) player.world.scene->vanish(placeOf(player), companion->id);
            return;
        }
        // An existing companion is filled anew and not replaced, so repeated calls keep the same
        // object.
        if (!player.companion) player.companion = make<config::PetVo>();
        const auto& companion = player.companion;
        companion->id = pet->id;
        companion->ownerid = uint32_t(player.id());
        companion->name = pet->name;
        companion->face = pet->dwLookface;
        companion->hp = companion->maxHp = 100;
    }
}

} // namespace

void addPets(World& world) {
    world.loginAction(Login::MSG_LOGIN_ACTION_QUERYEUDEMONLIST, [](Player& player) {
        player.send<net::PetEudemonAction>(Protocol::MSG_PET_EUDEMON,
                                           [&](auto& vo) { vo.pets = player.pets; });
    });
    world.answer<ItemSendVo>(
        Protocol::OPERATE_ITEMS, ItemSendVo::ANIMALINFO, [](Player& player, const auto& request) {
            // The id may come in the first child entry or in param1. A missing or zero child falls
            // back to param1, and an id that matches no animal gets no answer.
            const bool listed = !request.itemChildSendVos.empty() && request.itemChildSendVos[0].id;
            const int32_t id = listed ? request.itemChildSendVos[0].id : request.param1;
            for (const auto& pet : player.pets)
                if (pet->id == id)
                    player.send<net::PetDetailRece>(Protocol::MSG_PET_INFO_ALL,
                                                    [&](auto& vo) { vo.record = pet; });
        });
    // Clearing the companion first makes takeAlong build a new one, or send no vanishing when no
    // main card is at work.
    world.onLogin([](Player& player) {
        player.companion = nullptr;
        takeAlong(player);
    });
    world.onEnterMap(takeAlong);
}

} // namespace world
