/*
 * Moves pets over the map by two rules. The hero's own pet steers itself: after each step of a
 * run, and when a move completes, it compares its cell with his and runs on or halts. Another
 * player's pet runs only where doRun() sends it. Both kinds go through runTo(), which sets a road
 * of one cell, and only the hero's pet reports its place to the server.
 */
#include "modules/scene/roles/Pet.h"

#include "config/RoleRecords.h"
#include "engine/Actions.h"
#include "engine/FrameConfig.h"
#include "modules/scene/HeroNetActions.h"
#include "modules/scene/Hideable.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/roles/Hero.h"
#include "modules/scene/roles/NameColor.h"
#include "platform/text/Markup.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"
#include "stores/Queries.h"

namespace modules::scene {

using config::PlayerVo;
using engine::Actions;
using engine::Vector2;
using stores::CustomPools;

static constexpr uint32_t NEAR = 2; // cells

void Pet::construct() {
    Role::construct();
    setTouchable(false);
}

bool Pet::isOwn() const {
    return Hideable::isOwnPet(id());
}

// The old road is dropped first, so a new target replaces the last one. The speed follows the
// owner's mount to keep pace with him; an owner out of view counts as being on foot.
void Pet::runTo(Cell cell) {
    const config::RoleVo* const record = role();
    const auto* const owner = record ? stores::roleInView(int32_t(record->ownerid)) : nullptr;
    clearRoad();
    setRoads({cell}, engine::FrameConfig::getSpeed(owner ? owner->mountType() : 0));
}

bool Pet::doRun(Cell cell) {
    const config::RoleVo* const record = role();
    // The hero's pet is refused because it finds its own way, and so is a pet whose owner is not
    // among the known roles.
    if (!record || isOwn() || !CustomPools::customRoles().has(int32_t(record->ownerid))) return false;
    runTo(cell);
    return true;
}

void Pet::setPosition(Cell hero) {
    const config::RoleVo* const record = role();
    if (!record || disposed()) return;
    // At a distance of 3 it runs towards the hero's own cell; at 2 or less it halts, so it stops
    // short of him.
    if (Vector2::getDistanceTile(record->tileX, record->tileY, hero.x, hero.y) > NEAR) return runTo(hero);
    halt();
}

// Runs to the landing cell without asking how far it is, and reports that cell at once.
void Pet::setPositionByJump(Cell landing) {
    runTo(landing);
    HeroNetActions::petMove(landing, id());
}

// Where the server is to put the pet: two cells behind the hero.
void Pet::syncServer(const std::string& action) {
    const PlayerVo* const hero = stores::hero();
    if (action != Actions::RUN || !hero || !isOwn()) return;
    HeroNetActions::petMove(Vector2::getNextTwoTile(hero->tileX, hero->tileY, uint32_t(hero->dir)), id());
}

void Pet::updatePosition(const std::string& action, uint32_t dir, bool hasStep) {
    Role::updatePosition(action, dir, hasStep);
    const Hero* const hero = SceneController::currentHero();
    // While the hero jumps his pet is not steered from here, so the road that setPositionByJump()
    // gave it stays.
    if (action == Actions::RUN && hero && !hero->jumping() && isOwn()) setPosition(hero->cell());
}

void Pet::moveComplete(uint32_t speed, uint32_t dir, const std::string& action, bool hasStep) {
    const Hero* const hero = SceneController::currentHero();
    // The hero's pet skips the base handling: it checks the distance again instead, and so sets
    // off anew if he has walked on.
    if (!hero || !isOwn()) return Role::moveComplete(speed, dir, action, hasStep);
    nameLabel()->setVisible(true);
    setPosition(hero->cell());
}

void Pet::hideable(bool visible) {
    Role::hideable(visible);
    setTouchable(false); // in any case
}

void Pet::changeSkin(int32_t skin) {
    body().changeSkin(skin);
    updateName();
}

std::string Pet::showname() const {
    const config::BaseVo* const record = data();
    return record ? NameColor::paint(NameColor::getPetColor(), platform::escapeMarkup(record->name)) : "";
}

} // namespace modules::scene
