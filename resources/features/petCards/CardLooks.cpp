// The looks of pet cards, the lottery and the pearl furnace.

#include "art/Brush.h"

#include <cmath>
#include <random>

namespace art {
namespace {

// Paints the pictures of pet cards, the lottery and the pearl furnace with cairo, each in a
// function that takes a Brush and draws in layers, so later steps cover earlier ones. The table at
// the end gives these functions the names by which they are asked for, and they read their colours
// and characters as numbered parameters with defaults. Small helpers share the cairo context and
// its current source: disc only adds a circle to the path, while sparkle also fills, so a caller
// must set its colour first. Sizes are mostly fractions of the picture, but borders use fixed
// widths.
void disc(Brush& b, double x, double y, double radius) {
    cairo_new_sub_path(b.c);
    cairo_arc(b.c, x, y, radius, 0, 2 * pi);
}

// A star with four points. Both control points of each curve lie in the centre, which bends the
// sides inwards. The fill uses the caller's source and takes in any path still open.
void sparkle(Brush& b, double x, double y, double size) {
    cairo_move_to(b.c, x, y - size);
    for (const auto& [dx, dy] : {std::pair{1, 0}, {0, 1}, {-1, 0}, {0, -1}})
        cairo_curve_to(b.c, x, y, x, y, x + dx * size, y + dy * size);
    cairo_fill(b.c);
}

// A ring with ticks, as on a compass.
void runeRing(Brush& b, double x, double y, double radius, double width) {
    constexpr int ticks = 36;
    cairo_set_line_width(b.c, width);
    disc(b, x, y, radius);
    disc(b, x, y, radius * 0.9);
    for (int i = 0; i < ticks; ++i) {
        // Every third tick, 12 of the 36, spans the gap to the inner circle at 0.9 of the radius;
        // the others start at 0.95 and cross half of it.
        const double angle = 2 * pi * i / ticks, inner = radius * (i % 3 ? 0.95 : 0.9);
        cairo_move_to(b.c, x + inner * std::cos(angle), y + inner * std::sin(angle));
        cairo_line_to(b.c, x + radius * std::cos(angle), y + radius * std::sin(angle));
    }
    cairo_stroke(b.c);
}

// A night sky with rays, a halo and sparks: colour.
void aura(Brush& b) {
    constexpr int rays = 18, sparks = 22;
    const uint32_t colour = b.colour(0, "blue");
    const double x = b.w / 2, y = b.h * 0.38;
    roundedRect(b.c, b.inner(0), b.w * 0.05);
    // The paints below cover everything and the rays reach a full height from the centre, so this
    // clip is what keeps them inside the rounded card.
    cairo_clip(b.c);
    setSpot(b.c, x, y, b.h * 0.75, {{0, lighter(colour, 0.65)}, {0.35, colour}, {1, darker(colour, 0.8)}});
    cairo_paint(b.c);
    // This is also the source for the rays filled below: their white fades to nothing at 0.7 of
    // the height, before their outer ends.
    setSpot(b.c, x, y, b.h * 0.7, {{0, 0xffffff, 0.3}, {1, 0xffffff, 0}});
    for (int i = 0; i < rays; ++i) {
        cairo_move_to(b.c, x, y);
        // The arc joins on to the centre point and makes a wedge. With 18 rays a step is 20
        // degrees, of which the ray takes 0.4, or 8 degrees.
        cairo_arc(b.c, x, y, b.h, 2 * pi * i / rays, 2 * pi * (i + 0.4) / rays);
    }
    cairo_fill(b.c);
    setColour(b.c, goldLight, 0.7);
    runeRing(b, x, y, b.w * 0.45, b.w / 200);
    // The colour is the seed, so a card of one colour gets the same sparks each time it is drawn.
    std::mt19937 dice(colour);
    const auto roll = [&] { return double(dice() % 1000) / 1000; };
    for (int i = 0; i < sparks; ++i) {
        // Each spark takes four rolls in a fixed order: x, y, opacity, size. Another roll or
        // another order would move all the sparks after it.
        const double sparkX = roll() * b.w, sparkY = roll() * b.h * 0.8;
        setColour(b.c, 0xffffff, 0.4 + roll() / 2);
        sparkle(b, sparkX, sparkY, b.w * (0.012 + roll() * 0.03));
    }
}

void goldBorder(Brush& b) {
    setGradient(b.c, 0, 0, b.w, b.h, {{0, goldLight}, {0.3, gold}, {0.55, goldLight}, {1, goldDark}});
    b.strokeRounded(3, 10, 6);
    b.strokeRounded(10, 5, 1);
    // The corner stars take the gold gradient set above, so they must come before the change to
    // ink.
    for (const double x : {12.0, b.w - 12})
        for (const double y : {12.0, b.h - 12}) sparkle(b, x, y, 13);
    setColour(b.c, ink, 0.8);
    b.strokeRounded(0.5, 12, 1);
    b.strokeRounded(6.5, 7, 1);
}

// A dark band across the picture, between two fractions of its height.
void band(Brush& b, double top, double bottom) {
    setGradient(b.c, 0, 0, b.w, 0, {{0, ink, 0.35}, {0.25, ink, 0.85}, {0.75, ink, 0.85}, {1, ink, 0.35}});
    cairo_rectangle(b.c, 6, b.h * top, b.w - 12, b.h * (bottom - top));
    cairo_fill(b.c);
    setGradient(b.c, 0, 0, b.w, 0, {{0, gold, 0}, {0.5, goldLight}, {1, gold, 0}});
    // Both edge lines go into one path, each 1.5 high and centred on its edge of the band, and
    // share the gradient that fades out at the sides.
    for (const double y : {top, bottom}) cairo_rectangle(b.c, 6, b.h * y - 0.75, b.w - 12, 1.5);
    cairo_fill(b.c);
}

// The border, the name band and the seal of a card: the seal's character, colour.
void cardFrame(Brush& b) {
    constexpr double sealAt = 36, sealRadius = 20;
    const uint32_t colour = b.colour(1, "wood"), night = darker(colour, 0.85);
    // The shade starts clear at 0.68 of the height and is full at 0.89, so the picture beneath
    // stays visible above it and the name band at 0.84 stands on dark ground.
    setGradient(b.c, 0, b.h * 0.68, 0, b.h * 0.89, {{0, night, 0}, {1, night}});
    b.fillRounded(b.inner(3), 10);
    band(b, 0.84, 0.955);
    goldBorder(b);
    disc(b, sealAt, sealAt, sealRadius);
    setColour(b.c, darker(colour, 0.6));
    // Keeps the circle in the path for the golden stroke that follows.
    cairo_fill_preserve(b.c);
    setColour(b.c, goldLight);
    cairo_set_line_width(b.c, 2);
    cairo_stroke(b.c);
    drawTitle(b.canvas, b.word(0, ""),
              {sealAt - sealRadius, sealAt - sealRadius, 2 * sealRadius, 2 * sealRadius}, 26);
}

// A peach on two leaves: the colour of its tip.
void peach(Brush& b) {
    const double r = b.w * 0.3;
    cairo_translate(b.c, b.w / 2, b.h * 0.47);
    // From here on one unit is 0.3 of the width, for line widths and gradients too: the crease of
    // 0.035 is about 0.01 of the width.
    cairo_scale(b.c, r, r);
    cairo_move_to(b.c, 0.15, -1.25);
    cairo_curve_to(b.c, 0.4, -0.8, 1.1, -0.6, 1.05, 0.15);
    cairo_curve_to(b.c, 1, 0.9, 0.3, 1.05, 0, 0.9);
    cairo_curve_to(b.c, -0.4, 1.05, -1.05, 0.85, -1.05, 0.1);
    cairo_curve_to(b.c, -1.05, -0.7, -0.2, -0.85, 0.15, -1.25);
    setGradient(b.c, 0.3, -1.2, -0.2, 0.9,
                {{0, darker(b.colour(0, "red"), 0.25)}, {0.45, 0xffa8a0}, {1, 0xfff2c8}});
    cairo_fill_preserve(b.c);
    cairo_move_to(b.c, 0.15, -1.2);
    cairo_curve_to(b.c, -0.5, -0.4, -0.5, 0.4, 0, 0.9);
    setColour(b.c, 0x8a3040, 0.6);
    cairo_set_line_width(b.c, 0.035);
    cairo_stroke(b.c);
    setGradient(b.c, 0, 0.5, 0, 1.3, {{0, 0x8ad860}, {1, 0x24702c}});
    // The sign mirrors only x, so one outline serves for both leaves. They come after the fruit
    // and lie over its lower edge.
    for (const double side : {-1, 1}) {
        cairo_move_to(b.c, 0, 0.95);
        cairo_curve_to(b.c, 0.4 * side, 0.45, 0.9 * side, 0.6, 1.4 * side, 0.85);
        cairo_curve_to(b.c, 0.9 * side, 1.3, 0.4 * side, 1.35, 0, 0.95);
        cairo_fill(b.c);
    }
}

// The frame of a lottery tier, with bands for its title and its price.
void shrine(Brush& b) {
    band(b, 0.056, 0.166);
    band(b, 0.85, 0.965);
    goldBorder(b);
}

// A glowing ball with a character: colour, character.
void orb(Brush& b) {
    const uint32_t colour = b.colour(0, "blue");
    const double x = b.w / 2, r = b.w * 0.32;
    // The middle of the picture serves for x and y alike, so the picture should be square. The
    // ball covers this glow up to 0.64 of its radius, where its opacity has fallen from 0.9 to
    // about 0.65.
    setSpot(b.c, x, x, x, {{0.5, lighter(colour, 0.4), 0.9}, {1, colour, 0}});
    cairo_paint(b.c);
    setSpot(b.c, x - r * 0.3, x - r * 0.4, r * 1.5,
            {{0, lighter(colour, 0.8)}, {0.4, colour}, {1, darker(colour, 0.75)}});
    disc(b, x, x, r);
    cairo_fill(b.c);
    setColour(b.c, 0xffffff, 0.9);
    sparkle(b, x - r * 0.6, x - r * 0.65, r * 0.35);
    drawTitle(b.canvas, b.word(1, ""), b.inner(0), r * 1.1);
}

// Cuts what has been drawn to a ball, and makes it shine.
void pearlGlass(Brush& b) {
    const double x = b.w / 2, r = b.w * 0.47;
    // With this operator the fill keeps the earlier drawing inside the disc and erases it outside,
    // since cairo applies it beyond the path as well. The source must be opaque, or the picture
    // would fade.
    cairo_set_operator(b.c, CAIRO_OPERATOR_DEST_IN);
    setColour(b.c, 0xffffff);
    disc(b, x, x, r);
    cairo_fill_preserve(b.c);
    // The shine has to be laid over the picture; under the former operator it would cut the
    // picture again. The same disc stays in the path for all three fills.
    cairo_set_operator(b.c, CAIRO_OPERATOR_OVER);
    setSpot(b.c, x, x, r, {{0.6, 0xd8f0ff, 0}, {1, 0xd8f0ff, 0.85}});
    cairo_fill_preserve(b.c);
    setSpot(b.c, x - r * 0.45, x - r * 0.55, r * 0.45, {{0, 0xffffff, 0.9}, {1, 0xffffff, 0}});
    cairo_fill(b.c);
}

// The glow behind the furnace's cells.
void furnace(Brush& b) {
    const double x = b.w / 2;
    setSpot(b.c, x, x, x, {{0, 0xff9030, 0.6}, {0.6, 0xc03010, 0.25}, {1, 0xc03010, 0}});
    cairo_paint(b.c);
    setColour(b.c, goldLight, 0.4);
    runeRing(b, x, x, x * 0.9, 1.2);
    runeRing(b, x, x, x * 0.5, 1.2);
}

// A green corner with a tick, which marks an icon as in use and leaves its picture free.
void cornerTick(Brush& b) {
    const double side = b.w * 0.46;
    cairo_move_to(b.c, 0, 0);
    cairo_line_to(b.c, side, 0);
    cairo_line_to(b.c, 0, side);
    // The gradient ends in the middle of the slanting edge, so it runs straight from the corner to
    // that edge.
    setGradient(b.c, 0, 0, side / 2, side / 2, {{0, 0x58d858}, {1, 0x1c7a2c}});
    cairo_fill(b.c);
    drawIcon(b.canvas, "check", {0, 0, side * 0.6, side * 0.6}, 0xffffff);
}

// Nothing reads this object by name: constructing it is what hands over the table. The keys are
// the words that stand before the colon in a look's text.
const AddLooks added({{"cardaura", aura},
                      {"cardframe", cardFrame},
                      {"cardpeach", peach},
                      {"lotteryframe", shrine},
                      {"lotteryorb", orb},
                      {"pearlfurnace", furnace},
                      {"pearlglass", pearlGlass},
                      {"cornertick", cornerTick}});

} // namespace
} // namespace art
