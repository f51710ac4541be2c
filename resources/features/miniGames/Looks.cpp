// The looks of the dice board.

#include "art/Brush.h"

#include <cmath>
#include <numbers>

namespace art {
namespace {

constexpr double turn = 2 * std::numbers::pi;

void ellipse(Brush& b, double x, double y, double radiusX, double radiusY) {
    cairo_save(b.c);
    cairo_translate(b.c, x, y);
    cairo_scale(b.c, radiusX, radiusY);
    cairo_new_sub_path(b.c);
    cairo_arc(b.c, 0, 0, 1, 0, turn);
    cairo_restore(b.c);
}

// An evening sky with banks of cloud.
void heavens(Brush& b) {
    setGradient(b.c, 0, 0, 0, b.h, {{0, 0x141c40}, {0.55, 0x3a4688}, {1, 0xa8709a}});
    cairo_paint(b.c);
    for (int i = 0; i < 40; ++i) {
        const double x = std::fmod(i * 0.618, 1) * b.w, y = (0.25 + 0.02 * i) * b.h;
        setSpot(b.c, x, y, 50 + 2 * i, {{0, 0xffffff, 0.13}, {1, 0xffffff, 0}});
        cairo_paint(b.c);
    }
}

// A round slab seen from the front and above: colour.
void boardStone(Brush& b) {
    const uint32_t colour = b.colour(0, "grey");
    setColour(b.c, darker(colour, 0.55), 1);
    ellipse(b, b.w / 2, b.h * 0.58, b.w * 0.48, b.h * 0.4);
    cairo_fill(b.c);
    setGradient(b.c, 0, 0, 0, b.h, {{0, lighter(colour, 0.25)}, {1, darker(colour, 0.25)}});
    ellipse(b, b.w / 2, b.h * 0.44, b.w * 0.48, b.h * 0.4);
    cairo_fill(b.c);
}

// A ring on that slab: colour.
void boardRing(Brush& b) {
    setColour(b.c, b.colour(0, "gold"), 0.85);
    ellipse(b, b.w / 2, b.h * 0.44, b.w * 0.41, b.h * 0.33);
    cairo_set_line_width(b.c, 1.5 * b.d);
    cairo_stroke(b.c);
}

// An icon on that slab: name, colour.
void boardMark(Brush& b) {
    const double side = b.h * 0.54;
    drawIcon(b.canvas, b.word(0, "star"), {(b.w - side) / 2, b.h * 0.44 - side / 2, side, side},
             b.colour(1, "gold"));
}

// A die: number of pips, or 0 for one that tumbles.
void die(Brush& b) {
    constexpr double side = 52;
    constexpr unsigned pips[] = {0020, 0401, 0421, 0505, 0525, 0555}; // a bit for each place of 3 × 3
    int number = int(b.number(0, 1));
    cairo_save(b.c);
    cairo_translate(b.c, b.w / 2, b.h / 2);
    if (number == 0) {
        cairo_rotate(b.c, b.variant.phase * turn / 2);
        number = 1 + int(b.variant.phase * 40) % 6;
    }
    setColour(b.c, 0xa89878, 1);
    b.fillRounded({-side / 2, -side / 2, side, side + 7}, 10);
    setGradient(b.c, 0, -side / 2, 0, side / 2, {{0, 0xffffff}, {1, 0xeee2c8}});
    b.fillRounded({-side / 2, -side / 2, side, side}, 10);
    setColour(b.c, number == 1 || number == 4 ? 0xd02820 : 0x203060, 1);
    const double radius = number == 1 ? 10 : 5;
    for (int place = 0; place < 9; ++place)
        if (pips[number - 1] >> place & 1)
            ellipse(b, (place % 3 - 1) * 14, (place / 3 - 1) * 14, radius, radius);
    cairo_fill(b.c);
    cairo_restore(b.c);
}

// The four dim arrows of the wheel, or one of them lit: its number, clockwise from 0 at the top.
void wheelArrows(Brush& b) {
    const int lit = int(b.number(0, -1));
    setColour(b.c, lit < 0 ? 0x2a1c10 : 0xffe060, 1);
    for (int way = 0; way < 4; ++way) {
        if (lit >= 0 && way != lit) continue;
        cairo_save(b.c);
        cairo_translate(b.c, b.w / 2, b.h / 2);
        cairo_rotate(b.c, way * turn / 4);
        for (const auto& [x, y] :
             {std::pair{0, -78}, {28, -44}, {11, -44}, {11, -16}, {-11, -16}, {-11, -44}, {-28, -44}})
            cairo_line_to(b.c, x, y);
        cairo_fill(b.c);
        cairo_restore(b.c);
    }
}

const AddLooks added({{"heavens", heavens},
                      {"boardStone", boardStone},
                      {"boardRing", boardRing},
                      {"boardMark", boardMark},
                      {"die", die},
                      {"wheelArrows", wheelArrows}});

} // namespace
} // namespace art
