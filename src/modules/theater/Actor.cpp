/*
 * Draws a cut-scene figure by adding to Player six more animation states, a speech bubble and a
 * name label set to the model's height. The extra states share one handler. When such an animation
 * ends, the figure goes back to idling, and code that waits for the animation watches for that
 * change of state. Walks are searched from the cell in the actor's own record.
 */
#include "modules/theater/Actor.h"

#include "config/Pools.h"
#include "config/RoleTypesConfig.h"
#include "config/StaticData.h"
#include "config/StaticRecords.h"
#include "engine/AStar.h"
#include "engine/Actions.h"
#include "engine/Camera.h"
#include "engine/FrameConfig.h"
#include "engine/MapConfig.h"
#include "platform/text/Markup.h"

namespace modules::theater {

using config::Pools;
using engine::Actions;

static constexpr std::string_view extraStates[] = {"jumpAttack", "kneel", "headache",
                                                   "beAttack",   "dance", "sit"};

void Actor::construct() {
    Player::construct();
    setTouchable(false);
    // One handler is enough, because perform plays the animation that has the name of the current
    // state.
    for (const std::string_view name : extraStates) regState(name, &Actor::perform);
    addChild(bubble_ = platform::make<scene::ChatBubble>());
    fitModel();
    setState(Actions::IDEL, dir());
}

// Monsters have one attack animation, players several.
void Actor::fitModel() {
    maxAttack =
        engine::FrameConfig::modelInfo(int(config::RoleTypesConfig::playerSkin(body().id()))).maxAttack;
    // A model 120 tall puts the label at y = -120; a model without an entry leaves the label where
    // it was.
    if (const auto* const model = Pools::staticData().modelInfo.find(body().id()))
        nameLabel()->setY(-model->tall);
}

void Actor::avator(int skin) {
    Player::avator(skin);
    fitModel();
}

std::string Actor::showname() const {
    return platform::escapeMarkup(record_->name);
}

void Actor::doRun(engine::Cell target, uint32_t speed) {
    const auto map = engine::MapConfig::instance;
    if (!map) return;
    auto road = engine::AStar().find(*map, record_->tileX, record_->tileY, target.x, target.y);
    // The road begins with the cell the actor stands on, so fewer than two cells leave nothing to
    // walk. Otherwise that first cell is cut off: (3,3), (4,4), (5,5) becomes two steps.
    if (road.size() < 2) return;
    road.erase(road.begin());
    clearRoad();
    setRoads(std::move(road), speed);
}

bool Actor::doSpecialAction(std::string_view keyword, uint32_t direction) {
    if (std::ranges::find(extraStates, keyword) == std::end(extraStates)) return false;
    setState(keyword, direction);
    return true;
}

void Actor::perform(uint32_t dir, engine::StateVars) {
    body().activate(state(), int(dir), false);
}

bool Actor::isPerforming() const {
    return std::ranges::find(extraStates, state()) != std::end(extraStates);
}

void Actor::movieComplete() {
    if (isPerforming()) return setState(Actions::IDEL, dir());
    Player::movieComplete();
}

void Actor::showChat(std::string_view markup, int64_t milliseconds) {
    bubble_->showText(markup, milliseconds);
    // Placed after the text is set, since the size depends on it. A width of 101 gives x = -50; a
    // label at -120 and a height of 40 give y = -160.
    bubble_->moveTo(-std::floor(bubble_->width() / 2), nameLabel()->y() - bubble_->height());
}

void Actor::updatePosition(const std::string& action, uint32_t dir, bool hasStep) {
    if (Pools::camera->lookObj() == this) Pools::camera->updatePosition();
    Player::updatePosition(action, dir, hasStep);
}

// Models that only stand have no directions.
void Actor::idel(uint32_t dir, engine::StateVars vars) {
    if (dir == 0) return body().activate(Actions::STAND, 0, true);
    Player::idel(dir, vars);
}

void Actor::dead(uint32_t dir, engine::StateVars vars) {
    Player::dead(dir, vars);
    nameLabel()->setVisible(false);
}

} // namespace modules::theater
