/*
 * Joins a figure's movement, attack and state clips with its record. A road is walked cell by
 * cell: setRoads hands the first cell to the mover, advanceTime drives the mover, and its events
 * come back to moveInitilize, moveStep and moveComplete, which write the cell into the record and
 * fetch the next one. setState leads to run and attack, which start the clips. Callbacks and
 * overrides may dispose the role midway, so code that goes on after them asks disposed() first.
 */
#include "engine/Role.h"

#include "config/BaseVo.h"
#include "engine/Actions.h"
#include "engine/Dir.h"
#include "engine/IsoUtils.h"
#include "engine/MapConfig.h"
#include "engine/Tail.h"
#include "platform/core/Numbers.h"

namespace engine {

using namespace platform;
using config::RoleVo;

namespace {

Point originOfMap() {
    return MapConfig::instance ? MapConfig::instance->mapOffset : Point{};
}

} // namespace

// The managers and the mover come from virtual methods, so they are made here and not in a
// constructor, where the versions of a derived role would not be called yet.
void Role::construct() {
    Animal::construct();
    buffManager_ = setBuffManager();
    effectManager_ = setEffectManager();
    regState(Actions::RUN, &Role::run);
    regState(Actions::ATTACK, &Role::attack);
    mover_ = setMove();
    mover_->addEventListener(MoveEvent::INITILIZE, {this, &Role::moveInitilize});
    mover_->addEventListener(MoveEvent::COMPLETE, {this, &Role::moveComplete});
    mover_->addEventListener(MoveEvent::STEP, {this, &Role::moveStep});
    body().movieComplete = {this, &Role::movieComplete};
    body().loadFault = {this, &Role::onLoadFault};
    if (const RoleVo* record = role()) fadeOn({record->tileX, record->tileY});
}

Ref<Move> Role::setMove() {
    return make<Move>(this);
}

Ref<BuffManager> Role::setBuffManager() {
    return make<BuffManager>(this);
}

Ref<EffectManager> Role::setEffectManager() {
    return make<EffectManager>(this);
}

void Role::dispose(bool flag) {
    if (disposed()) return;
    Animal::dispose(flag);
    effectManager_->dispose();
    buffManager_->dispose();
    mover_->dispose();
    attackCallback_ = nullptr;
    moveCompleteScript = nullptr;
}

uint32_t Role::dir() const {
    const RoleVo* record = role();
    return record ? static_cast<uint32_t>(record->dir) : Dir::BOTTOM;
}

// Any step below may end the role.
void Role::advanceTime(double seconds) {
    Animal::advanceTime(seconds);
    if (!disposed()) updateMove();
    if (combat_.hasArrival()) attackStatu = false;
}

void Role::setRoads(std::vector<Cell> road, uint32_t speed, std::string action) {
    // Cells leave road_ when the walk towards them begins. Of three cells two remain at first, and
    // a new road is refused until the role is on its way to the third; from then on road_ is empty
    // and a new one is taken.
    if (disposed() || !road_.empty() || road.empty()) return;
    road_.assign(road.begin(), road.end());
    mover_->doMove(std::move(action), takeCell(), static_cast<int>(speed));
}

// Needs a road that is not empty. next_ is the cell being walked to, not the one reached.
Point Role::takeCell() {
    next_ = road_.front();
    road_.pop_front();
    return IsoUtils::isoToScreen({double(next_.x), double(next_.y)}, originOfMap());
}

void Role::moveInitilize(uint32_t, uint32_t dir, const std::string& action, bool) {
    // A slide, or a road walked with another action, neither reaches the server here nor changes
    // the clip.
    if (action != Actions::RUN) return;
    syncServer(action);
    setState(Actions::RUN, dir);
}

void Role::moveStep(uint32_t, uint32_t dir, const std::string& action, bool hasStep) {
    updatePosition(action, dir, hasStep);
}

void Role::moveComplete(uint32_t speed, uint32_t dir, const std::string& action, bool) {
    if (!road_.empty()) {
        // The next move begins before endTile is called, so nextCell() already names the cell
        // after the one just reached.
        mover_->doMove(action, takeCell(), static_cast<int>(speed));
        updatePosition(action, dir);
        endTile(action);
        return;
    }
    nameLabel()->setVisible(true);
    // endRoad may give a new road, which is accepted because road_ is empty by now. The mover is
    // then under way again, and standing still would break off the new walk's clip.
    endRoad(action);
    if (disposed()) return;
    if (!mover_->moving()) setState(Actions::IDEL, dir);
    moveCompleteScript(action);
}

void Role::updatePosition(const std::string& action, uint32_t dir, bool) {
    if (disposed()) return;
    if (action == Actions::FASTMOVE && body().bitmap() && body().visible() && parent())
        parent()->addChild(Tail::create(body(), position()));
    updatePostionData(dir);
}

void Role::updatePostionData(uint32_t dir) {
    // This reverses takeCell and must use the same origin, or the record would name another cell
    // than the one walked to.
    const Point at = IsoUtils::screenToIso(position(), originOfMap());
    const Cell cell{toInt(at.x), toInt(at.y)};
    fadeOn(cell);
    RoleVo* record = role();
    if (!record) return;
    record->tileX = cell.x;
    record->tileY = cell.y;
    record->dir = static_cast<int32_t>(dir);
}

void Role::fadeOn(Cell cell) {
    const auto map = MapConfig::instance;
    const bool faint = map && map->isBlock(static_cast<uint32_t>(cell.x), static_cast<uint32_t>(cell.y)) ==
                                  MapConfig::PATH_TRANSLUCENCE;
    setAlpha(faint ? 0.5 : 1);
}

// Leaves road_ untouched. While cells remain in it setRoads refuses a new road, which is why
// halt() clears it first.
void Role::stopMove(bool reset) {
    mover_->stop();
    setState(Actions::IDEL, dir(), {.reset = reset});
}

void Role::fastMove(Point point, int speed) {
    mover_->doMove(std::string(Actions::FASTMOVE), point, speed);
}

bool Role::isFastMoving() const {
    return mover_->moving() && mover_->action() == Actions::FASTMOVE;
}

void Role::kickBack(int x, int y) {
    move(x, y);
    halt();
}

void Role::shift(Point by) {
    Animal::shift(by);
    // The mover's target has to shift by the same amount, or the role would walk back to the old
    // place. The record follows last, from the new position.
    mover_->shift(by);
    updatePostionData(dir());
}

void Role::run(uint32_t dir, StateVars vars) {
    body().activate(Actions::RUN, static_cast<int>(dir), vars.reset);
}

void Role::doAttack(Callback<> callback, uint32_t dir, int motion) {
    if (disposed()) return;
    idel(mappingDir(dir), {});
    // The callback must be in place before setState, because a load fault reported during that
    // call already runs it. The state is then no longer ATTACK, and no frame script is added that
    // would strike again.
    attackCallback_ = std::move(callback);
    setState(Actions::ATTACK, dir, {.reset = true});
    if (body().id() == 0) return onLoadFault(); // nobody knows what he looks like
    if (state() != Actions::ATTACK) return;     // there is no clip, and the blow is over
    body().addFrameScript(motion ? motion : 3, {this, [this] {
                                                    attackScrpit();
                                                    // Taking the script off the clip keeps it from
                                                    // running again when a later blow uses the same
                                                    // clip. The role is asked first, as the callback may
                                                    // have ended it.
                                                    if (!disposed()) body().clearScript(attackAction_);
                                                }});
}

void Role::attack(uint32_t dir, StateVars) {
    // Counts from 1 to maxAttack and begins again: with 3 clips the suffixes are 1, 2, 3, 1. With
    // a single clip the name has no number.
    attackCount_ = attackCount_ >= maxAttack ? 1 : attackCount_ + 1;
    attackAction_ = Actions::ATTACK;
    if (maxAttack > 1) attackAction_ += std::to_string(attackCount_);
    body().play();
    body().activate(attackAction_, static_cast<int>(dir), true);
}

void Role::attackScrpit() {
    // Emptying the member before the call makes the callback run once at most, and lets it start
    // another attack whose callback is not wiped afterwards.
    const Callback<> callback = std::exchange(attackCallback_, {});
    callback();
}

void Role::movieComplete() {
    if (state() == Actions::ATTACK) setState(Actions::IDEL, dir());
}

// Without the clip of an attack nobody would see its hits.
void Role::onLoadFault() {
    if (state() != Actions::ATTACK) return;
    attackScrpit();
    if (!disposed()) movieComplete();
}

void Role::setCombatState() {
    attackStatu = true;
    combat_.clear();
}

void Role::doDead() {
    // The move is ended first, since moveComplete would otherwise put the dead role back to IDEL
    // on arrival.
    halt();
    setState(Actions::DEAD, dir(), {.reset = true});
}

void Role::reborn() {
    setState(Actions::IDEL, Dir::BOTTOM);
}

void Role::avator(int skin) {
    updateData("avator", skin);
    body().changeSkin(skin);
}

void Role::buffHandlers(std::string_view op, int argument) {
    buffManager_->handler(op, argument);
}

void Role::effectHandler(std::string_view op, Ref<SimpleEffect> effect, int position) {
    if (op == EffectManager::ADD) effectManager_->add(std::move(effect), position);
}

void Role::effectHandler(std::string_view op, int effectId) {
    if (op == EffectManager::REMOVE) effectManager_->remove(effectId);
}

void Role::hideable(bool visible) {
    // This comes first because showAllEffect takes over the body's visibility.
    Animal::hideable(visible);
    visible ? showAllEffect() : hideAllEffect();
}

static void showEffects(const Container& role, bool visible) {
    for (const auto& child : role.children())
        if (dynamic_cast<SimpleEffect*>(child.get())) child->setVisible(visible);
}

void Role::hideAllEffect() {
    showEffects(*this, false);
}

void Role::showAllEffect() {
    showEffects(*this, body().visible());
}

} // namespace engine
