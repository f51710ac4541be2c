/*
 * Plays an effect's animation around a point and reports its end through effectMovieComplete, also
 * when it cannot be loaded, so that whoever waits goes on. show() and hide() set shown_, which
 * decides whether a sheet that arrives late may play. SimpleMagic starts loading in construct(),
 * joins the juggler when its sheet is there, and is held by a set of its own while it plays.
 */
#include "engine/SimpleEffect.h"

#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "engine/Actions.h"
#include "platform/animation/Juggler.h"
#include "platform/display/Painter.h"

#include <set>

namespace engine {

using namespace platform;

SimpleEffect::SimpleEffect(int effectId, Point point) : SimpleEffect(effectId, point, {}) {
    const config::EffectVo* record = config::Pools::staticData().effect.find(effectId);
    // An unknown id still gives an object; show() then reports a fault instead of playing.
    known_ = record;
    if (!record) return;
    course_ = {record->rate, record->loop, {double(record->offsetX), double(record->offsetY)}};
}

SimpleEffect::SimpleEffect(int effectId, Point point, const Course& course)
    : AnimationUnit(effectId, "effect"), known_(true), course_(course) {
    life = 10;
    // Named with its class because this sets the effect's own place, while moveTo below moves the
    // picture around it.
    DisplayObject::moveTo(point.x, point.y);
}

void SimpleEffect::construct() {
    AnimationUnit::construct();
    movieComplete = {this, &SimpleEffect::onMovieComplete};
}

void SimpleEffect::show() {
    shown_ = true;
    if (!known_) return onLoadFault("there is no effect " + std::to_string(id()));
    play();
    activate(Actions::RUN, 0, false);
}

void SimpleEffect::hide() {
    shown_ = false;
    if (playing()) stop();
    setCurrentBitmapData(nullptr);
}

void SimpleEffect::onLoadComplete(const std::string& url) {
    if (!shown_) stop(); // a sheet that arrives lets its unit play
    AnimationUnit::onLoadComplete(url);
}

void SimpleEffect::onLoadFault(const std::string& message) {
    AnimationUnit::onLoadFault(message);
    effectMovieComplete();
}

void SimpleEffect::onMovieComplete() {
    effectMovieComplete();
    if (juggler().contains(this)) juggler().remove(this, true);
}

void SimpleEffect::moveTo(double x, double y) {
    // With an offset of (-40, -60), moveTo(10, 5) puts the picture at (-30, -55).
    picture_ = Point{x, y} + course_.offset;
    redraw();
}

Rect SimpleEffect::contentBounds() const {
    Rect area = AnimationUnit::contentBounds();
    // The same displacement as in draw(), so that the bounds match what is painted.
    area.x += picture_.x;
    area.y += picture_.y;
    return area;
}

void SimpleEffect::draw(Painter& painter) {
    const Matrix before = painter.state.matrix;
    painter.state.matrix = Matrix{1, 0, 0, 1, picture_.x, picture_.y}.then(before);
    AnimationUnit::draw(painter);
    painter.state.matrix = before;
}

void SimpleEffect::dispose(bool flag) {
    if (disposed()) return;
    // Dropped first, so disposing does not report an end.
    effectMovieComplete = nullptr;
    AnimationUnit::dispose(flag);
}

// Owns the effects that play to their end. It is never destroyed: at the program's end the screen goes first.
static std::set<Ref<SimpleMagic>>& playingMagics() {
    static auto* const magics = new std::set<Ref<SimpleMagic>>;
    return *magics;
}

void SimpleMagic::construct() {
    SimpleEffect::construct();
    activate(Actions::RUN, 0, false);
    initilize();
}

void SimpleMagic::show() {
    if (disposed()) return;
    // An endless effect is left out, since nothing would take it from the set before its disposal.
    if (!endless()) playingMagics().insert(this);
    SimpleEffect::show();
}

void SimpleMagic::onLoadComplete(const std::string& url) {
    SimpleEffect::onLoadComplete(url);
    if (!disposed()) juggler().add(this);
}

void SimpleMagic::onLoadFault(const std::string& message) {
    // The callback and dispose() may give up the last other reference, so this one keeps the
    // object alive until the method returns.
    const Ref<SimpleMagic> self(this);
    SimpleEffect::onLoadFault(message);
    dispose();
}

void SimpleMagic::dispose(bool flag) {
    if (disposed()) return;
    // The extracted node holds the set's reference to the end of this method; erasing it could
    // destroy the object halfway through.
    const auto self = playingMagics().extract(this);
    removeFromParent();
    juggler().remove(this);
    SimpleEffect::dispose(flag);
}

} // namespace engine
