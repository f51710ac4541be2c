/*
 * Draws the animal under a rider and keeps its state in step with him. readyRider() changes the
 * look and hides the picture until riderComplete() shows it, while hide() and kickBack() cut in
 * from outside. For a jump, jump() sets the two ends and hides the mount, and each getTail() then
 * puts a copy of its current picture one step further along the ground. The copy lives on the
 * scene's layer, so destoryTail() has to take it away.
 */
#include "modules/scene/roles/Mount.h"

#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "engine/Actions.h"
#include "engine/Dir.h"
#include "engine/FrameConfig.h"
#include "engine/Vector2.h"
#include "platform/display/Container.h"

#include <limits>

namespace modules::scene {

using engine::Actions;
using platform::Point;

namespace {

// A picture of a unit that is somewhere else.
class Trail final : public engine::GameUnit {
public:
    void show(const GameUnit& unit, Point at) {
        // Bounds and bitmap are taken anew with each call, so the copy goes through the same
        // frames as the unit and keeps its offset.
        bounds_ = unit.bounds();
        setCurrentBitmapData(Ref<platform::Bitmap>(unit.bitmap()), unit.mirrored());
        place(at.x + bounds_.x, at.y + bounds_.y);
    }
};

const config::MountConfig* rowOf(int32_t look) {
    return config::Pools::staticData().mountConfig.find(look);
}

} // namespace

void Mount::construct() {
    AnimationUnit::construct();
    // A mount made with a look counts as ridden at once, without passing through readyRider().
    if (id() != 0) state = MountConfig::RIDERING;
    play();
}

void Mount::dispose(bool flag) {
    // The trail is a child of the layer and not of the mount, so it would stay on the map without
    // this.
    destoryTail();
    AnimationUnit::dispose(flag);
}

int Mount::rate() const {
    const config::MountConfig* const row = rowOf(id());
    return row && row->rate ? static_cast<int>(row->rate) : AnimationUnit::rate();
}

void Mount::activate(std::string_view action, uint32_t dir, bool reset, int first) {
    const config::MountConfig* const row = rowOf(id());
    // A kind without directions, or without a row, is drawn in a single way; one with four has the
    // rider's direction mapped onto those it has.
    if (!row || row->dir == 0)
        dir = engine::Dir::NULL_;
    else if (row->dir == 4 && dir < engine::Dir::DIRMAPPING.size())
        dir = engine::Dir::DIRMAPPING[dir];
    AnimationUnit::activate(action, static_cast<int>(dir), reset, first);
}

void Mount::readyRider(int32_t look, uint32_t dir) {
    changeId(look);
    if (look == 0) {
        state = MountConfig::IDEL;
        return;
    }
    setVisible(false);
    state = MountConfig::READING;
    play();
    // Comes after changeId(), as activate() looks up the directions by the new id.
    activate(Actions::IDEL, dir, true);
}

void Mount::appear() {
    play();
    setVisible(true);
}

void Mount::riderComplete() {
    state = MountConfig::RIDERING;
    appear();
}

void Mount::hide() {
    state = MountConfig::HIDE;
    destoryTail(); // of a jump that goes on without it
    setVisible(false);
    stop();
}

void Mount::kickBack() {
    // A mount that is hidden or absent must not be brought into view by a push.
    if (state != MountConfig::RIDERING && state != MountConfig::READING) return;
    appear();
    destoryTail();
}

void Mount::jump(Point from, Point to, uint32_t dir) {
    activate(Actions::IDEL, dir, true);
    // getDepth() gives -40 for a mount, which lifts both ends by 40 pixels, as y grows downwards.
    const Point raised{0, double(MountConfig::getDepth(id()))};
    trailAt_ = from + raised;
    trailEnd_ = to + raised;
    // Larger than any way on a map, so the first getTail() cannot take the trail for one that has
    // passed its end.
    lastDistance_ = std::numeric_limits<int32_t>::max();
    step_ = platform::distance(from, to) > engine::FrameConfig::JUMPMAXDIST / 2 ? 14 : 12;
    setVisible(false);
}

void Mount::getTail(platform::Container& layer) {
    if (!trail_) trail_ = platform::make<Trail>();
    if (trail_->parent() != &layer) layer.addChildAt(trail_, 0);
    auto& trail = static_cast<Trail&>(*trail_);
    const double distance = platform::distance(trailAt_, trailEnd_);
    // A distance that grows again means that the last step went too far. On a way of 30 with steps
    // of 14 it runs 30, 16, 2, 12, and the fourth call shows the picture at the end itself.
    // Nothing is advanced then, so later calls keep it there.
    if (lastDistance_ < distance) return trail.show(*this, trailEnd_); // it has passed the end
    trail.show(*this, trailAt_);
    lastDistance_ = distance;
    trailAt_ = trailAt_ + engine::Vector2::moveIncrement(trailAt_, trailEnd_, step_);
}

void Mount::destoryTail() {
    // Empties the field as well, so a second call does nothing and the next getTail() makes a new
    // trail.
    if (const Ref<GameUnit> trail = std::move(trail_)) trail->removeFromParent();
}

} // namespace modules::scene
