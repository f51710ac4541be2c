/*
 * Applies the player's hiding settings to figures and map effects. The queries answer for one id
 * from SetupData, the hero's fighting mode and guild, and the scene. The hide functions go through
 * the figures in view with walk(), which leaves out the hero, and change those of the right kind.
 * hidePet() asks getHideablePet() for each figure, whereas the other hide functions follow their
 * argument, so the settings must be stored before hidePet() is called.
 */
#include "modules/scene/Hideable.h"

#include "config/GameConfig.h"
#include "config/LiteHandler.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "engine/Animal.h"
#include "engine/EffectScene.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/RoleEvents.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/SceneLogic.h"
#include "stores/BuffRoles.h"
#include "stores/BuffTypes.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"
#include "stores/Queries.h"
#include "stores/SetupData.h"
#include "stores/UnityCustonRoles.h"

namespace modules::scene {

using config::PlayerVo;
using config::Pools;
using config::RoleTypesConfig;
using stores::CustomPools;
using stores::SetupData;

namespace {

bool isTower(int32_t id) {
    const PlayerVo* const record = stores::roleInView(id);
    // A tower is a monster by its id and is told apart by its type alone: 9118 to 9123 count, 9124
    // does not.
    return record && RoleTypesConfig::anislsy(id) == RoleTypesConfig::MOUNST &&
           Hideable::isHideTower(record->type);
}

bool isBigMonster(const PlayerVo& record) {
    const auto* const info = Pools::staticData().monsterInfo.find(record.type);
    // A type missing from the table counts as not big, so such a monster can be hidden.
    return info && info->monsterType > 0;
}

bool inHerosGuild(const PlayerVo& record) {
    const PlayerVo* const hero = stores::hero();
    // The id must be above 0, or two players without a guild would pass as members of the same
    // one.
    return hero && record.unityId > 0 && record.unityId == hero->unityId;
}

bool isFriendly(const PlayerVo& record) {
    const PlayerVo* const hero = stores::hero();
    // Who is a friend depends on the hero's mode, and without a hero peace is assumed. In peace
    // that is everyone not in FREEDOM mode; in the modes not listed it is nobody.
    switch (hero ? hero->pkModel : config::PKModel::PEACE) {
    case config::PKModel::PEACE:
        return record.pkModel != config::PKModel::FREEDOM;
    case config::PKModel::UNITY:
        return inHerosGuild(record);
    case config::PKModel::CAMP:
        return record.unityId > 0 && CustomPools::unityCustomRoles().isMyUnityJoin(record.unityId);
    default:
        return false;
    }
}

bool isTransformed(int32_t id) {
    return CustomPools::buffRoles().isHasBuff(id, stores::BuffActionType::BUFF_YX_1020211000);
}

// Calls with each figure in view and its kind, but for the hero.
template <class Call>
void walk(Call call) {
    const auto& roles = CustomPools::customRoles();
    // Ids without a figure on the canvas, or whose figure is no Animal, are passed over.
    for (const int32_t id : platform::Ids::List(*roles.getIds()))
        if (auto* const figure = RoleCanvas::figure<engine::Animal>(id); figure && id != roles.heroid)
            call(id, RoleTypesConfig::anislsy(id), *figure);
}

// Whole, with his mount.
void showPlayer(int32_t id, engine::Animal& figure, bool visible) {
    // The mount is switched by a call of its own; hiding the figure alone would leave that undone.
    MountAction::hide(id, !visible);
    figure.hideable(visible);
}

} // namespace

bool Hideable::isOwnPet(int32_t id) {
    const PlayerVo* const record = stores::roleInView(id);
    return record && int32_t(record->ownerid) == stores::heroId();
}

bool Hideable::getHideablePlayer(int32_t id) {
    return id == stores::heroId() || !SetupData::isHideRole;
}

// The tests run from the strongest to the weakest: the hero is drawn in any case, hiding players
// overrules the pet setting, and only then does friendship count. The hero's own pet gets no
// exception here, so callers test isOwnPet() first.
bool Hideable::getHideablePet(int32_t id) {
    if (id == stores::heroId()) return true;
    if (SetupData::isHideRole) return false;
    if (!SetupData::isHidePet) return true;
    const PlayerVo* const record = stores::roleInView(id);
    if (!record) return true;
    // Towers go by guild alone, whatever the fighting mode. With only pets hidden, a tower of the
    // hero's guild disappears and another guild's stays.
    return isTower(id) ? !inHerosGuild(*record) : !isFriendly(*record);
}

bool Hideable::getHideableMonster(int32_t id) {
    if (SceneLogic::isCityWarScene()) return true;
    const PlayerVo* const record = stores::roleInView(id);
    if (!record) return !SetupData::isHideMonster;
    // Decided before the monster setting is read, so that setting has no say over towers: another
    // guild's is drawn, the own guild's unless pets are hidden.
    if (isTower(id)) return !inHerosGuild(*record) || !SetupData::isHidePet;
    return isBigMonster(*record) || !SetupData::isHideMonster;
}

void Hideable::hideMount(bool hide) {
    walk([hide](int32_t id, uint32_t kind, engine::Animal&) {
        if (kind == RoleTypesConfig::PLAYER) MountAction::hide(id, hide);
    });
}

void Hideable::hideMonster(bool hide) {
    // Nothing may be hidden in a city war, but a call that shows monsters again still goes
    // through.
    if (hide && SceneLogic::isCityWarScene()) return;
    walk([hide](int32_t id, uint32_t kind, engine::Animal& figure) {
        const PlayerVo* const record = stores::roleInView(id);
        if (kind == RoleTypesConfig::MOUNST && record && !isBigMonster(*record)) figure.hideable(!hide);
    });
}

void Hideable::hidePlayer(bool hide) {
    walk([hide](int32_t id, uint32_t kind, engine::Animal& figure) {
        const bool counts =
            kind == RoleTypesConfig::PLAYER || (kind == RoleTypesConfig::PET && !isOwnPet(id));
        // Visibility equal to `hide` means there is something to change: hiding acts on a visible
        // figure, showing on a hidden one. A transformed player is never hidden here, yet can be
        // shown again.
        if (!counts || figure.body().visible() != hide || (hide && isTransformed(id))) return;
        showPlayer(id, figure, !hide);
    });
}

void Hideable::hidePet(bool hide) {
    walk([hide](int32_t id, uint32_t kind, engine::Animal& figure) {
        // The argument matters only for this exception; what is drawn afterwards follows from the
        // stored settings.
        if (hide && isTransformed(id)) return;
        const bool player = kind == RoleTypesConfig::PLAYER;
        if (!player && !isTower(id) && (kind != RoleTypesConfig::PET || isOwnPet(id))) return;
        const bool visible = getHideablePet(id);
        // Figures already in the wanted state are left alone, which spares players a needless
        // switch of their mounts.
        if (figure.body().visible() == visible) return;
        if (player)
            showPlayer(id, figure, visible);
        else
            figure.body().setVisible(visible);
    });
}

void Hideable::hideEffect(bool hide) {
    if (!Pools::effects) return;
    // The gate's effect may have been replaced by another, so the comparison needs the id that is
    // really in use.
    const int32_t gate = config::LiteHandler::effectInstead(GATE_EFFECT);
    for (const auto& child : Pools::effects->children()) {
        const auto* const effect = dynamic_cast<engine::SceneEffect*>(child.get());
        // A child that is no SceneEffect has no id to compare and is switched with the rest. Gates
        // are skipped both ways and keep their state.
        if (!effect || effect->id() != gate) child->setVisible(!hide);
    }
}

} // namespace modules::scene
