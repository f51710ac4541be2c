/*
 * Works out which corner of the map the screen shows and moves the layers by its negative.
 * updatePosition() and moveTo() get a corner from cornerFor(), and apply() brings target_ to x_,
 * y_ and the layers. The first layer's own place counts as the present view. Layers are held
 * weakly, so ended ones are dropped before their place pointers are used.
 */
#include "engine/Camera.h"

#include "config/Config.h"
#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "platform/core/Numbers.h"

namespace engine {

using namespace platform;
using config::Config;

void Camera::addLayer(DisplayObject* object, IMove* place) {
    // Ended layers go first, since a new object may lie at the address of an old one. With the
    // view at 100, 50 a new layer is moved to -100, -50.
    dropEnded();
    if (!object || std::ranges::any_of(layers_, [&](const Layer& l) { return l.object == object; })) return;
    place->move(-x_, -y_);
    layers_.push_back({object, place});
}

void Camera::remove(const DisplayObject* layer) {
    std::erase_if(layers_, [&](const Layer& l) { return l.object == layer; });
}

void Camera::dropEnded() {
    std::erase_if(layers_, [](const Layer& l) { return !l.object.lock(); });
}

void Camera::setMapConfig(Ref<MapConfig> map) {
    map_ = std::move(map);
    resize();
}

void Camera::resize() {
    // A stage 1000 wide gets margins of 430, which leaves the 140 pixels between 430 and 570 free.
    marginX_ = roundHalfUp(0.43 * Config::STAGEWIDTH);
    marginY_ = roundHalfUp(0.43 * Config::STAGEHEIGHT);
}

void Camera::lookAt(DisplayObject* object) {
    lookObj_ = object;
    updatePosition();
}

void Camera::updatePosition() {
    const Ref<DisplayObject> object = lookObj_.lock();
    if (!object) return;
    target_ = cornerFor({object->x(), object->y()});
    apply();
}

Camera::Corner Camera::cornerFor(Point point) {
    if (!map_) return target_;
    resize();
    dropEnded();
    const Point view = layers_.empty() ? Point{double(-x_), double(-y_)} : layers_.front().place->place();
    // With a stage of 1000, margins of 430, a map of 3000 and the layer at -500, an object at 1000
    // appears at 500 and the view stays. At 1200 it would appear at 700, so the corner becomes
    // 630; at 900 it becomes 470. Below 430 the corner is 0, above 2570 it is 2000. A map smaller
    // than the stage skips clamp(), whose upper bound must not lie below the lower.
    const auto axis = [](int at, int layer, int margin, int map, int stage) {
        if (at < margin) return 0;
        if (at > map - margin) return map - stage;
        const int corner = at + layer < margin           ? at - margin
                           : at + layer > stage - margin ? at - (stage - margin)
                                                         : -layer;
        // The view may come from another map, where it lay beyond this one's edge.
        return map < stage ? corner : std::clamp(corner, 0, map - stage);
    };
    return {axis(toInt(point.x), toInt(view.x), marginX_, map_->mapWidth, Config::STAGEWIDTH),
            axis(toInt(point.y), toInt(view.y), marginY_, map_->mapHeight, Config::STAGEHEIGHT)};
}

void Camera::apply() {
    dropEnded();
    visibleRect_ = {double(target_.x), double(target_.y), double(Config::STAGEWIDTH),
                    double(Config::STAGEHEIGHT)};
    // A layer that moves may bring others.
    for (size_t i = 0; i < layers_.size(); ++i) {
        // Set before the move, because a layer added during it is placed by x_ and y_. The index
        // stays valid when layers_ grows, where an iterator might not.
        x_ = target_.x;
        y_ = target_.y;
        layers_[i].place->move(-x_, -y_);
    }
}

void Camera::setX(int x) {
    // target_ has to change too, or apply() would bring the old corner back.
    target_.x = x_ = x;
    apply();
}

void Camera::setY(int y) {
    target_.y = y_ = y;
    apply();
}

void Camera::moveTo(double x, double y, Callback<> onComplete) {
    auto glide = make<Tween>(this, 0.6);
    // The goal is worked out once, at the start, and kept within the map like a followed object's.
    // A point already in the free middle moves nothing.
    const Corner to = cornerFor({x, y});
    glide->animate([this] { return x_; }, [this](double v) { setX(toInt(v)); }, to.x);
    glide->animate([this] { return y_; }, [this](double v) { setY(toInt(v)); }, to.y);
    glide->setOnComplete(std::move(onComplete));
    juggler().add(glide);
    updatePosition();
}

void Camera::scale(double factor) {
    auto zoom = make<Tween>(this, 1);
    const auto animate = [&](double& slot) {
        // slot refers to scaleX_ or scaleY_ itself, so the tween can go on using it after scale()
        // has returned.
        zoom->animate([&slot] { return slot; },
                      [this, &slot](double value) {
                          slot = value;
                          for (const Layer& l : layers_) {
                              const Ref<DisplayObject> layer = l.object.lock();
                              if (!layer) continue;
                              layer->setScaleX(scaleX_);
                              layer->setScaleY(scaleY_);
                          }
                          apply();
                      },
                      factor, 1);
    };
    animate(scaleX_);
    animate(scaleY_);
    juggler().add(zoom);
}

void Camera::shack(int frames) {
    // A second call during a shake changes nothing, neither its rate nor its length.
    if (shaking_) return;
    shaking_ = true;
    shakeRate_ = TimerUtils(frames);
    juggler().add(this);
}

void Camera::advanceTime(double) {
    // Each offset is added to where the layer is, so they must sum to 0: the layers stand 10
    // lower, back, 10 lower and back.
    static constexpr int offsets[] = {10, -10, 10, -10};
    if (!shakeRate_.hasArrival()) return;
    dropEnded();
    for (const Layer& l : layers_) {
        const Point at = l.place->place();
        l.place->move(toInt(at.x), toInt(at.y) + offsets[shakeStep_]);
    }
    if (++shakeStep_ < std::size(offsets)) return;
    shakeStep_ = 0;
    shaking_ = false;
    juggler().remove(this);
}

} // namespace engine
