/*
 * Brings the figures in view, and the things around them, up to date with what the events tell:
 * guild lines, mounts, weapons, bodies, drops, tap marks and numbers for healing.
 * addRoleStateCommands binds one function to each event. Those that change a figure look it up by
 * id in RoleCanvas, and return quietly if it is not there. Mounts need the most care: mountCommand
 * chooses the case, ride and hideMount act on Mount::state, and hideMount calls ride to bring a
 * mount back.
 */
#include "modules/scene/commands/RoleStateCommands.h"

#include "config/ItemRecords.h"
#include "config/LiteHandler.h"
#include "config/Pools.h"
#include "config/UnityJobType.h"
#include "config/events/PlayerActionEvents.h"
#include "engine/Actions.h"
#include "engine/EffectScene.h"
#include "engine/GameMath.h"
#include "engine/MapConfig.h"
#include "framework/Application.h"
#include "modules/scene/Hideable.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/RoleEvents.h"
#include "modules/scene/SceneLogic.h"
#include "modules/scene/ScenesCommands.h"
#include "modules/scene/fight/ShowHart.h"
#include "modules/scene/roles/AnimalLogic.h"
#include "modules/scene/roles/GroundItems.h"
#include "modules/scene/roles/NameColor.h"
#include "modules/scene/roles/Pet.h"
#include "modules/scene/roles/Player.h"
#include "net/messages/CharacterMessages.h"
#include "net/messages/CombatMessages.h"
#include "net/messages/SceneMessages.h"
#include "platform/core/Numbers.h"
#include "platform/text/Markup.h"
#include "stores/BuffRoles.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"
#include "stores/Queries.h"
#include "stores/UnityCustonRoles.h"

#include <cmath>

namespace modules::scene {

using config::PickItemVo;
using config::PlayerVo;
using platform::Point;
using platform::Ref;
using stores::CustomPools;

// --- The guild's line ---

namespace {

// Whose guild it is, which gives the line its colour.
enum Type { OWN = 1, ALLIED = 2, FOREIGN = 3, RIVAL = 4 /* allied, where guilds fight each other */ };

// The hero's own guild is tested first, so a war scene cannot make it a rival. With the hero in
// guild 7 and guild 9 joined to it, 9 is ALLIED in ordinary scenes and RIVAL in a war scene; a
// guild that has not joined is FOREIGN in both.
Type getUntiyType(int32_t unityId) {
    const PlayerVo* const hero = stores::hero();
    if (hero && hero->unityId == unityId) return OWN;
    if (!CustomPools::unityCustomRoles().isMyUnityJoin(unityId)) return FOREIGN;
    return SceneLogic::isInWarScene() ? RIVAL : ALLIED;
}

// The colours are found by type - OWN, so their order must follow the enum, and a new Type needs
// its own entry: RIVAL, 4, reads index 3. The text is escaped before it is painted, so that signs
// in a name are not read as markup while the colour itself still is.
std::string getStr(const std::string& text, Type type) {
    static constexpr std::string_view noGuild = "#*#"; // as the servers say it
    static constexpr std::string_view colours[] = {"39E639", "33CCCC", "ef3c7b", "ef3c7b"};
    return text == noGuild ? "" : NameColor::paint(colours[type - OWN], platform::escapeMarkup(text));
}

// "·" and the title, or "".
std::string getJob(const PlayerVo& player) {
    if (player.unityId == 0) return "";
    return "·" + std::string(config::UnityJobType::getUnityJobDes(player.unityJob));
}

} // namespace

std::string getUntiyName(const PlayerVo& player) {
    // Tested before the title is added, or a record without a guild name could yield a line with
    // nothing but a title.
    if (player.unityName.empty()) return "";
    return getStr(player.unityName + getJob(player), getUntiyType(player.unityId));
}

static void untiyLabelCommand(int32_t action, int32_t id) {
    const Ref<Player> player = RoleCanvas::figure<Player>(id);
    const PlayerVo* const record = stores::roleInView(id);
    if (!player || !record) return;
    const stores::CustomRoles& roles = CustomPools::customRoles();
    // The hero's own line is painted as OWN outright, without asking getUntiyType.
    if (action == UnityAction::INIT)
        player->unityLabel()->setHtmlText(
            id == roles.heroid ? getStr(record->unityName + getJob(*record), OWN) : getUntiyName(*record));
    if (action != UnityAction::CHANGE) return;
    // The colour hangs on how each guild stands to the hero's, so one change can recolour many
    // lines. All players in view are painted anew, not only the one with this id.
    for (const int32_t other : roles.getIds())
        if (const Ref<Player> shown = RoleCanvas::figure<Player>(other))
            if (const PlayerVo* const his = stores::roleInView(other))
                shown->unityLabel()->setHtmlText(getUntiyName(*his));
}

// --- Mounts ---

static void ride(Player& player, PlayerVo& record, int32_t look) {
    Mount& mount = player.mount();
    // A hidden mount only has its look noted in the record, from where hideMount takes it when the
    // mount is shown again.
    if (mount.state == MountConfig::HIDE) return record.setMountType(look);
    if (mount.state == (look == 0 ? MountConfig::IDEL : MountConfig::READING)) return;
    record.setMountType(look);
    // Depth changes only between walking and riding. A rider who gets off goes to the depth for 0;
    // one who gets on from IDEL goes to the depth of his mount, and look cannot be 0 there, since
    // the line above has returned. Changing from one mount to another while RIDERING sorts
    // nothing.
    if (mount.state == MountConfig::RIDERING && look == 0) player.sort(MountConfig::getDepth(0));
    if (mount.state == MountConfig::IDEL) player.sort(MountConfig::getDepth(look));
    player.halt();
    mount.readyRider(config::LiteHandler::mountInstead(look), uint32_t(record.dir));
    player.showMount();
}

static void hideMount(Player& player, PlayerVo& record, bool hide) {
    Mount& mount = player.mount();
    if (!hide) {
        if (mount.state == MountConfig::RIDERING) return; // he would be lifted twice
        // In the HIDE state ride would merely note the look and return, so the state goes back to
        // IDEL before ride is called.
        mount.state = MountConfig::IDEL;
        return ride(player, record, AnimalLogic::getMountFace(record.mountType()));
    }
    if (mount.state == MountConfig::HIDE) return;
    mount.hide();
    // The record keeps its mount type while the mount is hidden, since that is what brings it back
    // later. Without a mount the player was never raised, so there is no depth to take back.
    if (record.mountType() == 0) return;
    player.sort(MountConfig::getDepth(0));
    player.showTeam(record.teamType);
}

static void mountCommand(int32_t action, int32_t id, int32_t value) {
    const Ref<Player> player = RoleCanvas::figure<Player>(id);
    PlayerVo* const record = stores::roleInView(id);
    if (!player || !record) return;
    Mount& mount = player->mount();
    // What value means depends on the action: a flag for HIDE, the look for RIDER. INIT and DEAD
    // do not read it.
    const bool mustWalk = CustomPools::buffRoles().isHasBuff(id, uint32_t(AdvanceBuffManager::HIDE_MOUNT));
    switch (action) {
    case MountAction::INIT:
        if (record->mountType() == 0) return;
        mount.play();
        mount.activate(engine::Actions::IDEL, uint32_t(record->dir), true);
        if (id != stores::heroId() && !Hideable::getHideablePet(id))
            mount.hide();
        else
            player->sort(MountConfig::getDepth(record->mountType()));
        // Comes last, when the mount has been set up and the player sorted to its depth, so that
        // hideMount can lower him again.
        if (mustWalk) hideMount(*player, *record, true);
        return;
    case MountAction::HIDE:
        // Hiding is always let through, but showing only without the buff: value 0 under
        // HIDE_MOUNT leaves the mount as it is.
        if (value || !mustWalk) hideMount(*player, *record, value);
        return;
    case MountAction::RIDER:
        return ride(*player, *record, value);
    case MountAction::DEAD:
        if (mount.state == MountConfig::READING) mount.kickBack();
        return;
    }
}

// --- Weapons and bodies ---

static void playerEquipedAction(const config::PlayerEquipVo& change) {
    if (change.action != config::PlayerEquipVo::WEAPON) return;
    if (const Ref<Player> player = RoleCanvas::figure<Player>(change.playerID))
        player->updateWeapon(uint32_t(change.data));
}

static void playerAvatorCommand(const config::AvatorVo& change) {
    using config::AvatorVo;
    const auto look = int32_t(change.skin);
    // A pet is a figure of its own and is found by change.id. The other kinds belong to a player
    // and are found by ownerID.
    if (change.type == AvatorVo::PET) {
        if (const Ref<Pet> pet = RoleCanvas::figure<Pet>(int32_t(change.id))) pet->changeSkin(look);
        return;
    }
    const Ref<Player> player = RoleCanvas::figure<Player>(change.ownerID);
    if (!player) return;
    if (change.type == AvatorVo::MOUNT) MountAction::rider(change.ownerID, look);
    if (change.type == AvatorVo::PLAYER) player->body().changeSkin(look);
    if (change.type == AvatorVo::WEAPON) player->updateWeapon(change.skin);
}

// --- The ground ---

std::vector<Point> dropPlaces(Point middle, size_t count) {
    constexpr int radius = 50;
    std::vector<Point> places;
    int angle = 0; // whole degrees
    for (size_t i = 0; i < count; ++i) {
        if (i == 0) {
            places.push_back(middle);
            continue;
        }
        // The others share the full circle: with 5 items they lie at 90, 180, 270 and 360 degrees.
        // Each step is cut to whole degrees, so with 8 items the steps of 51.4 give 51, 102 and so
        // on up to 357. A single item never gets here, which also avoids dividing by 0.
        angle = int(angle + 360.0 / double(count - 1));
        const double turn = engine::deg2rad(angle);
        places.push_back(middle + Point{radius * std::sin(turn), radius * std::cos(turn)});
    }
    return places;
}

static void mapItemCommand(const net::MapItemReceiveVo& package) {
    RoleCanvas* const canvas = RoleCanvas::current();
    if (!canvas || !engine::MapConfig::instance) return;
    const Point middle = engine::MapConfig::instance->pointOf({int(package.tileX), int(package.tileY)});
    const std::vector<Point> lies = dropPlaces(middle, package.items.size());
    stores::CustomRoles& roles = CustomPools::customRoles();
    for (size_t i = 0; i < lies.size(); ++i) {
        const Ref<PickItemVo>& item = package.items[i];
        // A drop that is already known is not added twice when its package is told again. A
        // skipped item still uses up its place, so the others lie where they would have lain
        // anyway.
        if (item->type == 0 || roles.has(item->id)) continue;
        if (item->color == PickItemVo::MONEY) item->setSkin(PickItemVo::MONEY);
        item->posX = platform::toInt(lies[i].x);
        item->posY = platform::toInt(lies[i].y);
        // The record is complete and in the store before the figure is made, because MapPickItem
        // is handed only the id and the middle of the package.
        roles.add(item);
        canvas->addChild(platform::make<MapPickItem>(item->id, middle));
    }
}

static void clickSceneEffectCommand(Point point) {
    constexpr int tapEffect = 10'004;
    if (!config::Pools::effects) return;
    const auto marker =
        platform::make<engine::SimpleMagic>(config::LiteHandler::effectInstead(tapEffect), point);
    config::Pools::effects->addChild(marker);
    marker->show();
}

// --- Health and mana ---

// Somebody gains health or mana. What he loses, the hits have shown.
static void roleAttCommand(uint32_t type, int32_t id, uint32_t value) {
    using Attribute = net::UserAttType;
    using Combat = net::PlayerCombatReceiveVo;
    const auto* const role = CustomPools::customRoles().getObject<config::RoleVo>(id);
    if (!role || (type != Attribute::HP && type != Attribute::MP)) return;
    const bool isHealth = type == Attribute::HP;
    const uint32_t before = isHealth ? role->hp : role->mp;
    // The gain is measured against the record, which must therefore still hold the old value: 300
    // before and 450 now shows 150. The test also keeps the unsigned subtraction from wrapping
    // when the value has fallen.
    if (value > before)
        ShowHart::show(0, isHealth ? Combat::HP_RETURN : Combat::MP_RETURN, id, int32_t(value - before));
}

static void setFlagCommand() {} // nothing follows from it

// Each function takes the event's arguments directly, so whoever raises an event must pass the
// same types in the same order, such as action, id and value for PLAYER_MOUNT.
void addRoleStateCommands(framework::Application& application) {
    using config::PlayerActionEvents;
    application.addCommand(PlayerActionEvents::PLAYER_UNITY, untiyLabelCommand);
    application.addCommand(PlayerActionEvents::PLAYER_MOUNT, mountCommand);
    application.addCommand(PlayerActionEvents::ACTION, playerEquipedAction);
    application.addCommand(PlayerActionEvents::AVATOR, playerAvatorCommand);
    application.addCommand(PlayerActionEvents::MAP_ITEM, mapItemCommand);
    application.addCommand(PlayerActionEvents::PLAYER_ATT_HANDLER, roleAttCommand);
    application.addCommand(PlayerActionEvents::PLAYER_CLICK_SCENEN, clickSceneEffectCommand);
    application.addCommand(PlayerActionEvents::SETFLAG, setFlagCommand);
}

} // namespace modules::scene
