/*
 * Holds the hero's one lock in file-wide state and turns it into walking or acting. lock() stores
 * whom, what and which skill, then search() takes the role's tile from its record and passes it to
 * approach(), the same step that updateLock() enters with a cell from its caller. approach() sends
 * the hero running while he is out of reach, and otherwise leaves the act to arrive(). Gathering
 * and talking end the lock, while a blow at a living role, or following, leaves it standing.
 */
#include "modules/scene/fight/LockSearch.h"

#include "config/GameConfig.h"
#include "config/events/SkillEvent.h"
#include "engine/Actions.h"
#include "modules/scene/HeroNetActions.h"
#include "modules/scene/PipeDataProxy.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/Seek.h"
#include "modules/scene/fight/PickHandler.h"
#include "modules/scene/roles/Hero.h"
#include "modules/scene/roles/Monster.h"
#include "net/MessageTable.h"
#include "net/messages/ChatMessages.h"
#include "net/messages/CombatMessages.h"

namespace modules::scene {

using config::PlayerOperateConfig;
using engine::Animal;
using engine::GameObject;
using platform::Ref;

static uint32_t action = 0; // 0: none
static int32_t skill = 0;   // 0: a plain blow
static bool hasStruck = false;

// A locked role that is in view, or null.
static Ref<GameObject> target() {
    return RoleCanvas::figure<GameObject>(LockSearch::lockID);
}

static void strike(const GameObject& role) {
    // The flag is set in the same step that tests it, so further calls while the role stays in
    // reach do nothing.
    if (std::exchange(hasStruck, true)) return;
    const auto* const record = dynamic_cast<config::RoleVo*>(role.data());
    if (!record || record->hp == 0)
        LockSearch::clearLock();
    else if (skill)
        net::raise(config::SkillEvent::MSG_USE_ACTIVESKILL, skill);
    else
        HeroNetActions::attack(net::PlayerCombatVo::NONAL_ATTAK, role.id());
}

static void talkTo(GameObject& npc) {
    RoleCanvas::current()->setSelectRole(&npc);
    NpcChatNetLogic::talkTo(npc.id());
}

static void arrive(Hero& hero, GameObject& role) {
    if (const auto* const animal = dynamic_cast<Animal*>(&role);
        animal && animal->state() == engine::Actions::JUMP)
        return; // he lands soon
    // A follower keeps his road even within reach. For the other actions he must stand before he
    // acts.
    if (action != PlayerOperateConfig::FOLLOW) {
        hero.leaveRoad();
        if (hero.state() == engine::Actions::RUN) hero.stopMove();
    }
    // FOLLOW has no case here, so its lock stays and later moves of the role lead him on.
    switch (action) {
    case PlayerOperateConfig::ATTACK:
        return strike(role);
    case PlayerOperateConfig::PICK:
        PickHandler::gather(role.id());
        return LockSearch::clearLock();
    case PlayerOperateConfig::TALK:
        talkTo(role);
        return LockSearch::clearLock();
    }
}

static void approach(engine::Cell cell) {
    if (!action) return;
    const Ref<GameObject> role = target();
    if (!role) {
        LockSearch::lockID = 0;
        hasStruck = false;
        return;
    }
    const auto* const record = dynamic_cast<config::RoleVo*>(role->data());
    const bool mortal = dynamic_cast<Player*>(role.get()) || dynamic_cast<Monster*>(role.get());
    // A dead player or monster is not approached, but the lock is kept.
    if (mortal && record && record->hp == 0) return;
    const Ref<Hero> hero(SceneController::currentHero());
    if (!hero || hero->jumping()) return; // he looks again when he has landed
    const uint32_t reach =
        action == PlayerOperateConfig::FOLLOW ? LockSearch::MINFOLLOWDIST : LockSearch::MINATTACKDIST;
    const engine::Cell here = hero->cell();
    // With a reach of 2 he acts at a distance of 2 and runs at 3.
    if (engine::Vector2::getDistanceTile(here.x, here.y, cell.x, cell.y) <= reach)
        return arrive(*hero, *role);
    // Out of reach the blow is armed again, so a role that got away is struck once more when he
    // catches up.
    hasStruck = false;
    // A hero who still has a road is not sent again; if no run can be started, the lock is given
    // up.
    if (hero->roads().empty() && !hero->doRun(cell)) LockSearch::clearLock();
}

void LockSearch::lock(int32_t id, uint32_t wanted, int32_t skillId) {
    if (id == -1) return;
    if (id == lockID && wanted == action) {
        const Hero* const hero = SceneController::currentHero();
        if (hero && hero->standing()) search();
        return;
    }
    lockID = id;
    action = wanted;
    skill = skillId;
    hasStruck = false;
    if (action != PlayerOperateConfig::FOLLOW) {
        // He turns to it at once, and not when he has been where he was sent before.
        Seek::clearTarget();
        // approach() sends only a hero whose roads are empty, so an old road would hold up the new
        // lock.
        if (Hero* const hero = SceneController::currentHero()) hero->leaveRoad();
    }
    search();
}

void LockSearch::search() {
    const Ref<GameObject> role = target();
    if (!role) return;
    if (const auto* const record = dynamic_cast<config::RoleVo*>(role->data()))
        approach({record->tileX, record->tileY});
}

void LockSearch::updateLock(int32_t id, engine::Cell cell) {
    // An empty lock is 0 too, so without the first test an id of 0 would match it.
    if (id != 0 && id == lockID) approach(cell);
}

void LockSearch::clearLock() {
    lockID = 0;
    action = 0;
    hasStruck = false;
}

} // namespace modules::scene
