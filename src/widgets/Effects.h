// Effects and arrows within windows.
#pragma once

#include "engine/SimpleEffect.h"
#include "ui/UiPage.h"
#include "widgets/Background.h"

namespace widgets {

// A world effect shown in a window, such as a glowing frame or a reward's burst.
class BaseEffect : public platform::Container {
public:
    // `rate`: a picture every so many frames. `loop`: how often it plays; below 1 it never ends.
    explicit BaseEffect(int32_t effect, platform::Point point = {}, uint32_t rate = 6, int32_t loop = -1,
                        int32_t offsetX = -15, int32_t offsetY = -15);
    void construct() override;

    // Called after the last loop. Without a callback the effect just ends.
    void setMovieComplete(platform::Callback<> call);
    void play(); // after stop() from the start
    void stop();
    void dispose(bool flag = false) override;

private:
    platform::Ref<engine::SimpleEffect> effect_;
};

// An arrow that points left or right.
class RotationArrow : public ui::BaseSprite {
public:
    void construct() override;

    int32_t dir() const { return dir_; } // engine::Dir: LEFT or RIGHT
    void setDir(int32_t dir);

private:
    platform::Ref<platform::Picture> picture_;
    int32_t dir_ = 6;
};

// An arrow that can be stretched between two things.
struct Arrow1 : Background {
    Arrow1() : Background("Arrow1") {}
    uint32_t dir = 6; // for the owner
};

struct Arrow2 : platform::Picture {
    Arrow2() : Picture(skin("Arrow2")) {}
};

} // namespace widgets
