/*
 * Shows the outcome of one hit on a role that is in view. show() first notes a fight between
 * players, then either passes a death on to showDeath() or adds the flash and the number to the
 * target. A kill by the hero also informs automatic play and ends his lock, and the monster may be
 * thrown back before die() finishes it. Records and figures are looked up by id and may be absent,
 * so most steps test for them.
 */
#include "modules/scene/fight/ShowHart.h"

#include "config/LiteHandler.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "engine/Actions.h"
#include "engine/Camera.h"
#include "modules/scene/Hideable.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/fight/AutoPlay.h"
#include "modules/scene/fight/Hart.h"
#include "modules/scene/fight/LockSearch.h"
#include "modules/scene/roles/Hero.h"
#include "modules/scene/roles/Monster.h"
#include "net/messages/CombatMessages.h"
#include "platform/core/Random.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"

namespace modules::scene {

using config::Pools;
using config::RoleTypesConfig;
using engine::GameObject;
using engine::Vector2;
using platform::make;
using stores::CustomPools;
using Combat = net::PlayerCombatReceiveVo;

namespace {

constexpr int HIT_EFFECT = 10'003;

RoleTypesConfig::Kind kindOf(int32_t id) {
    return RoleTypesConfig::anislsy(id);
}

// Null for whatever is not a monster, has no record or has no entry for its type, so callers must
// test the result.
const config::MonsterInfoVo* monsterInfo(int32_t id) {
    const auto* const record = CustomPools::customRoles().getObject(id);
    return record && kindOf(id) == RoleTypesConfig::MOUNST
               ? Pools::staticData().monsterInfo.find(record->type)
               : nullptr;
}

// Players who fight each other may not do some other things for a while.
void markCombat(int32_t attacker, int32_t kind, int32_t target) {
    constexpr int32_t beginners = 30;
    // Getting health or mana back is no fight.
    if (kind == Combat::MP_RETURN || kind == Combat::HP_RETURN) return;
    if (attacker != stores::heroId() && target != stores::heroId()) return;
    if (kindOf(attacker) != RoleTypesConfig::PLAYER || kindOf(target) != RoleTypesConfig::PLAYER) return;
    Hero* const hero = SceneController::currentHero();
    const auto* const record = stores::hero();
    // At level 30 a hero is still spared; from 31 on he is marked.
    if (hero && record && record->level > beginners) hero->setCombatState();
}

void die(int32_t id, bool byHero) {
    const platform::Ref<engine::Role> role(RoleCanvas::figure<engine::Role>(id));
    if (!role) return;
    role->doDead();
    if (byHero && kindOf(id) == RoleTypesConfig::TRANSPORTER) AutoPlay::stop();
    RoleCanvas* const canvas = RoleCanvas::current();
    // The selection and the lock are dropped only if the dead role was the selected one.
    if (!canvas->isSelectedObj(id)) return;
    canvas->setSelectRole(nullptr);
    LockSearch::clearLock();
}

// Throws a monster back, away from its killer; it dies where it comes down.
void knockBack(engine::Role& monster, const engine::Role& from) {
    constexpr int distance = 200, speed = 20;
    // The casts are not checked, so both roles must carry a RoleVo.
    const auto& there = static_cast<const config::RoleVo&>(*from.data());
    const auto& here = static_cast<const config::RoleVo&>(*monster.data());
    const uint32_t dir = Vector2::getDirectionByTile(here.tileX, here.tileY, there.tileX, there.tileY);
    monster.halt();
    monster.setState(engine::Actions::IDEL, dir);
    // Death waits for the end of the throw. byHero is simply true, since showDeath() comes here
    // only for the hero's own kills.
    monster.moveCompleteScript = {&monster, [&monster](const std::string&) {
                                      monster.moveCompleteScript = nullptr;
                                      die(monster.id(), true);
                                  }};
    monster.fastMove(Vector2::getEndPoint(monster.position(), dir, distance), speed);
    if (Pools::camera) Pools::camera->shack();
}

void showDeath(int32_t attacker, int32_t target) {
    const bool byHero = attacker == stores::heroId();
    if (byHero) {
        if (AutoPlay::isAuto) AutoPlay::targetDeath(target);
        // Any kill by the hero ends his lock, whether or not the dead role was the locked one.
        LockSearch::clearLock();
    }
    auto* const monster = RoleCanvas::figure<Monster>(target);
    const auto* const info = monsterInfo(target);
    const Hero* const hero = SceneController::currentHero();
    // One value in five throws the monster back, and only if isStand is 0. Without a figure, an
    // entry or a hero it just dies.
    if (byHero && hero && monster && info && info->isStand == 0 && platform::randomBelow(5) == 4)
        knockBack(*monster, *hero);
    else
        die(target, byHero);
}

void flash(GameObject& role) {
    const int effect = config::LiteHandler::effectInstead(HIT_EFFECT);
    auto* const animal = dynamic_cast<engine::Animal*>(&role);
    // Quick hits do not pile up flashes: while one is on the role, no other is added.
    if (animal && animal->hasEffect(effect)) return;
    const auto* const record = role.data();
    const auto* const model = record ? Pools::staticData().modelInfo.find(record->skin()) : nullptr;
    // Two thirds of the model's height, multiplied first because these are whole numbers: 100 * 2
    // / 3 is 66, so the flash sits at -66. Without a model it stays at 0.
    const int height = model ? model->tall * 2 / 3 : 0;
    const auto magic = make<engine::SimpleMagic>(effect, platform::Point{0, double(-height)});
    role.addChild(magic);
    magic->show();
}

// Others may fight about a cart without so many numbers.
bool isCanShowHart(int32_t attacker, int32_t target) {
    constexpr int32_t robber = 2; // kind of monster
    if (attacker == stores::heroId() || target == stores::heroId() ||
        kindOf(target) != RoleTypesConfig::TRANSPORTER)
        return true;
    // For a player as attacker this is null, so his blows at a cart show no number to bystanders.
    const auto* const info = monsterInfo(attacker);
    return info && info->monsterType == robber;
}

} // namespace

void ShowHart::show(int32_t attackerId, int32_t kind, int32_t targetId, int32_t amount, bool dead) {
    const platform::Ref<GameObject> target(RoleCanvas::figure<GameObject>(targetId));
    if (!target) return;
    markCombat(attackerId, kind, targetId);
    if (dead) {
        const auto* const role = dynamic_cast<config::RoleVo*>(target->data());
        // The message may be older than the record; health above 0 means that the role lives again
        // and must not be laid down.
        if (role && role->hp > 0) return; // revived while the spell was still to be seen
        // Death is handled before the test for hidden players, so a hidden one still dies.
        return showDeath(attackerId, targetId);
    }
    if (!Hideable::getHideablePlayer(targetId)) return;
    // The flash comes before the test for numbers, so a cart can flash without showing one.
    if (Combat::showBeAttackEffect(kind)) flash(*target);
    if (!isCanShowHart(attackerId, targetId)) return;
    const auto* const player = dynamic_cast<Player*>(target.get());
    const auto* const record = dynamic_cast<config::PlayerVo*>(target->data());
    // Only a player who is riding at this moment passes on the depth of his mount; all others pass
    // 0.
    const bool rides = player && record && player->mount().state == MountConfig::RIDERING;
    target->addChild(make<Hart>(kind, amount, rides ? MountConfig::getDepth(record->mountType()) : 0));
}

} // namespace modules::scene
