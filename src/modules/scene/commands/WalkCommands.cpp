// What the server tells of others' steps and places.
#include "config/ItemRecords.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "config/events/PlayerActionEvents.h"
#include "engine/Actions.h"
#include "engine/FrameConfig.h"
#include "engine/MapConfig.h"
#include "framework/Application.h"
#include "modules/scene/CreateRole.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/ScenesCommands.h"
#include "modules/scene/fight/LockSearch.h"
#include "modules/scene/roles/Hero.h"
#include "modules/scene/roles/Pet.h"
#include "modules/scene/roles/Transporter.h"
#include "net/messages/SceneMessages.h"
#include "stores/BuffRoles.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/FlyRoles.h"
#include "stores/Queries.h"

namespace modules::scene {

using config::Pools;
using engine::Actions;
using engine::Cell;
using engine::Role;
using stores::CustomPools;

namespace {

// A monster walks at the speed of its static record if that is above 0. Everybody else, and a
// monster without such a speed, gets the speed that belongs to the mount type, and an id without a
// record gets the speed for 0.
uint32_t speedOf(int32_t id) {
    const auto* const record = stores::roleInView(id);
    if (!record) return engine::FrameConfig::getSpeed(0);
    if (config::RoleTypesConfig::anislsy(id) == config::RoleTypesConfig::MOUNST)
        if (const auto* const info = Pools::staticData().monsterInfo.find(record->type);
            info && info->speed > 0)
            return uint32_t(info->speed);
    return engine::FrameConfig::getSpeed(record->mountType());
}

// Somebody walks or jumps.
void playerActiveCommand(const net::PlayerWalkReceiveVo& walk) {
    using net::PlayerWalk;
    if (!engine::MapConfig::instance) return;
    const auto id = int32_t(walk.id);
    const platform::Ref<Role> role(RoleCanvas::figure<Role>(id));
    // The dead do not move, so a step that arrives after a death is dropped.
    if (!role || role->state() == Actions::DEAD) return;
    if (walk.action == PlayerWalk::WALK) {
        const auto road = walk.getRoad();
        // The lock is told where the road ends, not the next step, so that whoever follows this
        // figure heads for its goal. What is left of the old road is cleared before the new one is
        // set.
        LockSearch::updateLock(id, road.back());
        role->clearRoad();
        role->setRoads(road, speedOf(id));
    } else if (walk.action == PlayerWalk::JUMP) {
        const Cell cell{int(walk.tileX), int(walk.tileY)};
        LockSearch::updateLock(id, cell);
        // The kind of figure decides how it jumps: a player goes to a point in pixels, a pet or a
        // cart runs to the cell. For other kinds only the lock is updated.
        if (auto* const player = dynamic_cast<Player*>(role.get()))
            player->doJump(engine::MapConfig::instance->pointOf(cell));
        if (auto* const pet = dynamic_cast<Pet*>(role.get())) pet->doRun(cell);
        if (auto* const cart = dynamic_cast<Transporter*>(role.get())) cart->doRun(cell);
    }
}

void removeFromView(const net::PlayerWalkActionReceiveVo& told, int32_t id) {
    auto& roles = CustomPools::customRoles();
    // Here tileX is no place but may be a mark that all drops of a package go at once; told.id is
    // then the package, and each drop is known by its packageID.
    if (told.tileX == told.WHOLE_PACKAGE)
        for (const int32_t drop : roles.searchPicks())
            if (const auto* const item = roles.getObject<config::PickItemVo>(drop);
                item && item->packageID == told.id)
                ClearRole::removeRole(drop);
    // The hero cannot leave his own view: every open window reads his record.
    if (!roles.has(id) || id == roles.heroid) return;
    // Buffs and flights are kept under the same id in stores of their own. They go together with
    // the figure, so that nothing is left over for a later one with that id.
    CustomPools::buffRoles().removeAll(id);
    stores::CustomPools::flyRoles().remove(id);
    ClearRole::removeRole(id);
}

void put(const net::PlayerWalkActionReceiveVo& told) {
    const platform::Ref<engine::Animal> figure(RoleCanvas::figure<engine::Animal>(told.id));
    auto* const hero = dynamic_cast<Hero*>(figure.get());
    auto* const record = figure ? dynamic_cast<config::RoleVo*>(figure->data()) : nullptr;
    // A dead figure is left where it lies. The hero is the exception and is moved even when dead.
    if (!record || !engine::MapConfig::instance || (figure->state() == Actions::DEAD && !hero)) return;
    if (auto* const role = dynamic_cast<Role*>(figure.get())) role->halt(); // first, since it ends a jump
    // putOnItsCell takes no argument, so the new cell has to be in the record before it is called.
    record->tileX = int32_t(told.tileX);
    record->tileY = int32_t(told.tileY);
    record->dir = told.prarm;
    figure->setState(Actions::IDEL, uint32_t(told.prarm));
    figure->putOnItsCell();
    // Done last, because x and y are the hero's new place in pixels only after putOnItsCell.
    if (hero) hero->kickBack(int(hero->x()), int(hero->y()));
}

// Somebody or something is gone, or stands elsewhere.
void playerActionWalkCommand(const net::PlayerWalkActionReceiveVo& told) {
    using Told = net::PlayerWalkActionReceiveVo;
    switch (told.action) {
    case Told::MSG_POS_SYNC_ACTION_DISAPPEAR:
    case Told::MSG_POS_SYNC_ACTION_LEAVEMAP:
        // For a drop the message carries the id in two parts, and tileX is the second: id 17 with
        // tileX 3 means drop 3017. For everything else told.id is already the id in view.
        return removeFromView(
            told, told.prarm == Told::PICK_ITEM ? int32_t(uint32_t(told.id) + told.tileX * 1000) : told.id);
    case Told::MSG_POS_SYNC_ACTION_SYNCHROPOS:
    case Told::MSG_POS_SYNC_ACTION_KICKBACK:
        return put(told);
    }
}

} // namespace

// Steps and jumps arrive by the first event, departures and corrected places by the second. An
// action that neither function knows has no effect.
void addWalkCommands(framework::Application& application) {
    application.addCommand(config::PlayerActionEvents::PLAYER_WALK, playerActiveCommand);
    application.addCommand(config::PlayerActionEvents::MSG_PLAYER_WALK_ACTION, playerActionWalkCommand);
}

} // namespace modules::scene
