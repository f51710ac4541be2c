// What the server tells of blows and skills, and what a tap on somebody leads to.
#include "config/GameConfig.h"
#include "config/ItemRecords.h"
#include "config/LiteHandler.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "config/events/ATTEventList.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UiEvent.h"
#include "engine/Actions.h"
#include "engine/Dir.h"
#include "framework/Application.h"
#include "modules/scene/HeroNetActions.h"
#include "modules/scene/Hideable.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/SceneLogic.h"
#include "modules/scene/ScenesCommands.h"
#include "modules/scene/fight/AutoPlay.h"
#include "modules/scene/fight/LockSearch.h"
#include "modules/scene/fight/PickHandler.h"
#include "modules/scene/fight/PkModelState.h"
#include "modules/scene/fight/ShowHart.h"
#include "modules/scene/roles/GroundItems.h"
#include "modules/scene/roles/Hero.h"
#include "net/MessageTable.h"
#include "net/messages/CombatMessages.h"
#include "platform/core/Clock.h"
#include "stores/BagCustomItems.h"
#include "stores/BagLinks.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"
#include "stores/TeamCustomRoles.h"
#include "widgets/HintView.h"

namespace modules::scene {

using config::PlayerActionEvents;
using config::PlayerOperateConfig;
using config::RoleTypesConfig;
using config::RoleVo;
using engine::GameObject;
using engine::Role;
using net::PlayerCombatReceiveVo;
using net::PlayerCombatVo;
using net::UseSkillAttackVo;
using net::UseSkillReceiveVo;
using platform::Ref;
using stores::CustomPools;

namespace {

// Null when there is no such record. Records and figures are looked up separately, and one can be
// missing while the other is there.
RoleVo* recordOf(int32_t id) {
    return CustomPools::customRoles().getObject<RoleVo>(id);
}

// The hero was hit: the player sees by whom, and the hero turns on him when he fights by himself.
void fightBack(int32_t attacker, bool bySkill) {
    RoleCanvas* const canvas = RoleCanvas::current();
    const Ref<GameObject> foe = RoleCanvas::figure<GameObject>(attacker);
    const int32_t selected = CustomPools::customRoles().selectedID;
    // In a city war any kind of attacker counts. A selected role that he can attack keeps his
    // attention; otherwise the attacker is selected and handed to AutoPlay.
    if (SceneLogic::isCityWarScene()) {
        if (selected == attacker) return AutoPlay::beAttack(attacker);
        if (!foe || (selected != 0 && PkModelState::canAttack(recordOf(selected), false))) return;
        canvas->setSelectRole(foe.get());
        return AutoPlay::beAttack(attacker);
    }
    // Elsewhere, with nobody selected, the attacker is merely selected and AutoPlay is not told.
    if (selected == 0) {
        if (foe) canvas->setSelectRole(foe.get());
        return;
    }
    // He is drawn away by players alone, and not from a player, a transporter or a tower. A
    // monster that hits him while he has another monster selected changes nothing.
    const auto kind = RoleTypesConfig::anislsy(selected);
    if (RoleTypesConfig::anislsy(attacker) != RoleTypesConfig::PLAYER || kind == RoleTypesConfig::PLAYER ||
        kind == RoleTypesConfig::TRANSPORTER || RoleTypesConfig::isTower(selected))
        return;
    // A skill reaches AutoPlay even if the attacker has no figure, and leaves the selection as it
    // is. A plain blow changes the selection, so it needs the figure.
    if (bySkill) return AutoPlay::beAttack(attacker);
    if (!foe) return;
    canvas->setSelectRole(foe.get());
    AutoPlay::beAttack(attacker);
}

// The direction worked out from the tiles is an index into DIRMAPPING, whose entry is what
// doAttack is given.
uint32_t directionTo(const RoleVo& from, const RoleVo& to) {
    const uint32_t dir = engine::Vector2::getDirectionByTile(from.tileX, from.tileY, to.tileX, to.tileY);
    return engine::Dir::DIRMAPPING[dir];
}

void showBlow(const PlayerCombatReceiveVo& blow) {
    // A negative loss shows no number, and neither does a blow on something that is there to be
    // gathered.
    if (blow.attackHp < 0 || RoleCanvas::figure<CollectionItem>(blow.beAttackId)) return;
    ShowHart::show(blow.id, blow.attackType, blow.beAttackId, blow.attackHp, blow.targetHp == 0);
}

// Decides when the number appears: after a short pause for a death, through the callback of the
// attacker's swing, or at once when no swing can be played.
void playBlow(const Ref<PlayerCombatReceiveVo>& blow) {
    constexpr int64_t beforeDeath = 100; // milliseconds
    const Ref<GameObject> target = RoleCanvas::figure<GameObject>(blow->beAttackId);
    if (!target) return;
    // Nothing is shown on a role in fast movement, though its record already holds the new health.
    if (const auto* const role = dynamic_cast<Role*>(target.get()); role && role->isFastMoving()) return;
    if (blow->targetHp == 0) {
        // The lambda holds its own reference to the blow, which therefore outlives this call.
        platform::clock().after(beforeDeath, target.get(), [blow] { showBlow(*blow); });
        return;
    }
    const Ref<Role> attacker = RoleCanvas::figure<Role>(blow->id);
    const RoleVo *const from = recordOf(blow->id), *const to = recordOf(blow->beAttackId);
    // An attacker in the middle of a swing doesn't begin another one; the number is shown at once
    // so that it isn't lost.
    if (!attacker || !from || !to || attacker->state() == engine::Actions::ATTACK) return showBlow(*blow);
    attacker->doAttack({attacker.get(), [blow] { showBlow(*blow); }}, directionTo(*from, *to));
}

// A blow, a kill, or the hero's gathering.
void playerAttackCommand(Ref<PlayerCombatReceiveVo> blow) {
    const int32_t heroid = stores::heroId();
    // For gathering, attackHp is no loss of health: 0 takes the bar away, a value above 1 starts
    // it with that value, and 1 changes nothing. No record is touched.
    if (blow->id == heroid && blow->action == PlayerCombatVo::GATHER) {
        if (blow->attackHp == 0) PickHandler::dropBar();
        if (blow->attackHp > 1) PickHandler::startPick(blow->attackHp, blow->beAttackId);
        return;
    }
    // The record changes before the event is raised, so listeners find the new health there. The
    // field is unsigned, and -5 would turn into a huge number without the limit at 0. The event
    // itself carries the value as it came.
    if (RoleVo* const target = recordOf(blow->beAttackId)) target->hp = uint32_t(std::max(blow->targetHp, 0));
    net::raise(config::UiEvent::ROLE_ATT_HP, blow->beAttackId, blow->targetHp);
    stores::RoleLinkManager::updatePlayerInfo(blow->beAttackId);
    // A kill brings the health up to date but plays no blow and provokes no answer from the hero.
    if (blow->action == PlayerCombatReceiveVo::ROLE_KILL) return;
    playBlow(blow);
    if (blow->beAttackId == heroid) fightBack(blow->id, false);
}

// What a skill's row says of everybody whom it hits.
struct HitEffect {
    int32_t id = 0; // 0: none
    int32_t position = 0;
};

void addHitEffect(GameObject& target, HitEffect wanted) {
    if (!Hideable::getHideablePlayer(target.id())) return;
    // Exchanged before the test below, which has to look for the effect that would really be
    // added.
    const int id = config::LiteHandler::effectInstead(wanted.id);
    auto* const animal = dynamic_cast<engine::Animal*>(&target);
    // The same effect is not stacked when several hits follow each other quickly.
    if (animal && animal->hasEffect(id)) return;
    const auto* const player = dynamic_cast<Player*>(&target);
    // On a player the effect is shifted by the offset of his mount.
    const auto effect =
        platform::make<engine::SimpleMagic>(id, platform::Point{0, player ? player->mount().offsetY() : 0.0});
    // A Role takes the wanted position into account; any other object gets the effect as a plain
    // child.
    if (auto* const role = dynamic_cast<Role*>(&target))
        role->effectHandler(engine::EffectManager::ADD, effect, wanted.position);
    else
        target.addChild(effect);
    effect->show();
}

// Runs after userSkillCommand has updated the records, either at once or when the skill's own
// effect has ended.
void showHits(const UseSkillReceiveVo& skill, HitEffect effect) {
    for (const Ref<UseSkillAttackVo>& hit : skill.attacks) {
        // Stands before the tests of the figure, so the hero reacts even if nothing of the hit can
        // be shown.
        if (hit->id == stores::heroId()) fightBack(skill.id, true);
        const Ref<GameObject> target = RoleCanvas::figure<GameObject>(hit->id);
        // Mana that falls to 0 is no death: the hit must be on health as well.
        const bool dead = hit->targetHp == 0 && PlayerCombatReceiveVo::getAttType(hit->attackType) == 1;
        if (!target || dynamic_cast<CollectionItem*>(target.get())) continue;
        // userSkillCommand stored the old value. A hit that leaves 300 points at 300 shows
        // nothing, but a death is shown even if the value did not change.
        if (!dead && hit->targetHp == hit->oldValue) continue;
        ShowHart::show(skill.id, hit->attackType, hit->id, hit->attackHp, dead);
        if (effect.id != 0 && !target->disposed()) addHitEffect(*target, effect);
    }
}

// Plays the skill's own effect first and leaves the hits to its completion.
void cast(const Ref<UseSkillReceiveVo>& skill, Role& caster, const config::SkillEffectVo& row) {
    constexpr int32_t onCaster = 1;
    constexpr double raised = 20;
    const HitEffect onHit{row.beAttackType, row.position};
    const bool rides = row.effecttype == onCaster;
    const platform::Point place = caster.position() - platform::Point{0, raised};
    // An effect on the caster starts at his own origin and moves with him. A free one is a child
    // of his parent, so it needs his position, raised by 20.
    const auto effect = platform::make<engine::SimpleMagic>(
        config::LiteHandler::effectInstead(row.attackType), rides ? platform::Point{} : place);
    // Set before show, so that the end can't be missed. The lambda keeps the skill alive, since
    // the command has returned by then.
    effect->effectMovieComplete = {nullptr, [skill, onHit] { showHits(*skill, onHit); }};
    if (Hideable::getHideablePlayer(caster.id())) {
        if (rides)
            caster.effectHandler(engine::EffectManager::ADD, effect, row.position);
        else if (caster.parent())
            caster.parent()->addChild(effect);
    }
    // Called even when the effect was added nowhere, because the hits wait for its completion.
    effect->show();
}

// A skill, with everybody whom it has hit.
void userSkillCommand(Ref<UseSkillReceiveVo> skill) {
    // All records are brought up to date in this loop before any hit is shown, so fightBack and
    // the numbers work with the final values.
    for (const Ref<UseSkillAttackVo>& hit : skill->attacks) {
        RoleVo* const target = recordOf(hit->id);
        if (!target) continue;
        const bool isHealth = PlayerCombatReceiveVo::getAttType(hit->attackType) == 1;
        uint32_t& points = isHealth ? target->hp : target->mp;
        // Has to be read before the next line overwrites it; showHits compares the two values.
        hit->oldValue = int32_t(points);
        points = uint32_t(std::max(hit->targetHp, 0));
        stores::CustomPools::teamCustomRoles().update(hit->id, isHealth ? "hp" : "mp", hit->targetHp);
        net::raise(isHealth ? config::UiEvent::ROLE_ATT_HP : config::ATTEventList::ROLE_ATT_MP, hit->id,
                   hit->targetHp);
        stores::RoleLinkManager::updatePlayerInfo(hit->id);
    }
    const Ref<Role> caster = RoleCanvas::figure<Role>(skill->id);
    const auto* const row = caster ? config::Pools::staticData().skillEffect.find(skill->skillId) : nullptr;
    // Without a figure for the caster or a row for the skill there is no swing and no effect, just
    // the numbers.
    if (!row) return showHits(*skill, {});
    const RoleVo* const record = recordOf(skill->id);
    // The callback is empty, unlike that of a plain blow: the hits don't wait for the swing.
    // Without a record the caster faces BOTTOM.
    caster->doAttack({}, record ? uint32_t(record->dir) : engine::Dir::BOTTOM);
    // An attackType of 0 means that the skill has no effect of its own to wait for.
    if (row->attackType == 0)
        showHits(*skill, {row->beAttackType, row->position});
    else
        cast(skill, *caster, *row);
}

// The player has tapped somebody: the hero attacks, talks, gathers or picks up.
void selectedRoleCommand(const GameObject& object) {
    const Ref<Hero> hero(SceneController::currentHero());
    if (object.disposed() || !hero || hero->state() == engine::Actions::DEAD) return;
    const int32_t id = object.id();
    config::BaseVo* const record = object.data();
    // A drop is known by the type of its record and not by its id, so it is handled before the
    // switch.
    if (auto* const drop = dynamic_cast<config::PickItemVo*>(record)) {
        if (stores::CustomPools::bagCustomItems().isFull()) return widgets::HintView::hint("您的背包已满！");
        // A drop that the server has refused becomes free for all after some time.
        constexpr int64_t pauseMs = 1000;
        // Repeated taps within 1000 ms of the last request are ignored, so a quick series sends
        // one request. After that the drop can be asked for again.
        if (drop->lock && platform::clock().now() - drop->lockedAt <= pauseMs) return;
        drop->setLock();
        return HeroNetActions::pick(*drop);
    }
    switch (RoleTypesConfig::anislsy(id)) {
    case RoleTypesConfig::NPC:
        AutoPlay::stop();
        return LockSearch::lock(id, PlayerOperateConfig::TALK);
    case RoleTypesConfig::PLAYER:
        if (!PkModelState::canAttack(record)) return;
        AutoPlay::stop();
        return LockSearch::lock(id, PlayerOperateConfig::ATTACK);
    case RoleTypesConfig::MOUNST:
    case RoleTypesConfig::PK_PLAYER:
    case RoleTypesConfig::TRANSPORTER:
        // Here the lock comes first and automatic fighting starts after it, whereas a tap on a
        // player ends such fighting.
        if (!PkModelState::canAttack(record)) return;
        LockSearch::lock(id, PlayerOperateConfig::ATTACK);
        return AutoPlay::start();
    case RoleTypesConfig::COLLECTIONITEM:
        AutoPlay::stop(); // it would go for the next monster instead
        return LockSearch::lock(id, PlayerOperateConfig::PICK);
    default:
        return;
    }
}

} // namespace

// The first two commands take what the server reports, the third what the player taps.
void addFightCommands(framework::Application& application) {
    application.addCommand(PlayerActionEvents::PLAYER_ATTACK, playerAttackCommand);
    application.addCommand(PlayerActionEvents::PLAYER_ATTACK_SKILL, userSkillCommand);
    application.addCommand(PlayerActionEvents::PLAYER_SELECTED_HANDLER, selectedRoleCommand);
}

} // namespace modules::scene
