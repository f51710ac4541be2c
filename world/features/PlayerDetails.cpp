// Looking at another player, his pet and his mount.

#include "net/messages/PetMessages.h"
#include "world/Feature.h"
#include "world/features/PetCards.h"

namespace world {

namespace {

using config::PetVo;

// The record is a copy because the action and the owner's id are meant for this viewer only;
// setting them on the original would change the other player's animal.
void sendAnimal(Player& viewer, const Player& owner, const PetVo& animal, PetVo::Action action) {
    viewer.send<net::PetDetailRece>(Protocol::MSG_PET_INFO_ALL, [&](auto& vo) {
        vo.record = platform::copyOf(animal);
        vo.record->action = action;
        vo.record->ownerId = owner.id();
    });
}

// Only worn items are shown, as clones, so that the message shares none with their owner. The bag
// stays private.
void describe(config::PlayerDetailVo& details, const Player& player) {
    const config::PlayerVo& role = *player.role;
    for (const auto& item : player.items)
        if (item->position != IN_BAG) details.equips.push_back(item->clone());
    // Fields are copied one by one, so a new field of the role stays hidden from other players
    // until it is added here.
    details.id = role.id;
    details.name = role.name;
    details.unityName = role.unityName;
    details.mateName = role.mateName;
    details.level = role.level;
    details.sex = role.sex;
    details.face = role.face;
    details.exp = role.exp;
    details.score = role.score;
    details.jewelryScore = role.jewelryScore;
    details.maxHp = role.maxHp;
    details.maxMp = role.maxMp;
    details.attackPower = role.attackPower;
    details.defensePower = role.defensePower;
    details.crit = role.crit;
    details.defenseCrit = role.defenseCrit;
    details.hitPower = role.hitPower;
    details.dodge = role.dodge;
    details.addAtttackPower = role.addAtttackPower;
    details.addDefensePower = role.addDefensePower;
}

// The window's pages ask for nothing, so each kind of look is answered with all three records.
void look(Player& viewer, const Params& params) {
    // When the player cannot be found, the viewer gets no answer at all.
    Player* const other = findPlayer(viewer.world, params[0]);
    if (!other) return;
    // ratedPet is asked for the looked-at player, so the values follow his lineup and not the
    // viewer's. Before his first card it gives null and the pet's record is left out. The mounts
    // are searched in the plain list, as ratedPet covers only the pet.
    if (const auto pet = ratedPet(*other)) sendAnimal(viewer, *other, *pet, PetVo::ACTION_PET);
    for (const auto& animal : other->pets)
        if (animal->sortType == PetVo::MOUNT_SORT_TYPE)
            sendAnimal(viewer, *other, *animal, PetVo::ACTION_MOUNT);
    viewer.send<net::PlayerDetailReceive>(Protocol::MSG_PLAYDETAIL,
                                          [&](auto& vo) { describe(*vo.record, *other); });
}

} // namespace

void addPlayerDetails(World& world) {
    // All three actions share one handler, so whichever page is opened first, the others are
    // filled too.
    for (const int32_t action : {Small::LOOK_INFO_PLAYER, Small::LOOK_INFO_PET, Small::LOOK_INFO_MOUNT})
        world.smallAction(action, look);
}

} // namespace world
