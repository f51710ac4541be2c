// The pictures of the challenge window: framed scenes, the two dreams, and the ring around the hero's rank.

#include "art/Brush.h"

#include <cmath>

namespace art {
namespace {

// Draws a look into a part of the picture.
void drawInto(Brush& b, const Rect& part, const std::string& look) {
    Canvas piece(int(part.width), int(part.height));
    drawLooks(piece, {look}, b.variant);
    b.canvas.put(piece, part.x, part.y);
}

// A figure that fills a part of the picture as far as its shape and sharpness allow.
void drawCreature(Brush& b, const Rect& part, const std::string& name) {
    constexpr int side = 600;
    Canvas drawn(side, side);
    drawLooks(drawn, {"creature:enemies/" + name + ",2.5"}, b.variant);
    const Rect seen = drawn.visible();
    const double scale = std::min({part.width / seen.width, part.height / seen.height, 1.0});
    b.canvas.put(drawn, seen, part.x + (part.width - seen.width * scale) / 2,
                 part.bottom() - seen.height * scale, scale);
}

void tint(Brush& b, uint32_t colour, double strength) {
    setGradient(b.c, 0, 0, 0, b.h, {{0, colour, strength}, {1, colour, strength / 3}});
    cairo_paint(b.c);
}

// A monster before a landscape, above a dark band for a name: time of day, colour of the air, monster. One
// that is "open" has no frame and keeps its monster clear of the sides, so that it can be cropped.
void lair(Brush& b) {
    const bool open = b.word(3, "") == "open";
    cairo_save(b.c);
    roundedRect(b.c, b.inner(b.d), 5 * b.d);
    cairo_clip(b.c);
    const double width = std::max(b.w, b.h * 1.5);
    drawInto(b, {(b.w - width) / 2, 0, width, b.h},
             "scenery:" + b.word(0, "dusk") + "," + std::to_string(14 + b.variant.index * 5) + ",78,30");
    tint(b, b.colour(1, "black"), 0.45);
    setSpot(b.c, b.w / 2, b.h * 0.55, std::min(b.w, b.h) / 2,
            {{0, lighter(b.colour(1, "black"), 0.6), 0.7}, {1, b.colour(1, "black"), 0}});
    cairo_paint(b.c);
    drawCreature(b,
                 open ? Rect{b.w * 0.15, b.h * 0.3, b.w * 0.7, b.h * 0.55}
                      : Rect{b.w * 0.2, b.h * 0.12, b.w * 0.6, b.h * 0.7},
                 b.word(2, "goblin"));
    setGradient(b.c, 0, b.h * 0.66, 0, b.h, {{0, ink, 0}, {0.5, ink, 0.75}, {1, ink, 0.9}});
    cairo_paint(b.c);
    cairo_restore(b.c);
    if (!open) b.edge(6 * b.d);
}

// The sweet dream is a slanted panel at the left; the nightmare is the same, turned over, at the right.
void dreamOutline(Brush& b, bool nightmare) {
    constexpr double corners[][2] = {{0.03, 0.05}, {0.83, 0.05}, {0.5, 0.95}, {0.03, 0.95}};
    cairo_new_path(b.c);
    for (const auto& corner : corners)
        cairo_line_to(b.c, b.w * (nightmare ? 1 - corner[0] : corner[0]),
                      b.h * (nightmare ? 1 - corner[1] : corner[1]));
    cairo_close_path(b.c);
    cairo_set_line_join(b.c, CAIRO_LINE_JOIN_ROUND);
}

// One of the two dreams: bad, good or locked.
void dream(Brush& b) {
    const bool nightmare = b.word(0, "bad") == "bad", locked = b.word(0, "") == "locked";
    cairo_save(b.c);
    dreamOutline(b, nightmare);
    cairo_clip(b.c);
    drawInto(b, b.inner(0), nightmare ? "scenery:night,50,80,25" : "scenery:dawn,22,48,34");
    if (nightmare) {
        tint(b, 0x8a1030, 0.6);
        drawCreature(b, {b.w * 0.56, b.h * 0.1, b.w * 0.38, b.h * 0.8}, "skeleton_mage");
    } else {
        tint(b, locked ? 0x202020 : 0xffb0c8, locked ? 1.5 : 0.35);
    }
    if (locked) drawIcon(b.canvas, "lock", {b.w * 0.2, b.h * 0.46, b.h * 0.36, b.h * 0.36}, 0xb0b0b0);
    cairo_restore(b.c);
    drawTitle(b.canvas, nightmare ? "恶梦" : "美梦",
              {b.w * (nightmare ? 0.28 : 0.06), b.h * (nightmare ? 0.62 : 0.1), b.w * 0.36, b.h * 0.28},
              b.h * 0.24,
              nightmare ? 0xff7a6a
              : locked  ? 0xb0b0b0
                        : 0);
    dreamOutline(b, nightmare);
    setColour(b.c, locked ? 0x606060 : goldDark);
    cairo_set_line_width(b.c, 2 * b.d);
    cairo_stroke(b.c);
}

// The pulsing edge of the chosen dream: bad or good.
void dreamGlow(Brush& b) {
    const double pulse = 0.75 + 0.25 * std::cos(2 * pi * b.variant.phase);
    for (const double width : {10.0, 7.0, 4.5, 2.0}) {
        dreamOutline(b, b.word(0, "bad") == "bad");
        setColour(b.c, width > 2 ? 0xffb030 : 0xfff4c0, pulse * 2 / width);
        cairo_set_line_width(b.c, width * b.d);
        cairo_stroke(b.c);
    }
}

// A medal in slowly turning rays.
void rankRing(Brush& b) {
    constexpr int rays = 16;
    const double x = b.w / 2, y = b.h / 2, step = 2 * pi / rays;
    setSpot(b.c, x, y, x, {{0.4, 0xffd060, 0.9}, {1, 0xff9020, 0}});
    for (int i = 0; i < rays; ++i) {
        const double angle = (i + b.variant.phase) * step;
        cairo_move_to(b.c, x, y);
        cairo_arc(b.c, x, y, x, angle, angle + step / 2);
    }
    cairo_fill(b.c);
    drawInto(b, b.inner(b.w * 0.23), "round:red");
}

const AddLooks added({{"lair", lair}, {"dream", dream}, {"dreamglow", dreamGlow}, {"rankring", rankRing}});

} // namespace
} // namespace art
