/*
 * Translates the hero's deeds into messages and keeps track of where his walking takes him on the
 * server. That place is held in lastRoad, which move() compares with his real cell before each
 * walk and sets anew afterwards. If the two differ, a path found by A* supplies a corrective walk,
 * sent ahead of the real one. Fights, gathering, pick-ups and pet moves are sent without touching
 * this state.
 */
#include "modules/scene/HeroNetActions.h"

#include "config/ItemRecords.h"
#include "engine/AStar.h"
#include "engine/MapConfig.h"
#include "modules/scene/ShieldOperateManager.h"
#include "net/Requests.h"
#include "net/messages/CombatMessages.h"
#include "net/messages/SceneMessages.h"
#include "stores/Hero.h"

namespace modules::scene {

using engine::Vector2;
using net::PlayerWalk;
using net::PlayerWalkVo;

namespace {

// The cell where the last walk or jump ends. While it is empty, move() has nothing to compare and
// sends no correction.
std::optional<Cell> lastRoad;

PlayerWalkVo walkFrom(Cell cell, int32_t id, int32_t action) {
    PlayerWalkVo walk;
    walk.id = uint32_t(id);
    walk.tileX = uint32_t(cell.x);
    walk.tileY = uint32_t(cell.y);
    walk.action = action;
    return walk;
}

uint32_t direction(Cell from, Cell to) {
    return Vector2::getDirectionByTile(from.x, from.y, to.x, to.y);
}

Cell step(Cell from, uint32_t dir) {
    return Vector2::getNextPos(from.x, from.y, dir);
}

// Leads the server's hero back to where he is.
void correct(int32_t id, Cell from, Cell to) {
    if (!engine::MapConfig::instance) return;
    const auto path = engine::AStar().find(*engine::MapConfig::instance, from.x, from.y, to.x, to.y);
    // The path begins with the start cell, so two cells make one step and three make two. A single
    // cell means there is nothing to correct.
    if (path.size() < 2) return;
    PlayerWalkVo walk = walkFrom(from, id, PlayerWalk::WALK);
    walk.dir1 = direction(path[0], path[1]);
    if (path.size() == 3) walk.dir2 = direction(path[1], path[2]);
    net::send(walk);
}

} // namespace

void HeroNetActions::setLastRoad(std::optional<Cell> cell) {
    lastRoad = cell;
}

void HeroNetActions::move(int32_t action, Cell next, std::optional<Cell> after) {
    const config::PlayerVo* const hero = stores::hero();
    if (!hero) return;
    const Cell here{hero->tileX, hero->tileY};
    // A jump carries its target as the position and no directions, while a walk carries the cell
    // it starts from.
    PlayerWalkVo walk = walkFrom(action == PlayerWalk::JUMP ? next : here, hero->id, action);
    if (action == PlayerWalk::JUMP) {
        lastRoad = next;
    } else {
        if (here == next) {
            if (!after) return; // he is there already
            // The second cell moves up when the first is where he stands: from (5,5) with next
            // (5,5) and after (6,5), one step to (6,5) is sent.
            next = *std::exchange(after, std::nullopt);
        }
        // Has to come before lastRoad is overwritten, and its message before the walk that starts
        // from here.
        if (lastRoad && *lastRoad != here) correct(hero->id, *lastRoad, here);
        lastRoad = after ? *after : next;
        walk.dir1 = direction(here, next);
        if (after) walk.dir2 = direction(next, *after);
    }
    const Cell from{int(walk.tileX), int(walk.tileY)};
    // The caller's cells may lie further off than the directions lead. From (5,5) to (9,5) one
    // direction brings the server a single cell on, so lastRoad is worked out again from the
    // directions sent. After a jump the distance is 0 and this is skipped.
    if (Vector2::getDistanceTile(lastRoad->x, lastRoad->y, from.x, from.y) >= 2) {
        lastRoad = step(from, walk.dir1);
        if (walk.dir2) lastRoad = step(*lastRoad, walk.dir2);
    }
    net::send(walk);
}

void HeroNetActions::petMove(Cell cell, int32_t id) {
    // Sent as a jump, so the cell is the target itself and no direction is needed.
    net::send(walkFrom(cell, id, PlayerWalk::JUMP));
}

static void interact(int32_t action, int32_t targetId) {
    net::PlayerCombatVo deed;
    deed.id = stores::heroId();
    deed.beAttackId = targetId;
    deed.action = action;
    net::send(deed);
}

void HeroNetActions::attack(int32_t action, int32_t targetId) {
    // Only attacks pass this gate; gather() calls interact() directly.
    if (ShieldOperateManager::allows(ShieldType::ATTACK, false)) interact(action, targetId);
}

void HeroNetActions::gather(int32_t targetId) {
    interact(net::PlayerCombatVo::GATHER, targetId);
}

void HeroNetActions::pick(const config::PickItemVo& drop) {
    net::send(net::MapItemSendVo(drop.packageID, int32_t(drop.index)));
}

void HeroNetActions::doTransportorRoad(int32_t action, std::vector<int32_t> params) {
    net::smallAction(action, std::move(params));
}

} // namespace modules::scene
