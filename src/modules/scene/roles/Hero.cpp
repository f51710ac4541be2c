/*
 * Moves the player's own character and keeps the server, pet, cart and camera in step with him.
 * Each run or jump passes setOut() first, which breaks off gathering and a pending blow and may
 * refuse. A run goes from doRun() over the path search to Player::setRoads(), and endTile() and
 * endRoad() then report the progress. Two memories bridge interruptions: landing_ holds the cell
 * of a jump the server was told of, and goal_ the end of a run that a blow cut into.
 */
#include "modules/scene/roles/Hero.h"

#include "config/Pools.h"
#include "config/events/UiEvent.h"
#include "engine/AStar.h"
#include "engine/Actions.h"
#include "engine/Camera.h"
#include "engine/FrameConfig.h"
#include "engine/MapConfig.h"
#include "modules/scene/HeroNetActions.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/RoleEvents.h"
#include "modules/scene/SceneLogic.h"
#include "modules/scene/Seek.h"
#include "modules/scene/ShieldOperateManager.h"
#include "modules/scene/fight/AutoPlay.h"
#include "modules/scene/fight/LockSearch.h"
#include "modules/scene/fight/PickHandler.h"
#include "modules/scene/roles/Pet.h"
#include "modules/scene/roles/Transporter.h"
#include "net/messages/SceneMessages.h"
#include "platform/core/Numbers.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/PetCustomRoles.h"

namespace modules::scene {

using config::PlayerActionEvents;
using config::Pools;
using config::UiEvent;
using engine::Actions;
using engine::FrameConfig;
using engine::MapConfig;
using engine::Vector2;
using platform::toInt;
using stores::CustomPools;

void Hero::construct() {
    Player::construct();
    setTouchable(false);
    if (Pools::camera) Pools::camera->lookAt(this);
}

Cell Hero::cell() const {
    const config::RoleVo* const record = role();
    return record ? Cell{record->tileX, record->tileY} : Cell{};
}

Pet* Hero::pet() const {
    const auto& out = stores::CustomPools::petCustomRoles().curPet;
    return out ? RoleCanvas::figure<Pet>(out->id) : nullptr;
}

Transporter* Hero::car() const {
    return RoleCanvas::figure<Transporter>(int32_t(CustomPools::customRoles().carID));
}

bool Hero::setOut(std::string_view deed) {
    if (disposed() || isLock() || !MapConfig::instance) return false;
    PickHandler::breakPick();
    // Gathering has ended by now, even if this check refuses the deed.
    if (!ShieldOperateManager::allows(deed, deed == ShieldType::JUMP)) return false;
    if (state() != Actions::ATTACK) return true;
    // Auto play lets its blow finish, so a move asked for in the middle of one is refused.
    if (AutoPlay::isAuto) return false;
    // Only the pending blow: asking the joystick for a road, as the hit frame does, would lead back here.
    Player::attackScrpit();
    return !disposed();
}

std::optional<Cell> Hero::heading() const {
    if (!mover().moving()) return {};
    // The cell he is stepping to is no longer among the roads, so on the last step it is itself
    // the end of his way.
    return roads().empty() ? nextCell() : roads().back();
}

bool Hero::standing() const {
    return state() == Actions::IDEL && !mover().moving();
}

bool Hero::doRun(Point target) {
    return MapConfig::instance && doRun(MapConfig::instance->cellAt(target));
}

bool Hero::doRun(Cell target) {
    if (!setOut(ShieldType::MOVE) || jumping()) return false;
    // setOut() has made sure that there is a map.
    const MapConfig& map = *MapConfig::instance;
    if (!map.isPass(target.x, target.y)) return false;
    const Cell here = cell();
    auto path = engine::AStar().find(map, here.x, here.y, target.x, target.y);
    if (path.empty()) return false;
    clearRoad();
    // The path begins with the cell he stands on. If that was all of it, the result is false, yet
    // his old road has been cleared already and he goes no further.
    path.erase(path.begin());
    if (path.empty()) return false;
    // Calls the base directly, as the override below would go through setOut() a second time.
    Player::setRoads(std::move(path), FrameConfig::getSpeed(player()->mountType()));
    syncServer(std::string(Actions::RUN));
    net::raise(UiEvent::CLOSE_WINDOW_NPC);
    return true;
}

void Hero::setRoads(std::vector<Cell> road, uint32_t speed, std::string action) {
    if (!jumping() && setOut(ShieldType::MOVE)) Player::setRoads(std::move(road), speed, std::move(action));
}

void Hero::syncServer(const std::string& action) {
    if (action != Actions::RUN || !walkRate.hasArrival()) return;
    // Tells the cell he is stepping to and the one after it, or no second one when the road ends
    // there.
    HeroNetActions::move(net::PlayerWalk::WALK, nextCell(),
                         roads().empty() ? std::nullopt : std::optional(roads().front()));
}

bool Hero::doJump(Point target, uint32_t height) {
    if (jumping() || !setOut(ShieldType::JUMP)) return false;
    const MapConfig& map = *MapConfig::instance;
    const Cell here = cell();
    const auto isFree = [&](Cell c) { return map.isPass(c.x, c.y); };
    const auto isNear = [&](Cell c) {
        return Vector2::getDistanceTile(here.x, here.y, c.x, c.y) <= FrameConfig::JUMPMAXDIST;
    };
    // Only the cell he would land on has to be free; those in between are not looked at, which is
    // how he gets across a river.
    if (!isFree(map.cellAt(target))) return false;
    if (!isNear(map.cellAt(target))) {
        const Point start = position(), way = target - start;
        // Shortens a jump that is too far, longest part first. With a limit of 8 and a target 20
        // cells along a row, 0.8 and 0.6 give 16 and 12 cells, still too far, and 0.4 gives 8,
        // which is taken if that cell is free. The part 0.0 is a jump on the spot.
        for (const double part : {0.8, 0.6, 0.4, 0.2, 0.0}) {
            const Point point{double(toInt(start.x + way.x * part)), double(toInt(start.y + way.y * part))};
            if (!isFree(map.cellAt(point)) || !isNear(map.cellAt(point))) continue;
            target = point;
            break;
        }
    }
    const Cell landing = map.cellAt(target);
    if (!Player::doJump(target, height)) return false;
    // While he is still getting on a mount, this leaves the pet where it is, sends no jump and
    // does not set landing_.
    if (mount().state != MountConfig::READING) {
        Pet* const companion = pet();
        // For a hop of two cells or less the pet stays behind; its next call comes with his steps.
        if (companion && Vector2::getDistanceTile(here.x, here.y, landing.x, landing.y) > 2)
            companion->setPositionByJump(landing);
        HeroNetActions::move(net::PlayerWalk::JUMP, landing);
        landing_ = landing;
    }
    net::raise(UiEvent::CLOSE_WINDOW_NPC);
    net::raise(UiEvent::JUMP_GUIDE_HIDE);
    return true;
}

// A jump that is broken off ends where the server has him already, and not over a river.
void Hero::idel(uint32_t dir, engine::StateVars vars) {
    goal_.reset();
    // Taken out even when he is on that cell already, as after a jump that ran to its end.
    // Otherwise a later idle state would throw him back to an old landing.
    const auto landing = std::exchange(landing_, std::nullopt);
    if (config::RoleVo* const record = role(); record && landing && *landing != cell()) {
        // cell() reads the record, so the new cell must be there before anything below uses it.
        record->tileX = landing->x;
        record->tileY = landing->y;
        putOnItsCell();
        fadeOn(*landing);
        if (Pools::camera) Pools::camera->updatePosition();
    }
    Player::idel(dir, vars);
}

// After a jump he turns to whom the player has tapped meanwhile.
void Hero::moveComplete(uint32_t speed, uint32_t dir, const std::string& action, bool hasStep) {
    // Asked before the base call, which may end the jump; the two answers together show that he
    // has just come down.
    const bool jumped = jumping();
    Player::moveComplete(speed, dir, action, hasStep);
    if (jumped && !jumping() && !disposed() && LockSearch::lockID != 0) LockSearch::search();
}

void Hero::updatePosition(const std::string& action, uint32_t dir, bool hasStep) {
    if (Pools::camera) Pools::camera->updatePosition();
    Player::updatePosition(action, dir, hasStep);
    if (disposed()) return;
    // Checked with each change of position, so a ban on walking that sets in on the way stops him
    // there and not only at the next run.
    if (!ShieldOperateManager::allows(ShieldType::MOVE, false))
        halt();
    else if (LockSearch::lockID != 0)
        LockSearch::search();
}

void Hero::arrive() {
    // At the end of a road the pet is called whatever petRate_ has counted; on the way endTile()
    // calls it at every third cell.
    if (Pet* const companion = pet()) companion->setPosition(cell());
    Seek::hasArrival(cell());
}

void Hero::endTile(const std::string& action) {
    if (action == Actions::RUN) {
        if (petRate_.hasArrival())
            if (Pet* const companion = pet()) companion->setPosition(cell());
        Seek::hasArrival(cell());
    }
    net::raise(PlayerActionEvents::PLAYER_SELF_WALK);
}

void Hero::endRoad(const std::string& action) {
    if (action == Actions::RUN) {
        net::raise(PlayerActionEvents::PLAYER_WALK_TOBECONTINUE, dir());
        // Those who hear the event may have disposed of him, and arrive() needs his record and his
        // pet.
        if (disposed()) return;
        arrive();
    }
    Player::endRoad(action);
}

// The server's word of a blow may come when the player has sent him on already. A skill, which has no
// callback, ends his way, but for a journey: it may have been cast before that began.
void Hero::doAttack(platform::Callback<> callback, uint32_t dir, int motion) {
    // Read before the base call, while his road is still whole. With a locked target no goal is
    // kept, as he then follows that target.
    auto goal = LockSearch::lockID == 0 ? heading() : std::nullopt;
    if (goal && !callback && !Seek::leadsTo(*goal)) goal.reset();
    Player::doAttack(std::move(callback), dir, motion);
    // Stored only once the blow has really begun; else attackScrpit() would have no hit frame to
    // use it at.
    if (goal && state() == Actions::ATTACK) goal_ = goal;
}

void Hero::attackScrpit() {
    Player::attackScrpit();
    if (disposed()) return;
    // Taken out before the event, so that a goal belongs to one blow only. If a listener has set
    // him moving, that newer way wins and the old goal is dropped.
    const auto goal = std::exchange(goal_, std::nullopt);
    net::raise(PlayerActionEvents::PLAYER_WALK_TOBECONTINUE, dir());
    if (goal && !disposed() && !mover().moving()) doRun(*goal);
}

void Hero::kickBack(int x, int y) {
    Player::kickBack(x, y);
    // Reads position() after the base has moved him, so the last road is noted from where he was
    // put and not from where he was heading.
    if (MapConfig::instance) HeroNetActions::setLastRoad(MapConfig::instance->cellAt(position()));
    if (Pools::camera) Pools::camera->updatePosition();
    mount().kickBack();
}

void Hero::doDead() {
    if (state() == Actions::DEAD) return; // two blows may be deadly
    Player::doDead();
    PickHandler::breakPick();
    // Has to be saved before stop(), because reborn() reads it to decide whether auto play starts
    // again.
    AutoPlay::isPreAutoState = AutoPlay::isAuto;
    AutoPlay::stop();
    MountAction::dead(id());
    if (Transporter* const cart = car()) cart->halt();
}

void Hero::reborn() {
    Player::reborn();
    // Auto play comes first and keeps out of peaceful scenes; the cart that doDead() halted is set
    // going only when auto play does not resume.
    if (AutoPlay::isPreAutoState && !SceneLogic::isPeaceScene())
        AutoPlay::start();
    else if (Transporter* const cart = car())
        cart->quray();
}

} // namespace modules::scene
