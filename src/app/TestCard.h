// A picture of what the platform can do: drawings, pictures that move, texts, and boxes that follow a finger.
#pragma once

#include "platform/display/Stage.h"

#include <map>

namespace app {

class TestCard : public platform::Container {
public:
    void construct() override;

private:
    void addGround();
    void addSprites();
    void addBoxes();
    void onFrame();
    void onPress(platform::PointerEvent& touch);
    void onMove(platform::PointerEvent& touch);
    void onRelease(platform::PointerEvent& touch);

    std::vector<platform::Ref<platform::DisplayObject>> sprites_;
    struct Grip {
        platform::Ref<platform::DisplayObject> box;
        platform::Point at;
    };
    std::map<int, Grip> grips_; // by finger
};

} // namespace app
