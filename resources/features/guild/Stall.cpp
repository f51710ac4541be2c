// The picture of the guild's store.

#include "art/Brush.h"

namespace art {
namespace {

// All measures are hundredths of the picture's side.
void block(cairo_t* c, const Rect& r, uint32_t colour) {
    setGradient(c, 0, r.y, 0, r.y + r.height, {{0, lighter(colour, 0.15)}, {1, darker(colour, 0.3)}});
    cairo_rectangle(c, r.x, r.y, r.width, r.height);
    cairo_fill(c);
}

void ball(cairo_t* c, double x, double y, double radius, uint32_t colour) {
    // The light sits up and to the left of the middle. The far edge is about 1.47 radii from it,
    // so a spot of 1.6 radii still shades the whole ball.
    setSpot(c, x - radius / 3, y - radius / 3, radius * 1.6,
            {{0, lighter(colour, 0.5)}, {1, darker(colour, 0.4)}});
    cairo_arc(c, x, y, radius, 0, 2 * pi);
    cairo_fill(c);
}

void awning(cairo_t* c) {
    constexpr int stripes = 7;
    // The awning widens from 52 at the top (24 to 76) to 76 at the eaves (12 to 88), with each
    // stripe taking a seventh of both.
    constexpr double top = 20, eaves = 38, topStep = 52.0 / stripes, eavesStep = 76.0 / stripes;
    for (int i = 0; i < stripes; ++i) {
        const uint32_t colour = i % 2 ? 0xf0e2c0 : 0xb8382c;
        setGradient(c, 0, top, 0, eaves + 6,
                    {{0, darker(colour, 0.3)}, {0.7, colour}, {1, darker(colour, 0.2)}});
        cairo_move_to(c, 24 + i * topStep, top);
        cairo_line_to(c, 24 + (i + 1) * topStep, top);
        // The arc runs from right to left through the bottom. Cairo joins the top edge to its
        // start, and the fill closes the left side.
        cairo_arc(c, 12 + (i + 0.5) * eavesStep, eaves, eavesStep / 2, 0, pi);
        cairo_fill(c);
    }
    block(c, {22, top - 2.5, 56, 3}, gold);
}

// A market stall with lanterns and goods on its counter.
void stall(Brush& b) {
    constexpr uint32_t wood = 0x7a4e2a;
    cairo_t* const c = b.c;
    cairo_save(c);
    cairo_scale(c, b.w / 100, b.h / 100);
    setSpot(c, 50, 50, 50, {{0, 0xff9070, 0.75}, {1, 0xff9070, 0}});
    cairo_paint(c);

    // From here on everything is painted from back to front. The counter's gold edge at 63 covers
    // the bottom of the goods, which reach down to 64.
    block(c, {22, 36, 56, 30}, darker(wood, 0.6));
    for (const double x : {20.0, 77.0}) block(c, {x, 36, 3, 46}, 0x9a3a26);
    double x = 31;
    for (const uint32_t colour : {0x40a868, 0xf0c040, 0x4880d8, 0xd04868, 0xf0c040}) {
        ball(c, x, 60, 4, colour);
        x += 9.5;
    }
    for (int plank = 0; plank < 3; ++plank) block(c, {22, 66.0 + 5 * plank, 56, 5}, wood);
    block(c, {18, 63, 64, 3.5}, gold);
    block(c, {14, 81, 72, 3.5}, 0xa8a090);
    for (const double side : {14.0, 86.0}) {
        block(c, {side - 1.5, 42, 3, 14}, gold);
        ball(c, side, 49, 5, 0xf04020);
    }
    // Last, so that the scalloped eaves hide the upper ends of the back wall, the posts and the
    // lanterns' fittings.
    awning(c);
    cairo_restore(c);
}

const AddLooks added({{"stall", stall}});

} // namespace
} // namespace art
