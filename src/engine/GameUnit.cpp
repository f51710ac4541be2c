/*
 * Tracks which resources a unit has counted, where it stands and whether its picture is flipped. A
 * finished load counts the resource once and then announces the unit as ready; disposal gives
 * every count back. The place is kept apart from the depth, so either can change without
 * disturbing the other.
 */
#include "engine/GameUnit.h"

#include "engine/AutoRelease.h"
#include "engine/debug/Logger.h"
#include "platform/display/Painter.h"

#include <algorithm>

namespace engine {

GameUnit::GameUnit(int id, std::string type) : type_(std::move(type)) {
    setId(id);
}

void GameUnit::setId(int id) {
    id_ = id;
    uName_ = type_ + std::to_string(id);
}

void GameUnit::onLoadComplete(const std::string& url) {
    isReady_ = true;
    // Loading the same address again must not raise the count, because subCount() gives back only
    // one for each.
    if (std::find(counted_.begin(), counted_.end(), url) == counted_.end()) {
        AutoRelease::getInstance().addCount(url, life);
        counted_.push_back(url);
    }
    initlized();
}

void GameUnit::onLoadFault(const std::string& message) {
    Logger::error(this, "onLoadFault", message);
}

void GameUnit::subCount() {
    // The list is emptied before the loop, so a second call gives nothing back twice.
    for (const std::string& url : std::exchange(counted_, {})) AutoRelease::getInstance().subCount(url);
}

void GameUnit::addDepth(int depth) {
    // Replaces the former depth. Placing the unit again from the stored place keeps depths from
    // adding up: -40 and then 0 ends at the original height.
    depth_ = depth;
    place(place_.x, place_.y);
}

void GameUnit::place(double x, double y) {
    place_ = {x, y};
    moveTo(x, y);
}

void GameUnit::moveTo(double x, double y) {
    DisplayObject::setX(x);
    DisplayObject::setY(y + depth_);
}

void GameUnit::setCurrentBitmapData(platform::Ref<platform::Bitmap> bitmap, bool mirrored) {
    // Opposite directions can share a bitmap, so a flip alone has to ask for a redraw.
    if (mirrored_ != mirrored) redraw();
    mirrored_ = mirrored;
    setBitmap(std::move(bitmap));
}

platform::Rect GameUnit::contentBounds() const {
    // A placeholder is as large as what it stands for.
    return bitmap() ? Picture::contentBounds() : platform::Rect{0, 0, bounds_.width, bounds_.height};
}

void GameUnit::draw(platform::Painter& painter) {
    if (!mirrored_) return Picture::draw(painter);
    const platform::Matrix before = painter.state.matrix;
    // Maps x to width - x, so at a width of 100 the edges 0 and 100 change places and the picture
    // stays within its bounds. The former matrix is put back afterwards for whatever is drawn
    // next.
    painter.state.matrix = platform::Matrix{-1, 0, 0, 1, bounds_.width, 0}.then(before);
    Picture::draw(painter);
    painter.state.matrix = before;
}

void GameUnit::dispose(bool flag) {
    if (disposed()) return;
    subCount();
    // Drops the callback, and with it whatever it holds on to.
    initlized = nullptr;
    Picture::dispose(flag);
}

} // namespace engine
