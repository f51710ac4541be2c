/*
 * Brings the server's news about roles into the stores and onto the figures in the scene. A role
 * that appears is turned into a fresh record, adjusted to its kind and raised as PLAYER_ENTERMAP;
 * the other commands change single fields of records by id, or replace an immortal rank. Names are
 * redrawn from what is stored, so the stores are changed first and the figure, if there is one,
 * afterwards.
 */
#include "modules/game/RoleCommands.h"

#include "config/RoleTypesConfig.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UiEvent.h"
#include "engine/Animal.h"
#include "framework/Application.h"
#include "modules/clique/CliqueLogic.h"
#include "modules/djinni/DjinniNetAction.h"
#include "modules/guild/UnityCommands.h"
#include "modules/login/LoginData.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/RoleEvents.h"
#include "modules/scene/SceneLogic.h"
#include "net/messages/CharacterMessages.h"
#include "net/messages/LoginMessages.h"
#include "stores/BagLinks.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/FlyRoles.h"
#include "stores/FriendCustomRoles.h"
#include "stores/Hero.h"
#include "stores/PetCustomRoles.h"
#include "widgets/LinkManagers.h"

#include <algorithm>

namespace modules::game {

using config::PlayerVo;
using config::RoleTypesConfig;
using config::UiEvent;
using framework::Value;
using platform::make;
using platform::Ref;
using scene::RoleCanvas;
using scene::SceneLogic;
using stores::CustomPools;

namespace {

// The altars of the guild contests belong to no camp.
constexpr int32_t powerless[] = {9201, 9218, 9219, 9220};

// Copies what is read alike for every kind of role. The numbered params have no names of their
// own: param3 is the guild, param5 the post in it. param6 and param7 are left to
// playerInfoCommand, which reads them as team and leader for players only.
Ref<PlayerVo> recordOf(const net::PlayerInfoReceiveVo& told) {
    const auto role = make<PlayerVo>();
    role->id = told.id;
    role->face = told.face;
    role->level = told.level;
    role->mapId = told.mapId;
    role->tileX = told.tileX;
    role->tileY = told.tileY;
    role->dir = told.dir;
    role->createEffectType = uint32_t(told.createEffectType);
    role->sex = told.sex;
    role->job = told.job;
    role->hp = uint32_t(told.hp);
    role->maxHp = uint32_t(told.maxHp);
    role->mp = uint32_t(told.mp);
    role->maxMp = uint32_t(told.maxMp);
    role->power = uint32_t(told.power);
    role->pk = told.pk;
    role->pkModel = told.pkModel;
    role->type = told.type;
    role->unityId = told.param3;
    role->ownerid = uint32_t(told.ownerid);
    role->unityJob = told.param5;
    // The server's mark "#*#" stands for no guild name and must not reach the screen, so it
    // becomes an empty text.
    role->unityName = told.unityName == "#*#" ? "" : told.unityName;
    role->name = told.name;
    role->weapon = uint32_t(told.weapon);
    role->setMountType(told.mountType);
    // Values up to 2 leave the record's skin as it is; 3 is the first that sets one.
    if (told.param11 > 2) role->setSkin(told.param11);
    role->feel = told.feel;
    return role;
}

// The field is found by its name as text, so the compiler does not notice a misspelt one; it has
// to match the record's field.
void updateRole(int32_t id, std::string_view field, const Value& value) {
    CustomPools::customRoles().update(id, field, value);
}

// A role may have a record but no figure in the scene; then there is nothing to redraw.
void redrawName(int32_t id) {
    if (auto* const shown = RoleCanvas::figure<engine::Animal>(id)) shown->updateName();
}

// The hero's record is there also on the way to another map, when he has no figure.
void renameGuild(int32_t guild, const std::string& name) {
    const auto& roles = CustomPools::customRoles();
    // The loop walks a copy of the ids, so a change of the store by an update or by a listener
    // does not disturb it.
    for (const int32_t id : platform::Ids::List(*roles.getIds())) {
        const auto* const record = roles.getObject<PlayerVo>(id);
        // recordOf fills unityId for every kind of role, so the guild's number alone does not make
        // a player; the kind is checked as well.
        if (!record || record->unityId != guild || RoleTypesConfig::anislsy(id) != RoleTypesConfig::PLAYER)
            continue;
        updateRole(id, "unityName", name);
        scene::UnityAction::tell(scene::UnityAction::CHANGE, id);
    }
}

// The order is compared before the level, so a step from order 1, level 10 to order 2, level 1
// counts as ORDER and not as LEVEL. With both equal the answer is BLESS, and without an earlier
// rank INIT.
djinni::FlyRoleType getFlyRoleType(const net::FlyRoleVo* before, const net::FlyRoleVo& now) {
    using djinni::FlyRoleType;
    if (!before) return FlyRoleType::INIT;
    if (before->order != now.order) return FlyRoleType::ORDER;
    return before->level != now.level ? FlyRoleType::LEVEL : FlyRoleType::BLESS;
}

void playerInfoCommand(const net::PlayerInfoReceiveVo& told) {
    const auto role = recordOf(told);
    const auto kind = RoleTypesConfig::anislsy(role->id, role->job);
    if (kind == RoleTypesConfig::PLAYER) {
        role->teamId = told.param6;
        role->teamLeaderId = told.param7;
    } else if (kind == RoleTypesConfig::MOUNST) {
        // The suffix is added to the fresh record before it is raised, so the receivers get the
        // finished name. The altars lose their camp only if they are not clique bosses.
        if (clique::CliqueLogic::isCliqueBoss(role->type))
            role->name += "的邪影";
        else if (std::ranges::count(powerless, role->type))
            role->power = 0;
    }
    // In the city war pets are left out: the record is dropped here and no event tells of them.
    if (SceneLogic::isCityWarScene() && RoleTypesConfig::anislsy(role->id) == RoleTypesConfig::PET) return;
    net::raise(config::PlayerActionEvents::PLAYER_ENTERMAP, role);
}

// A pet's new name, or a role's new guild.
void renameCommand(const net::RenameReceVo& told) {
    if (told.action == net::RenameReceVo::MSG_PETRENAME) {
        stores::CustomPools::petCustomRoles().update(told.id, "name", told.newName);
        stores::AnimalLinkManage::updatePet(told.id);
        // The figure's data receive the name before updateName, which would otherwise draw the old
        // one. A pet without a figure or without data is changed in the stores only.
        if (auto* const pet = RoleCanvas::figure<engine::Animal>(told.id); pet && pet->data()) {
            pet->data()->name = told.newName;
            pet->updateName();
        }
    } else if (told.action == net::RenameReceVo::MSG_ANIMAL_RENAME) {
        // param1 is the role and param2 the new guild. Both fields are written before followHero
        // and the redrawing, so neither meets a new name beside an old id.
        updateRole(told.param1, "unityName", told.newName);
        updateRole(told.param1, "unityId", told.param2);
        guild::followHero();
        redrawName(told.param1);
    }
}

// A player or a guild was renamed.
void renameInfoCommand(const net::RenameInfoReceVo& told) {
    // Any result but 0 means that nothing was renamed, so the stores, the figures and the linked
    // views all stay as they are.
    if (told.sResult != 0) return;
    const auto id = int32_t(told.nId);
    if (told.sAction == net::RenameInfoReceVo::ROLE) {
        updateRole(id, "name", told.szNewName);
        redrawName(id);
        stores::CustomPools::friendCustomRoles().update(id, "name", told.szNewName);
        // The hero's name is also kept in the login data, outside the role stores, and has to
        // follow separately.
        if (id == stores::heroId()) login::LoginData::serverSelectLoginName = told.szNewName;
    } else if (told.sAction == net::RenameInfoReceVo::UNITY) {
        renameGuild(id, told.szNewName);
    }
    widgets::RenameLinkMange::updateRename(told);
}

void roleExtendCommand(const net::RoleExtendReceVo& told) {
    if (told.sResult != 0 || told.sAction != net::RoleExtendReceVo::SYNC_USERDATA_TYPE_MARRY) return;
    const auto id = int32_t(told.nUserid);
    updateRole(id, "mateId", told.nTargetid);
    // The mate's name may be missing from the message; then only the id changes and the stored
    // name stays.
    if (!told.nStrs.empty()) updateRole(id, "mateName", told.nStrs[0]);
}

// A player's immortal rank, which stands before his name.
void flyRoleCommand(Ref<net::FlyRoleVo> rank) {
    constexpr uint32_t levelsInOrder = 10;
    // Folds a running level into 1 to 10 within its order: 10 stays 10, 11 becomes 1 and 20
    // becomes 10. Level 0 is left out, since 0 - 1 wraps around in unsigned arithmetic and would
    // come out as 6.
    if (rank->level > 0) rank->level = (rank->level - 1) % levelsInOrder + 1;
    const auto id = int32_t(rank->userId);
    // The comparison must come before add, which puts the new rank in the store; afterwards the
    // earlier one could no longer be told from it.
    const djinni::FlyRoleType change = getFlyRoleType(CustomPools::flyRoles().getVoById(id), *rank);
    CustomPools::flyRoles().add(rank);
    if (RoleTypesConfig::anislsy(id) == RoleTypesConfig::PLAYER) redrawName(id);
    if (id == stores::heroId()) djinni::heroRankChanged(change);
}

} // namespace

void addRoleCommands(framework::Application& application) {
    application.addCommand(config::PlayerActionEvents::PLAYER_ENTERMAP_COMMAND, playerInfoCommand);
    application.addCommand(UiEvent::MSG_RENAME, renameCommand);
    application.addCommand(UiEvent::MSG_RENAMEINFO_COMMAND, renameInfoCommand);
    application.addCommand(UiEvent::MSG_ROLEEXTEND_COMMAND, roleExtendCommand);
    application.addCommand(UiEvent::MSG_FLYROLE_COMMAND, flyRoleCommand);
}

} // namespace modules::game
