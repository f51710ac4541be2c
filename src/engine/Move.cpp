#include "engine/Move.h"

#include "engine/Vector2.h"
#include "platform/core/Numbers.h"

namespace engine {

using platform::Point;

void Move::addEventListener(std::string_view name, Handler handler) {
    handlers_[name] = std::move(handler);
}

void Move::doMove(std::string action, Point endPoint, int step) {
    if (!target_) return;
    action_ = std::move(action);
    start_ = target_->place();
    end_ = endPoint;
    step_ = step;
    initilize();
}

void Move::initilize() {
    dir_ = getDir();
    distance_ = platform::distance(start_, end_);
    moved_ = 0;
    moving_ = true;
    tell(MoveEvent::INITILIZE, true);
}

void Move::update() {
    const platform::Ref<Move> alive(this); // the last step may end the object that moves
    if (moving_) doRun();
}

void Move::doRun() {
    // From where the target is, which somebody else may have moved meanwhile.
    const Point at = target_->place() - along(moved_);
    moved_ += step_;
    if (moved_ >= distance_ && moved_ != 0) {
        target_->move(platform::toInt(end_.x), platform::toInt(end_.y));
        moving_ = false;
        tell(MoveEvent::COMPLETE, true);
        return;
    }
    const Point next = at + along(moved_);
    target_->move(platform::toInt(next.x), platform::toInt(next.y));
    tell(MoveEvent::STEP, moved_ == 0 || distance_ - moved_ > step_);
}

void Move::tell(std::string_view name, bool hasStep) {
    const auto found = handlers_.find(name);
    if (found == handlers_.end()) return;
    const Handler handler = found->second;
    const std::string action = action_; // the handler may start the next move
    handler(step_, dir_, action, hasStep);
}

Point Move::along(double distance) const {
    return distance_ > 0 ? Vector2::moveIncrement(start_, end_, distance) : Point{};
}

uint32_t Move::getDir() const {
    return Vector2::directionByTan(start_.x, start_.y, end_.x, end_.y);
}

void Move::dispose(bool flag) {
    Object::dispose(flag);
    target_ = nullptr;
    moving_ = false;
    handlers_.clear();
}

} // namespace engine
