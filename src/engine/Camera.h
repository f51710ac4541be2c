// Scrolls the world: moves all its layers together, so that the followed object stays near the middle of the
// screen and the view within the map.
#pragma once

#include "engine/Interfaces.h"
#include "engine/MapConfig.h"
#include "platform/animation/IAnimatable.h"
#include "platform/core/Callback.h"
#include "platform/display/DisplayObject.h"
#include "platform/utils/TimerUtils.h"

namespace engine {

class Camera final : public platform::Object, public platform::IAnimatable {
public:
    // A layer takes the view's place at once. The first one, the map, tells where the view is.
    template <class Layer>
    void add(Layer* layer) {
        addLayer(layer, layer);
    }
    void remove(const platform::DisplayObject* layer);

    void setMapConfig(platform::Ref<MapConfig> map);
    void resize(); // after the stage's size changed

    void lookAt(platform::DisplayObject* object);
    platform::DisplayObject* lookObj() const { return lookObj_.get(); }
    // The followed object moved.
    void updatePosition();
    // Glides to a map point.
    void moveTo(double x, double y, platform::Callback<> onComplete = {});
    // Zooms the layers within a second, from their own size to the factor.
    void scale(double factor);
    // Shakes the layers four times, once every so many frames.
    void shack(int frames = 2);
    void advanceTime(double seconds) override;

    // The view's top left corner in map pixels.
    int x() const { return x_; }
    int y() const { return y_; }
    void setX(int x);
    void setY(int y);
    const platform::Rect& visibleRect() const { return visibleRect_; }

private:
    struct Layer {
        platform::Weak<platform::DisplayObject> object;
        IMove* place;
    };
    struct Corner {
        int x, y;
    };

    void addLayer(platform::DisplayObject* object, IMove* place);
    void dropEnded();
    Corner cornerFor(platform::Point point);
    void apply();

    std::vector<Layer> layers_;
    platform::Ref<MapConfig> map_;
    platform::Weak<platform::DisplayObject> lookObj_;
    int marginX_ = 0, marginY_ = 0; // of the middle in which the followed object moves freely
    Corner target_{0, 0};
    int x_ = 0, y_ = 0;
    double scaleX_ = 1, scaleY_ = 1;
    platform::Rect visibleRect_;
    platform::TimerUtils shakeRate_;
    size_t shakeStep_ = 0;
    bool shaking_ = false;
};

} // namespace engine
