/*
 * Answers whether the hero may attack a role by collecting the facts into a PkCase and passing it
 * to judge(). place(), heroOf() and targetOf() each fill one part from the client's stores, afresh
 * on every call, so nothing is remembered here between two questions. The reason that comes back
 * is shown as a hint if the caller wants the player told.
 */
#include "modules/scene/fight/PkModelState.h"

#include "config/Pools.h"
#include "config/RoleRecords.h"
#include "config/StaticRecords.h"
#include "modules/scene/SceneLogic.h"
#include "modules/scene/fight/AutoPlay.h"
#include "modules/scene/fight/PkRules.h"
#include "modules/scene/roles/RoleParts.h"
#include "stores/ActivityMask.h"
#include "stores/AutoPlayCustomObj.h"
#include "stores/BuffRoles.h"
#include "stores/BuffTypes.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/TeamCustomRoles.h"
#include "stores/UnityCustonRoles.h"
#include "widgets/HintView.h"

namespace modules::scene {

using config::PlayerVo;
using config::RoleTypesConfig;
using stores::CustomPools;

namespace {

constexpr uint32_t PK_PROTECTED = 14'017;

// The order decides where a scene fits several tests: one that is both main and peaceful counts as
// MAIN_CITY.
PkCase::Place place() {
    if (SceneLogic::isInRodeoScene()) return PkCase::ARENA;
    if (SceneLogic::isNoPKScene()) return PkCase::PRISON;
    if (SceneLogic::isPKScene()) return PkCase::WARFARE;
    if (SceneLogic::isMainScene()) return PkCase::MAIN_CITY;
    return SceneLogic::isPeaceScene() ? PkCase::PEACEFUL : PkCase::FIELD;
}

PkCase::Hero heroOf(const stores::CustomRoles& roles) {
    PkCase::Hero hero;
    // Without a record the defaults of PkCase::Hero stand: peace mode, level 1 and no guild.
    if (const PlayerVo* const record = roles.hero()) {
        hero.pkModel = record->pkModel;
        hero.level = record->level;
        hero.power = record->power;
        hero.unityId = record->unityId;
    }
    // While the guild is unknown the level stays empty, and the rule about weaker guild carts is
    // then passed over.
    if (const auto& guild = CustomPools::unityCustomRoles().unityInfo)
        hero.unityLevel = int32_t(guild->unityLevel);
    hero.selectedKind = RoleTypesConfig::anislsy(roles.selectedID);
    hero.isAuto = AutoPlay::isAuto;
    hero.sparesBosses = stores::AutoPlayCustomObj::getInstance().saveVo->unAttWorldBoss;
    return hero;
}

PkCase::Target targetOf(const config::BaseVo& role, const stores::CustomRoles& roles) {
    const int32_t id = role.id;
    PkCase::Target target;
    // Other records leave the defaults in place, among them 1 for hp, so that such a role does not
    // count as dead.
    if (const auto* const record = dynamic_cast<const PlayerVo*>(&role)) {
        target.kind = RoleTypesConfig::anislsy(id, record->job);
        target.hp = record->hp;
        target.level = record->level;
        target.power = record->power;
        target.pk = record->pk;
        target.pkModel = record->pkModel;
        target.unityId = record->unityId;
    } else {
        target.kind = RoleTypesConfig::anislsy(id);
    }
    target.type = role.type;
    target.isHero = id == roles.heroid;
    target.isSelected = id == roles.selectedID;
    target.isInView = roles.has(id);
    target.isInTeam = CustomPools::teamCustomRoles().isInTeam(id);
    target.isInTeamPk = CustomPools::teamCustomRoles().isInTeamPk(id);
    // This needs the unityId read above, so it must come after the record has been looked at.
    target.isAllied = CustomPools::unityCustomRoles().isMyUnityJoin(target.unityId);
    // The type is looked up as a monster's only after the kind is known; a type without an entry
    // is no boss.
    if (target.kind == RoleTypesConfig::MOUNST) {
        const auto* const info = config::Pools::staticData().monsterInfo.find(role.type);
        target.isBoss = info && info->monsterType == 1;
    }
    const stores::BuffRoles& buffs = CustomPools::buffRoles();
    target.isUnhurt = buffs.isHasBuff(id, stores::BuffActionType::NO_ATTACKED);
    target.isProtected = buffs.isHasBuff(id, PK_PROTECTED);
    target.isFlashing = buffs.isHasBuff(id, uint32_t(AdvanceBuffManager::FLASHING_NAME));
    return target;
}

} // namespace

bool PkModelState::canAttack(const config::BaseVo* role, bool tell, const config::SkillCfgVo* skill) {
    if (!role) return false;
    const stores::CustomRoles& roles = CustomPools::customRoles();
    PkCase question{
        .target = targetOf(*role, roles), .hero = heroOf(roles), .place = place(), .skill = skill};
    using Activity = stores::ActivityConstType;
    // Outside the land war landWar stays empty, which equals neither 0 nor 2, so the altar rules
    // about time do not apply.
    if (stores::isActivitying(Activity::ACTIVITY_UNITY_LAND) &&
        !stores::isActivitying(Activity::ACTIVITY_CITY_WAR))
        question.landWar = CustomPools::unityCustomRoles().unityLandWarState;
    const PkAnswer answer = judge(question, tell);
    // A refusal without a reason stays silent even when the player is to be told.
    if (tell && !answer.reason.empty()) widgets::HintView::hint(answer.reason);
    return answer.allowed;
}

} // namespace modules::scene
