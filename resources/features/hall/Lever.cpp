// The lever of the online lottery, and the tick on a signed day.

#include "art/Brush.h"

#include <cmath>

namespace art {
namespace {

// In a box of 44 by 100 units. `pulled` goes from 0, upright, to 1.
void drawHandle(Brush& b, double unit, double pulled) {
    cairo_scale(b.c, unit, unit);
    const double knobY = 16 + 100 * pulled, radius = 14 + 3 * std::sin(pi * pulled);
    cairo_move_to(b.c, 2, 90);
    cairo_line_to(b.c, 26, 90);
    cairo_line_to(b.c, 26, knobY);
    cairo_set_line_join(b.c, CAIRO_LINE_JOIN_ROUND);
    cairo_set_line_width(b.c, 9);
    setColour(b.c, goldDark);
    cairo_stroke_preserve(b.c);
    cairo_set_line_width(b.c, 4);
    setColour(b.c, goldLight);
    cairo_stroke(b.c);
    cairo_arc(b.c, 26, knobY, radius, 0, 2 * pi);
    setSpot(b.c, 22, knobY - 5, 1.5 * radius, {{0, 0xffb0a0}, {0.35, 0xe03424}, {1, 0x600c08}});
    cairo_fill(b.c);
}

void handle(Brush& b) {
    cairo_save(b.c);
    drawHandle(b, b.w / 44, 0);
    cairo_restore(b.c);
}

// The handle's distance from the centre in x and y, and its scale.
void pull(Brush& b) {
    const double unit = b.number(2, 1);
    cairo_save(b.c);
    cairo_translate(b.c, b.w / 2 + b.number(0, 0) - 5 * unit, b.h / 2 + b.number(1, 0) + 3 * unit);
    drawHandle(b, unit, std::sin(pi * b.variant.phase));
    cairo_restore(b.c);
}

void signedSeal(Brush& b) {
    drawIcon(b.canvas, "check", {b.w - b.h * 0.7, b.h * 0.3, b.h * 0.7, b.h * 0.7}, 0x7be35a);
}

const AddLooks added({{"leverhandle", handle}, {"leverpull", pull}, {"signedseal", signedSeal}});

} // namespace
} // namespace art
