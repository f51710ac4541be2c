/*
 * Runs map effects on the juggler only while they are shown, and places text labels on the same
 * layer. Each move() of the scene derives the visible part of the map and lets every effect show
 * or hide itself.
 */
#include "engine/EffectScene.h"

#include "config/Config.h"
#include "platform/animation/Juggler.h"

namespace engine {

using namespace platform;
using config::Config;

void SceneEffect::show() {
    // isShow_ changes first and makes repeated calls harmless, which matters as scrollMap() calls
    // show() or hide() at every move.
    if (std::exchange(isShow_, true)) return;
    juggler().add(this);
    SimpleEffect::show();
}

void SceneEffect::hide() {
    if (!std::exchange(isShow_, false)) return;
    SimpleEffect::hide();
    juggler().remove(this);
}

void SceneEffect::scrollMap(const Rect& visible) {
    // Only the effect's point counts, not the extent of its picture.
    visible.contains({x(), y()}) ? show() : hide();
}

void SceneEffect::dispose(bool flag) {
    if (disposed()) return;
    juggler().remove(this);
    SimpleEffect::dispose(flag);
}

EffectScene::EffectScene() {
    setTouchable(false);
    setTouchChildren(false);
}

void EffectScene::addEffect(int effectId, Point point) {
    auto effect = make<SceneEffect>(effectId, point);
    effects_.push_back(effect);
    addChild(effect);
    // Shown wherever it lies; the next move() hides it when it is out of view.
    effect->show();
}

void EffectScene::addText(std::string_view text, Point point, Point offset) {
    auto label = make<TitleField>();
    label->setText(text);
    addChild(label);
    // The width is known only once the text is set. A label 75 wide at point 200 with offset 10
    // starts at 200 - 37 + 10 = 173.
    label->setX(point.x - (static_cast<int>(label->width()) >> 1) + offset.x);
    label->setY(point.y + offset.y);
    texts_.push_back(label);
}

void EffectScene::clear() {
    // The list is emptied before the loop, so effects() no longer offers any that are being
    // disposed.
    for (const auto& effect : std::exchange(effects_, {})) {
        removeChild(effect.get());
        effect->hide();
        effect->dispose();
    }
    for (const auto& label : std::exchange(texts_, {})) {
        removeChild(label.get());
        label->dispose();
    }
}

void EffectScene::move(int x, int y) {
    moveTo(x, y);
    // In the layer's own coordinates: a layer at -300, -200 shows the map from 300, 200 on.
    const Rect visible{-double(x), -double(y), double(Config::STAGEWIDTH), double(Config::STAGEHEIGHT)};
    for (const auto& effect : effects_) effect->scrollMap(visible);
}

} // namespace engine
