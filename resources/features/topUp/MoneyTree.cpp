// The money tree with its garden and effects, and the emblems of top-ups and VIP.

#include "art/Brush.h"

#include <cmath>

namespace art {
namespace {

// Paints a money tree that grows in stages, the glitter and falling coins that go over it, its
// garden, and a few emblems. Crown holds the geometry they share: the tree and both effects build
// it anew from stage and picture size, so an effect fits the tree only if both are the same. The
// tree takes its stage from the variant's index, the effects take it from their first parameter
// and their movement from the variant's phase. Ingots and coins are other looks, drawn into small
// squares by stamp.
constexpr double goldenAngle = 2.39996;

// Mostly a point in the picture, but also an offset from a coin in glitter and a pair of fractions
// in ingotPile.
struct Spot {
    double x, y;
};

// The crown of a tree at a stage from 0 to 4.
struct Crown {
    // From stage 0 to 4 the radius grows from 0.24 to 0.408 of the width, the centre rises from
    // 0.5 to 0.38 of the height, and the coins go from 6 to 26.
    Crown(const Brush& b, int stage)
        : radius(b.w * (0.24 + 0.042 * stage)),
          x(b.w / 2),
          y(b.h * (0.5 - 0.03 * stage)),
          coins(6 + 5 * stage) {}

    // One of `count` places that are spread evenly over it.
    Spot spot(int index, int count) const {
        // The square root gives each place an equal share of the area, and the golden angle keeps
        // neighbours from lining up. Index 0 is nearest the centre and the last is near the rim:
        // of 6 places, at 0.29 and 0.96 of the radius. The count must be above 0.
        const double distance = radius * std::sqrt((index + 0.5) / count), angle = index * goldenAngle;
        return {x + distance * std::cos(angle), y + 0.62 * distance * std::sin(angle)};
    }

    double radius, x, y;
    int coins;
};

void ball(Brush& b, Spot at, double radius, uint32_t rgb) {
    // The arc would be joined by a line to an open path, so callers must come without one.
    cairo_arc(b.c, at.x, at.y, radius, 0, 2 * pi);
    setGradient(b.c, 0, at.y - radius, 0, at.y + radius, {{0, lighter(rgb, 0.3)}, {1, darker(rgb, 0.35)}});
    cairo_fill(b.c);
}

// Draws another look into a square.
void stamp(Brush& b, Spot centre, double side, const std::string& look) {
    cairo_save(b.c);
    cairo_translate(b.c, centre.x - side / 2, centre.y - side / 2);
    // The copy takes the new size while the caller's brush keeps its own. Both draw on the same
    // cairo context, whose origin now lies in the corner of the square.
    Brush small = b;
    small.w = small.h = side;
    drawLook(small, look);
    cairo_restore(b.c);
}

void trunk(Brush& b, const Crown& crown) {
    const double foot = b.h * 0.95, girth = crown.radius * 0.2;
    cairo_move_to(b.c, crown.x - 2 * girth, foot);
    cairo_curve_to(b.c, crown.x, foot - girth, crown.x, crown.y + 3 * girth, crown.x - 2.5 * girth, crown.y);
    cairo_line_to(b.c, crown.x + 2.5 * girth, crown.y);
    cairo_curve_to(b.c, crown.x + girth, crown.y + 3 * girth, crown.x + girth / 2, foot - girth,
                   crown.x + 2 * girth, foot);
    setGradient(b.c, crown.x - girth, 0, crown.x + 2 * girth, 0, {{0, 0x9a6a3a}, {1, 0x46280f}});
    cairo_fill(b.c);
    for (const double side : {-2.6, 2.8, -1.2})
        stamp(b, {crown.x + side * girth, foot - girth * 0.4}, 1.9 * girth, "gem:");
}

void moneyTree(Brush& b) {
    constexpr int tufts = 70;
    const int stage = b.variant.index;
    const Crown crown(b, stage);
    trunk(b, crown);
    // Dividing by 5.0 avoids whole-number division; the last stage, 4, gives 0.8.
    const uint32_t leaves = mix(0x3f9a3c, 0xd8a828, stage / 5.0);
    // Runs from the rim inwards, so the inner, lighter tufts lie over the outer ones, which are
    // darkened by up to 0.4.
    for (int i = tufts - 1; i >= 0; --i)
        ball(b, crown.spot(i, tufts), crown.radius * 0.2, darker(leaves, 0.4 * i / tufts));
    for (int i = 0; i < crown.coins; ++i) {
        const Spot at = crown.spot(i, crown.coins);
        const double side = b.w * 0.06;
        setColour(b.c, 0xd83020);
        // The ribbon is 1.8 sides long and starts 0.4 above the place. The coin covers one side of
        // it, which leaves 0.4 showing above and below.
        cairo_rectangle(b.c, at.x - b.d, at.y - side * 0.4, 2 * b.d, side * 1.8);
        cairo_fill(b.c);
        stamp(b, {at.x, at.y + side / 2}, side, "coin:f4c63c");
    }
}

// Stage.
void glitter(Brush& b) {
    const Crown crown(b, int(b.number(0, 0)));
    for (int i = 0; i < crown.coins; ++i) {
        const Spot at = crown.spot(i, crown.coins);
        // The shift of 0.37 turns per coin makes them flash at different times. Each is hidden for
        // the negative half of the wave, and phase 1 looks like phase 0, so the movement can loop.
        const double reach = b.w * 0.035 * std::sin(2 * pi * (b.variant.phase + i * 0.37));
        if (reach <= 0) continue;
        cairo_move_to(b.c, at.x, at.y - reach);
        for (const Spot tip : {Spot{reach, 0}, Spot{0, reach}, Spot{-reach, 0}, Spot{0, -reach}})
            cairo_curve_to(b.c, at.x, at.y, at.x, at.y, at.x + tip.x, at.y + tip.y);
        setColour(b.c, 0xfffbe0);
        cairo_fill(b.c);
    }
}

// Stage.
void fallingCoins(Brush& b) {
    const Crown crown(b, int(b.number(0, 0)));
    const int count = 2 * crown.coins;
    for (int i = 0; i < count; ++i) {
        const Spot from = crown.spot(i, count);
        // Four speeds, from 1.1 to 1.55, land the coins at phases from about 0.91 down to 0.65;
        // the limit of 1 then holds them on the ground.
        const double time = std::min(1.0, b.variant.phase * (1.1 + 0.15 * (i % 4)));
        // Squared time makes the fall speed up, while the drift outwards stays even and ends at
        // 0.15 of the distance from the crown's middle.
        stamp(b, {from.x + (from.x - crown.x) * 0.15 * time, from.y + (b.h * 0.94 - from.y) * time * time},
              b.w * 0.06, "coin:ffd84a");
    }
}

void garden(Brush& b) {
    setGradient(b.c, 0, 0, 0, b.h, {{0, 0x16284a}, {0.55, 0x5a5878}, {0.8, 0xd89a5c}});
    cairo_paint(b.c);
    const uint32_t hills[] = {0x4a4c68, 0x2e4a44, 0x1c3420};
    for (int i = 0; i < 3; ++i) {
        // The hills go from back to front, each lower and covering the foot of the last. The swing
        // changes sign and shrinks: -0.2, 0.08 and about -0.07 of the height.
        const double level = b.h * (0.66 + 0.09 * i), swing = b.h * (i % 2 ? 0.16 : -0.2) / (i + 1);
        cairo_move_to(b.c, 0, level);
        cairo_curve_to(b.c, b.w * 0.3, level + swing, b.w * 0.6, level - swing, b.w, level);
        cairo_line_to(b.c, b.w, b.h);
        cairo_line_to(b.c, 0, b.h);
        setColour(b.c, hills[i]);
        cairo_fill(b.c);
    }
}

void ginsengFruit(Brush& b) {
    drawIcon(b.canvas, "leaf", {b.w * 0.42, b.h * 0.02, b.w * 0.36, b.w * 0.36}, 0x58b848);
    ball(b, {b.w / 2, b.h * 0.69}, b.w * 0.27, 0xf4c890);
    ball(b, {b.w / 2, b.h * 0.42}, b.w * 0.2, 0xf8d4a4);
    for (const double side : {-1.0, 1.0}) {
        ball(b, {b.w * (0.5 + 0.12 * side), b.h * 0.47}, b.w * 0.035, 0xf08878);
        // With y pointing down, these angles give the lower part of a circle, so the eyes look
        // closed.
        cairo_arc(b.c, b.w * (0.5 + 0.075 * side), b.h * 0.4, b.w * 0.035, 0.2, pi - 0.2);
        setColour(b.c, 0x6a3818);
        cairo_set_line_width(b.c, b.w * 0.012);
        cairo_stroke(b.c);
    }
    stamp(b, {b.w / 2, b.h * 0.7}, b.w * 0.3, "gem:");
}

void ingotPile(Brush& b) {
    for (const Spot at : {Spot{0.5, 0.36}, Spot{0.28, 0.62}, Spot{0.72, 0.62}})
        stamp(b, {b.w * at.x, b.h * at.y}, b.w * 0.54, "gem:");
}

void vipEmblem(Brush& b) {
    drawIcon(b.canvas, "crown", {b.w / 2 - b.h * 0.28, 0, b.h * 0.56, b.h * 0.56});
    drawTitle(b.canvas, "VIP", {0, b.h * 0.42, b.w, b.h * 0.56}, b.h * 0.56);
}

const AddLooks added({{"moneytree", moneyTree},
                      {"treeglitter", glitter},
                      {"treecoins", fallingCoins},
                      {"treegarden", garden},
                      {"ginsengfruit", ginsengFruit},
                      {"ingotpile", ingotPile},
                      {"vipemblem", vipEmblem}});

} // namespace
} // namespace art
