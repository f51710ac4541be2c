// The layer over the ground: the map's looping effects, which play only in view, and floating labels.
#pragma once

#include "engine/Interfaces.h"
#include "engine/SimpleEffect.h"
#include "engine/TitleField.h"
#include "platform/display/Container.h"

namespace engine {

class SceneEffect final : public SimpleEffect {
public:
    using SimpleEffect::SimpleEffect;
    void show() override;
    void hide() override;
    // Plays while its place is in the visible part of the map.
    void scrollMap(const platform::Rect& visible);
    bool isShow() const { return isShow_; }
    void dispose(bool flag = false) override;

private:
    bool isShow_ = false;
};

class EffectScene final : public platform::Container, public IMove {
public:
    EffectScene();

    void addEffect(int effectId, platform::Point point);
    // A label, centred on the point and moved by the offset.
    void addText(std::string_view text, platform::Point point, platform::Point offset);
    void clear();
    const std::vector<platform::Ref<SceneEffect>>& effects() const { return effects_; }

    void move(int x, int y) override;
    platform::Point place() const override { return {x(), y()}; }

private:
    std::vector<platform::Ref<SceneEffect>> effects_;
    std::vector<platform::Ref<TitleField>> texts_;
};

} // namespace engine
