/*
 * Carries out a press on a skill or pack button. useSkill sends packs to EatFilterLogic and has
 * SkillFilters judge the rest; the verdict leads to a cast, a hint or an approach to the target. A
 * cast gathers its targets from the selected role and, for skills that hit several, from a search
 * around the hero, and sends them with his position.
 */
#include "modules/skill/UseSkillCommand.h"

#include "config/Config.h"
#include "config/GameConfig.h"
#include "config/StaticRecords.h"
#include "modules/scene/ShieldOperateManager.h"
#include "modules/scene/SkillFilters.h"
#include "modules/scene/fight/AutoPlay.h"
#include "modules/scene/fight/LockSearch.h"
#include "modules/scene/fight/PkModelState.h"
#include "modules/skill/EatFilterLogic.h"
#include "modules/skill/SkillCommands.h"
#include "net/Requests.h"
#include "net/messages/CombatMessages.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"
#include "stores/ItemHelpers.h"
#include "stores/SkillCustomPools.h"
#include "widgets/Ask.h"

namespace modules::skill {

namespace SkillFilters = scene::SkillFilters;
using config::RoleTypesConfig;
using stores::CustomPools;
using widgets::hint;

namespace {

std::vector<int32_t> selectedTarget() {
    const stores::CustomRoles& roles = CustomPools::customRoles();
    const config::BaseVo* const role = roles.getObject(roles.selectedID);
    // An empty list makes cast give up without sending. The second argument of canAttack is true
    // only while auto play is off.
    if (!role || !scene::PkModelState::canAttack(role, !scene::AutoPlay::isAuto)) return {};
    return {roles.selectedID};
}

// The selected role comes first, even from outside the circle.
std::vector<int32_t> targetsAround(const config::SkillCfgVo& row, SkillFilters::Reach reach) {
    const stores::CustomRoles& roles = CustomPools::customRoles();
    // A negative count would become a huge size_t, so it is raised to 0 first.
    const auto limit = size_t(std::max(reach.targets, 0));
    // The reach is given in tiles, while the search gets it multiplied by the tile height.
    const double radius = double(reach.radius) * config::Config::TILEHEIGHT;
    const stores::SearchCondition inReach{
        .max = limit, .hp = 0, .radiusX = radius, .radiusY = radius, .skillCfgVo = &row};
    std::vector<int32_t> targets = roles.search({RoleTypesConfig::PLAYER, RoleTypesConfig::MOUNST,
                                                 RoleTypesConfig::PK_PLAYER, RoleTypesConfig::TRANSPORTER},
                                                &inReach, row.isTarget != 1);
    if (roles.selectedID > 0) {
        // Taken out before it is put in front, so that it does not appear twice. With a limit of
        // 3, found A, B, C and selected D give D, A, B; selected B gives B, A, C. A limit of 0
        // leaves nothing.
        std::erase(targets, roles.selectedID);
        targets.insert(targets.begin(), roles.selectedID);
        if (targets.size() > limit) targets.pop_back();
    }
    return targets;
}

void cast(const config::SkillVo& skill, const config::PlayerVo& hero) {
    // Reads the skill's table row without a check, so cast may be called only for a skill that has
    // one.
    const SkillFilters::Reach reach = SkillFilters::reachOf(*skill.getInfo());
    net::SkillSendVo request;
    request.beAttacks = reach.targets == 1 ? selectedTarget() : targetsAround(*skill.getInfo(), reach);
    // Without a target nothing is sent, and the player gets no hint from here.
    if (request.beAttacks.empty()) return;
    request.id = hero.id;
    request.skillPosX = hero.tileX;
    request.skillPosY = hero.tileY;
    request.skillId = skill.id;
    net::send(request);
}

// The lock asks for the skill again when the hero is near. He does not run after players.
void approach(int32_t skillId) {
    const int32_t target = CustomPools::customRoles().selectedID;
    // The kind of role is read from the id itself, so this needs no lookup of the target.
    if (RoleTypesConfig::anislsy(target) == RoleTypesConfig::MOUNST)
        scene::LockSearch::lock(target, config::PlayerOperateConfig::ATTACK, skillId);
}

} // namespace

void useSkill(int32_t id) {
    const config::PlayerVo* const hero = stores::hero();
    if (!hero || !scene::ShieldOperateManager::allows(scene::ShieldType::SKILL, false)) return;
    // Pack buttons share the id space with skills and must be sorted out before the skill lookup.
    // The player pressed them himself, so refusals are shown.
    if (id == stores::ItemSortType::HP_ITEMSORT) return EatFilterLogic::filterUseHp(true);
    if (id == stores::ItemSortType::MP_ITEMSORT) return EatFilterLogic::filterUseMp(true);

    const auto skill = findSkill(id);
    // The skill may be null here and is handed on as a pointer for the filter to judge. It is
    // dereferenced only on READY, so the filter must not return that for null.
    switch (SkillFilters::filter(skill.get())) {
    case SkillFilters::READY:
        return cast(*skill, *hero);
    case SkillFilters::UNABLE:
        return hint("技能尚未学习");
    case SkillFilters::COOLING:
        return hint("冷却中");
    case SkillFilters::NOTARGET:
        return hint("未选中目标");
    case SkillFilters::TOOFEARTHER:
        return approach(id);
    case SkillFilters::POOLMAGIC:
        return hint("法力值不够");
    }
}

} // namespace modules::skill
