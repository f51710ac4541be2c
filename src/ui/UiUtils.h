// Small helpers that every widget uses.
#pragma once

#include "platform/core/Numbers.h"
#include "platform/display/Container.h"
#include "platform/display/Picture.h"

#include <functional>
#include <utility>

namespace ui {

class UiItem;

// A factory, for widgets that make objects of a class that their owner chooses.
template <class T>
using Kind = std::function<platform::Ref<T>()>;
template <class T, class Base = T>
Kind<Base> kind() {
    return [] { return platform::Ref<Base>(platform::make<T>()); };
}

// Half of the integer part, rounded down; used for centring on whole pixels.
inline int32_t halved(double v) {
    return platform::toInt(v) >> 1;
}

// Removes a widget from the display, disposes it and clears the handle. A null handle is fine.
template <class Shown>
void drop(platform::Ref<Shown>& slot) {
    if (!slot) return;
    const auto old = std::exchange(slot, nullptr);
    old->removeFromParent();
    old->dispose();
}

struct UiUtils {
    UiUtils() = delete;

    // Removes all children without disposing them.
    static void removeAllChildren(platform::Container& container) { container.removeChildren(); }

    static platform::Ref<platform::Shape> getShapeLine(int32_t length, int32_t thickness = 1,
                                                       uint32_t colour = 0, double alpha = 1);
    static platform::Ref<platform::Shape> getShapeRect(double width, double height, uint32_t colour = 0,
                                                       double alpha = 1);
    // A filled container that takes no touches: masks, dimmers, plain backgrounds.
    static platform::Ref<platform::Container> getSpriteRect(double width, double height, uint32_t colour = 0,
                                                            double alpha = 1);
    // A filled container that takes touches.
    static platform::Ref<platform::Container> getBaseSpriteRec(double width, double height,
                                                               uint32_t colour = 0, double alpha = 1);

    // The outline of texts that stand on pictures.
    static std::vector<platform::Filter> stroke(uint32_t colour = 0, double alpha = 1);
    // Turns pictures grey, as for a player who is offline.
    static platform::Filter getMxFilter() { return {platform::Filter::grey, 0, 1}; }
};

} // namespace ui
