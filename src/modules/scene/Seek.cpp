/*
 * Keeps the hero's journey in one shared record and moves it along. moveTo replaces that record,
 * then ends at once if he is near the goal, runs straight there on the same map, or plans a chain
 * of gates and starts its first leg. After that hasArrival checks the cells he reaches, changeMap
 * starts the next leg, and holdUp and resume bracket a cut-scene.
 */
#include "modules/scene/Seek.h"

#include "config/GameConfig.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "engine/GameScene.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/SceneLogic.h"
#include "modules/scene/fight/AutoPlay.h"
#include "modules/scene/fight/LockSearch.h"
#include "modules/scene/roles/Hero.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"

#include <deque>
#include <set>

namespace modules::scene {

using config::PlayerOperateConfig;
using config::Pools;
using config::RoleTypesConfig;
using engine::Vector2;
using stores::CustomPools;

using engine::Cell;

namespace {

// On the last map the cell is the goal itself, on the others it is the gate to the next map.
struct Leg {
    int32_t sceneID;
    Cell cell; // to walk to on that map
};
struct Journey {
    int32_t map = 0;
    Cell cell; // 0, 0: there is none
    uint32_t action = 0;
    int32_t type = 0;
    // The legs not yet begun. Within a single map there are none.
    std::deque<Leg> legs{};
    Cell stop{};         // where the hero was sent last
    bool heldUp = false; // by a cut-scene
    bool missed = false; // he is there, but whom he wants to see is not
};

Journey journey;

// Notes the cell so that leadsTo and holdUp can tell this run from others. If the hero is locked
// now, resume will order the run again.
void run(Hero& hero, Cell cell) {
    journey.stop = cell;
    journey.heldUp = hero.isLock();
    hero.doRun(cell);
}

// Gates that lead from the first map to the last, over as few maps as possible.
std::deque<Leg> plan(int32_t from, int32_t to, Cell goal) {
    const auto& maps = Pools::staticData().mapConfig;
    if (!maps.find(to)) return {};
    struct Node {
        int32_t map;
        size_t parent;
    };
    // A breadth-first search: the list is the queue and also the record of the way back. A parent
    // is an index because push_back may move the nodes.
    std::vector<Node> nodes{{from, 0}};
    std::set<int32_t> reached{from};
    for (size_t i = 0; i < nodes.size() && nodes.back().map != to; ++i) {
        const config::MapConfigVo* const map = maps.find(nodes[i].map);
        if (!map) continue;
        for (const int32_t next : map->connectsArray) {
            // The gate is tested before the map is marked as reached, so a map without a gate from
            // here can still be found by another way.
            if (!map->transPointArray.contains(next) || !reached.insert(next).second) continue;
            nodes.push_back({next, i});
            // Leaves the destination as the last node, which the code below relies on.
            if (next == to) break;
        }
    }
    if (nodes.back().map != to) return {};
    // Built backwards. For maps 1, 2, 3 it becomes: on 1 the gate to 2, on 2 the gate to 3, on 3
    // the goal.
    std::deque<Leg> way{{to, goal}};
    for (size_t i = nodes.size() - 1; i != 0; i = nodes[i].parent) {
        const int32_t map = nodes[nodes[i].parent].map;
        const platform::Point gate = maps.find(map)->transPointArray.at(nodes[i].map);
        way.push_front({map, {int(gate.x), int(gate.y)}});
    }
    return way;
}

// False while whom he wants to see is not in view: behind a gate the figures come a moment after the hero.
bool act(uint32_t action, int32_t type) {
    const auto& roles = CustomPools::customRoles();
    const auto lock = [action](int32_t id) {
        if (id != -1) LockSearch::lock(id, action);
        return id != -1;
    };
    if (action == PlayerOperateConfig::TALK)
        return lock(roles.searchByType(type + int32_t(Pools::scene->getOffset()), RoleTypesConfig::NPC));
    if (action == PlayerOperateConfig::PICK && type != 0) return lock(roles.searchByType(type));
    if (action == PlayerOperateConfig::ATTACK) {
        // The result is dropped on purpose of the flow: a target that isn't found doesn't keep the
        // journey open.
        if (type != 0) lock(roles.searchByType(type));
        if (RoleTypesConfig::anislsy(type) != RoleTypesConfig::PLAYER) AutoPlay::start();
    }
    return true;
}

} // namespace

Seek::Answer Seek::moveTo(int32_t map, Cell cell, uint32_t action, int32_t targetType) {
    AutoPlay::stop(); // he would fight on the way
    // Must come before hasArrival, which may lock the new target and start the fighting.
    LockSearch::clearLock();
    journey = {map, cell, action, targetType};
    Hero* const hero = SceneController::currentHero();
    if (hero && hasArrival(hero->cell())) return ARRIVED;
    const int32_t here = SceneLogic::getRealMapId();
    if (map == here) {
        if (hero) run(*hero, cell);
        return ON_THE_WAY;
    }
    journey.legs = plan(here, map, cell);
    return toTarget() ? ON_THE_WAY : NO_ROAD;
}

bool Seek::hasArrival(Cell cell) {
    // The cell 0, 0 stands for no journey, so it can't serve as a goal.
    if (journey.cell == Cell{} || !Pools::scene || journey.map != SceneLogic::getRealMapId()) return false;
    if (Vector2::getDistanceTile(cell.x, cell.y, journey.cell.x, journey.cell.y) >
        LockSearch::MINATTACKDIST) {
        if (journey.missed) clearTarget(); // the player has led him away
        return false;
    }
    // When the target is not in view the journey stays, and the next call tries again.
    journey.missed = !act(journey.action, journey.type);
    if (journey.missed) return false;
    clearTarget();
    return true;
}

void Seek::clearTarget() {
    journey = {};
}

bool Seek::leadsTo(Cell cell) {
    return cell == journey.stop;
}

void Seek::holdUp() {
    Hero* const hero = SceneController::currentHero();
    // A run that the journey did not order is not taken up again.
    journey.heldUp = hero && hero->heading() == journey.stop;
    if (hero && !hero->jumping()) hero->halt();
}

void Seek::resume() {
    // Plans anew from the map where he is now. The arguments are copies, so moveTo may overwrite
    // the journey.
    if (journey.heldUp && SceneController::currentHero())
        moveTo(journey.map, journey.cell, journey.action, journey.type);
}

bool Seek::toTarget() {
    if (journey.legs.empty()) return false;
    const Leg leg = journey.legs.front();
    journey.legs.pop_front();
    Hero* const hero = SceneController::currentHero();
    if (leg.sceneID != SceneLogic::getRealMapId() || !hero) {
        clearTarget(); // somebody has put the hero elsewhere
        return false;
    }
    run(*hero, leg.cell);
    return true;
}

void Seek::changeMap(int32_t left) {
    // The next leg is tried first. Without one, a journey whose goal lay on the map just left is
    // dropped, while a goal elsewhere is kept.
    if (!toTarget() && journey.map == left && left != SceneLogic::getRealMapId()) clearTarget();
}

} // namespace modules::scene
