/*
 * Wraps a world effect in a container that shows and runs it through the juggler on demand, and
 * mirrors a single arrow picture to serve two directions.
 */
#include "widgets/Effects.h"

#include "config/LiteHandler.h"
#include "engine/Dir.h"
#include "platform/animation/Juggler.h"

namespace widgets {

using namespace platform;

BaseEffect::BaseEffect(int32_t effect, Point point, uint32_t rate, int32_t loop, int32_t offsetX,
                       int32_t offsetY)
    : effect_(make<engine::SimpleEffect>(
          config::LiteHandler::effectInstead(effect), point,
          engine::SimpleEffect::Course{int(rate), loop, {double(offsetX), double(offsetY)}})) {}

void BaseEffect::construct() {
    Container::construct();
    addChild(effect_);
}

void BaseEffect::setMovieComplete(Callback<> call) {
    if (!effect_) return;
    effect_->effectMovieComplete = call; // for an effect that cannot be loaded
    effect_->movieComplete = std::move(call);
}

void BaseEffect::play() {
    if (!effect_ || effect_->disposed()) return;
    effect_->show();
    juggler().add(effect_);
}

void BaseEffect::stop() {
    if (!effect_) return;
    effect_->hide();
    juggler().remove(effect_.get());
}

void BaseEffect::dispose(bool flag) {
    if (disposed()) return;
    // Stopping still needs the effect, so it comes before the reference is cleared. After that,
    // play(), stop() and setMovieComplete() do nothing.
    stop();
    effect_->dispose();
    effect_ = nullptr;
    removeChildren();
    Container::dispose(flag);
}

void RotationArrow::construct() {
    ui::BaseSprite::construct();
    picture_ = make<Picture>(skin("Arrow5"));
    addChild(picture_);
}

void RotationArrow::setDir(int32_t dir) {
    dir_ = dir;
    // Another direction is remembered, but the picture stays as it was.
    if (dir != engine::Dir::LEFT && dir != engine::Dir::RIGHT) return;
    const bool left = dir == engine::Dir::LEFT;
    picture_->setScaleX(left ? -1 : 1);
    // A negative scale mirrors around x = 0, so a picture 20 wide would cover -20 to 0. Moving it
    // by its width brings it back to 0 to 20.
    picture_->setX(left ? picture_->width() : 0);
}

} // namespace widgets
