// Looks of the screens before the world.
#include "art/Brush.h"
#include "art/Noise.h"

namespace art {

namespace {

// The rock under a terrace, down to the picture's lower edge.
void pillar(Brush& b, double x, double y, double radius) {
    constexpr int steps = 12;
    for (int i = -steps; i <= steps; ++i) {
        const double down = 1 - std::abs(double(i)) / steps;
        const double half = radius * (0.97 - 0.2 * down + 0.08 * chance(i + steps, 1));
        cairo_line_to(b.c, x + (i < 0 ? -half : half), y + (b.h + 20 - y) * down);
    }
    cairo_close_path(b.c);
    setGradient(b.c, x - radius, 0, x + radius, 0, {{0, 0x6c7468}, {0.45, 0x48544c}, {1, 0x1e2c28}});
    cairo_fill_preserve(b.c);
    setGradient(b.c, 0, y, 0, b.h, {{0, ink, 0.5}, {0.6, 0x223a36, 0.2}, {1, 0x14241f, 0.85}});
    cairo_fill(b.c);
}

// A round floor of stone slabs, seen from above and around the origin.
void paving(Brush& b, double radius) {
    constexpr int rings = 4;
    for (int ring = rings; ring > 0; --ring) {
        const int slabs = 5 * ring;
        for (int i = 0; i < slabs; ++i) {
            const double from = 2 * pi * (i + 0.3 * ring) / slabs;
            cairo_move_to(b.c, 0, 0);
            cairo_arc(b.c, 0, 0, radius * ring / rings, from, from + 2 * pi / slabs);
            cairo_close_path(b.c);
            setColour(b.c, mix(0x737a72, 0x9a9c8e, chance(i, ring)));
            cairo_fill_preserve(b.c);
            setColour(b.c, 0x3c443e, 0.8);
            cairo_set_line_width(b.c, 1.2);
            cairo_stroke(b.c);
        }
    }
}

// A paved terrace on a rock, for a figure to stand on: x and y of its middle, radius.
void terrace(Brush& b) {
    constexpr double rim = 18;
    const double x = b.number(0, 0), y = b.number(1, 0), radius = b.number(2, 100);
    pillar(b, x, y, radius);
    cairo_translate(b.c, x, y);
    cairo_scale(b.c, 1, 0.5);
    setGradient(b.c, -radius, 0, radius, 0, {{0, 0x7a8074}, {1, 0x303a36}});
    cairo_arc(b.c, 0, rim, radius, 0, pi);
    cairo_arc(b.c, 0, 0, radius, pi, 2 * pi);
    cairo_fill(b.c);
    paving(b, radius);
}

const AddLooks added({{"terrace", terrace}});

} // namespace

} // namespace art
