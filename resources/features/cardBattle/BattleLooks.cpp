// The looks of the card dream's replay.

#include "art/Brush.h"

#include <cmath>

namespace art {
namespace {

// A glowing circle with an eight-pointed star: colour.
void seal(Brush& b) {
    constexpr int points = 8, stride = 3;
    const uint32_t colour = b.colour(0, "blue");
    const double middle = b.w / 2;
    setSpot(b.c, middle, middle, middle, {{0, colour, 0.9}, {0.8, colour, 0.4}, {1, colour, 0}});
    cairo_paint(b.c);
    for (const double radius : {0.94, 0.88, 0.66}) {
        cairo_new_sub_path(b.c);
        cairo_arc(b.c, middle, middle, middle * radius, 0, 2 * pi);
    }
    cairo_new_sub_path(b.c);
    for (int i = 0; i <= points; ++i) {
        const double angle = 2 * pi * i * stride / points;
        cairo_line_to(b.c, middle * (1 + 0.88 * std::cos(angle)), middle * (1 + 0.88 * std::sin(angle)));
    }
    setColour(b.c, colour, 0.5);
    cairo_set_line_width(b.c, b.w / 50);
    cairo_stroke_preserve(b.c);
    setColour(b.c, lighter(colour, 0.75), 0.9);
    cairo_set_line_width(b.c, b.w / 200);
    cairo_stroke(b.c);
}

// A medallion for the level, and a gold rim around the hole through which the health bar shows.
void fighterFrame(Brush& b) {
    const double unit = b.h / 44;
    setGradient(b.c, 0, 0, 0, b.h, {{0, goldLight}, {0.5, gold}, {1, goldDark}});
    cairo_set_line_width(b.c, 2 * unit);
    roundedRect(b.c, {36 * unit, 21 * unit, b.w - 42 * unit, 16 * unit}, 3 * unit);
    cairo_stroke(b.c);
    cairo_arc(b.c, b.h / 2, b.h / 2, b.h / 2 - unit, 0, 2 * pi);
    setSpot(b.c, b.h / 2, b.h / 2, b.h / 2, {{0, 0x8c2318}, {1, 0x2a0c08}});
    cairo_fill_preserve(b.c);
    setColour(b.c, gold, 1);
    cairo_stroke(b.c);
}

const AddLooks added({{"battleseal", seal}, {"fighterframe", fighterFrame}});

} // namespace
} // namespace art
