/*
 * Plays the hero's fights for him. While it is on, the juggler drives one Hunter, which in each
 * frame settles on a target, locks it for attack, and from time to time picks up a drop or casts a
 * skill. start and stop add and remove the Hunter, while beAttack and targetDeath change its
 * target from outside. initilize has to run before the first search, since it gives the store of
 * roles the test and the origin for finding targets.
 */
#include "modules/scene/fight/AutoPlay.h"

#include "config/Config.h"
#include "config/GameConfig.h"
#include "config/ItemRecords.h"
#include "config/events/SkillEvent.h"
#include "engine/GameMath.h"
#include "modules/scene/HeroNetActions.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/SceneLogic.h"
#include "modules/scene/SkillFilters.h"
#include "modules/scene/fight/LockSearch.h"
#include "modules/scene/fight/PkModelState.h"
#include "modules/scene/roles/Hero.h"
#include "net/CommonNet.h"
#include "net/MessageTable.h"
#include "platform/animation/Juggler.h"
#include "platform/core/Numbers.h"
#include "platform/core/Random.h"
#include "stores/AutoPlayCustomObj.h"
#include "stores/BagCustomItems.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"
#include "stores/SkillCustomPools.h"

namespace modules::scene {

using config::PickItemVo;
using config::PlayerOperateConfig;
using config::PlayerVo;
using config::RoleTypesConfig;
using platform::TimerUtils;
using stores::CustomPools;

namespace {

// Looked up anew at each call, so that a changed setting counts from the next frame on.
const stores::AutoPlayDataVo& settings() {
    return *stores::AutoPlayCustomObj::getInstance().saveVo;
}

// What he does in each frame.
class Hunter final : public platform::Object, public platform::IAnimatable {
public:
    void advanceTime(double) override {
        const auto& connection = net::CommonNet::GAME_SOCKET;
        if (!connection || !connection->connected() || !stores::hero()) return;
        // He may be on his way to somebody whom he is not to fight: an NPC, his own cart.
        const auto* const locked = RoleCanvas::figure<engine::GameObject>(LockSearch::lockID);
        // A lock on somebody who may be attacked overrules the Hunter's own choice, so an enemy
        // whom the player picks becomes the target.
        if (locked && PkModelState::canAttack(locked->data(), false)) {
            target = LockSearch::lockID;
            // The target stays, so attack() below locks the same figure again in this very frame.
            // The effect is a fresh lock in place of the old one.
            if (newBlow_.hasArrival()) LockSearch::clearLock();
        }
        attack();
        if (pickUp_.hasArrival()) pickUp();
        if (cast_.hasArrival()) cast();
    }

    void attack() {
        chooseTarget();
        // 0 stands for no target; the lock and the selection are then left as they are.
        if (target == 0) return;
        LockSearch::lock(target, PlayerOperateConfig::ATTACK);
        if (RoleCanvas* const canvas = RoleCanvas::current())
            canvas->setSelectRole(canvas->getObject<engine::GameObject>(target));
    }

    int32_t target = 0;

private:
    void chooseTarget() {
        const stores::CustomRoles& roles = CustomPools::customRoles();
        const auto* const current = roles.getObject<config::RoleVo>(target);
        if (current && PkModelState::canAttack(current, false)) {
            // A living target is kept, so he does not change from one enemy to another in
            // mid-fight. If it is dead but could otherwise be attacked, the selected figure is
            // passed over, as it may be the same one, and the search below decides.
            if (current->hp != 0) return;
        } else if (const auto* const selected = roles.getObject(roles.selectedID);
                   selected && PkModelState::canAttack(selected, false)) {
            target = selected->id;
            return;
        }
        // The setting counts tiles while the search wants pixels, so each axis is multiplied by
        // its own tile size. A range of 10 reaches 10 tile widths across and 10 tile heights up
        // and down.
        const stores::SearchCondition inRange{.radiusX = settings().rangeNum * config::Config::TILEWIDTH,
                                              .radiusY = settings().rangeNum * config::Config::TILEHEIGHT};
        for (const int32_t id :
             roles.search({RoleTypesConfig::MOUNST, RoleTypesConfig::TRANSPORTER, RoleTypesConfig::PK_PLAYER},
                          &inRange))
            if (const auto* const role = roles.getObject<config::RoleVo>(id); role && role->hp != 0) {
                target = id;
                return;
            }
    }

    // One drop; each is asked for only once.
    void pickUp() {
        const stores::CustomRoles& roles = CustomPools::customRoles();
        // The list is filled again only when it has run out, so every drop in it gets its turn
        // before one is looked at twice.
        if (drops_.empty()) drops_ = roles.searchPicks();
        const bool takesItems = settings().propNum != 0 && !stores::CustomPools::bagCustomItems().isFull();
        while (!drops_.empty()) {
            auto* const drop = roles.getObject<PickItemVo>(drops_.front());
            // Taken off the list before the tests, so that a drop which is refused cannot hold up
            // those behind it.
            drops_.erase(drops_.begin());
            if (!drop || drop->lock) continue;
            // Money is picked up even when the bag is full or items are switched off.
            if (drop->color != PickItemVo::MONEY && !takesItems) continue;
            HeroNetActions::pick(*drop);
            // The lock makes later rounds pass over this drop while it still lies there. Only one
            // drop is asked for in each call.
            drop->setLock();
            return;
        }
    }

    void cast() {
        const auto& skills = CustomPools::skills().skillsID;
        const bool wanted[] = {settings().skill1, settings().skill2, settings().skill3};
        std::vector<int32_t> ready;
        // The three switches belong to the first three skills by position, and the loop also ends
        // early when he has fewer. With switches 1 and 3 on and only the third skill ready, the
        // list holds just that one; among several, chance decides.
        for (int i = 0; i < std::ssize(wanted) && i < skills.size(); ++i)
            if (wanted[i] &&
                SkillFilters::filter(CustomPools::skills().getSkill(skills[i])) == SkillFilters::READY)
                ready.push_back(skills[i]);
        if (!ready.empty())
            net::raise(config::SkillEvent::MSG_USE_ACTIVESKILL,
                       ready[size_t(platform::randomBelow(int(ready.size())))]);
    }

    std::vector<int32_t> drops_; // still to be tried
    // They count on from one fight to the next.
    TimerUtils pickUp_{10}, cast_{30}, newBlow_{150};
};

// Made at first use and kept until the program ends, so the pointer given to the juggler stays
// valid and the counters outlast a stop.
Hunter& hunter() {
    static const auto hunter = platform::make<Hunter>();
    return *hunter;
}

// The store of roles calls this for each candidate. Distances and radii are made positive and
// rounded first, because lineDistance is given whole unsigned pixels.
bool fulfils(int32_t id, const stores::SearchCondition& condition) {
    const Hero* const hero = SceneController::currentHero();
    const engine::GameObject* const role = RoleCanvas::figure<engine::GameObject>(id);
    if (!hero || !role) return false;
    const auto pixels = [](double length) { return uint32_t(platform::toInt(std::abs(length))); };
    return engine::GameMath::lineDistance(pixels(hero->x() - role->x()), pixels(hero->y() - role->y()),
                                          pixels(condition.radiusX), pixels(condition.radiusY)) &&
           PkModelState::canAttack(role->data(), false, condition.skillCfgVo);
}

} // namespace

void AutoPlay::initilize() {
    stores::CustomRoles::fulfils = fulfils;
    // Asked at the time of a search, so start and stop take effect without setting it again. No
    // origin is given while automatic fighting is off or in an Fb scene.
    stores::CustomRoles::searchOrigin = []() -> std::optional<platform::Point> {
        if (!autoSrcPoint || SceneLogic::isInFbScene()) return {};
        return platform::Point{double(autoSrcPoint->x), double(autoSrcPoint->y)};
    };
}

void AutoPlay::start() {
    const PlayerVo* const hero = stores::hero();
    if (isAuto || !hero) return;
    isAuto = true;
    autoSrcPoint = engine::Cell{hero->tileX, hero->tileY};
    // The target of an earlier fight must not carry over. Listeners are told last, when everything
    // is in place.
    hunter().target = 0;
    platform::juggler().add(&hunter());
    changed(true);
}

void AutoPlay::stop() {
    // The flag falls first, so a second call, even one from a listener of changed, does nothing
    // and raises no further signal.
    if (!std::exchange(isAuto, false)) return;
    autoSrcPoint.reset();
    platform::juggler().remove(&hunter());
    changed(false);
}

void AutoPlay::beAttack(int32_t attackerId) {
    const PlayerVo* const hero = stores::hero();
    if (!isAuto || !hero) return;
    // In PEACE he does not strike back at players, but monsters are still answered.
    if (hero->pkModel == config::PKModel::PEACE &&
        RoleTypesConfig::anislsy(attackerId) == RoleTypesConfig::PLAYER)
        return;
    hunter().target = attackerId;
    LockSearch::lock(attackerId, PlayerOperateConfig::ATTACK);
}

void AutoPlay::targetDeath(int32_t id) {
    // When the hero himself dies, automatic fighting ends. Otherwise only the death of the present
    // target matters, and the next one is sought at once, without waiting for a frame.
    if (id == stores::heroId()) return stop();
    if (!isAuto || id != hunter().target) return;
    hunter().target = 0;
    hunter().attack();
}

} // namespace modules::scene
