// A picture of what the platform can do: areas, pictures, sprites that move, and boxes that follow a finger.
#pragma once

#include "platform/display/Container.h"

namespace app {

class TestCard : public platform::Container {
public:
    void construct() override;

private:
    void addGround();
    void addSprites();
    void addBoxes();
    void onFrame();
    void onPress(platform::Event& event);
    void onMove(platform::Event& event);
    void onRelease();

    std::vector<platform::Ref<platform::DisplayObject>> sprites_;
    platform::Weak<platform::DisplayObject> held_;
    platform::Point grip_;
};

} // namespace app
