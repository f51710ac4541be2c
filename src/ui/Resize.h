// Large screens show a stage 960 units wide: the game's root is scaled, and places that a touch reports in
// pixels are converted here before they are compared with places in the layout.
#pragma once

#include "platform/display/Geometry.h"

#include <cstdint>

namespace ui {

struct Resize {
    Resize() = delete;

    // The logical stages for wide screens, for narrower ones and for those in between.
    static constexpr int32_t scaleParam1[2] = {960, 540};
    static constexpr int32_t scaleParam2[2] = {960, 640};
    static constexpr int32_t scaleParam3[2] = {960, 600};

    inline static bool needScale = false;
    inline static int32_t scaleWidth = 0, scaleHeight = 0; // the logical stage
    inline static double scaleX = 0, scaleY = 0;           // pixels in a logical unit
    inline static double offsetX = 0, offsetY = 0;         // pixels left of and above the logical stage

    // Computes the scale for a screen, once at start-up.
    static void calcResize(int32_t width, int32_t height);
    // The screen has another size now, as a window may. The logical stage stays; it is shown centred and as
    // large as fits, in the proportions of the start.
    static void fit(int32_t width, int32_t height);

    static double getStageX(double x) { return needScale ? (x - offsetX) / scaleX : x; }
    static double getStageY(double y) { return needScale ? (y - offsetY) / scaleY : y; }
    // Converts the point that is given, and returns it.
    static platform::Point& getStagePoint(platform::Point& point);
};

} // namespace ui
