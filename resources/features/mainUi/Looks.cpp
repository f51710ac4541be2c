// Looks of the main screen: its buttons, and panels that bars are laid into.
#include "art/Brush.h"

namespace art {

namespace {

// A button of the main screen: symbol and name, without a plate.
void feature(Brush& b) {
    const double size = b.h * 0.62, sink = b.state == State::down ? b.d : 0;
    cairo_save(b.c);
    cairo_rectangle(b.c, 0, 0, b.w, b.h);
    cairo_clip(b.c);
    setSpot(b.c, b.w / 2, b.h * 0.4, b.w * 0.5,
            {{0, b.state == State::down ? 0u : 0x3a2c22u, 0.75}, {0.7, 0x1c1612, 0.45}, {1, 0x000000, 0}});
    cairo_paint(b.c);
    cairo_restore(b.c);
    drawIcon(b.canvas, b.word(0, "help"), {(b.w - size) / 2, b.h * 0.05 + sink, size, size}, 0,
             b.state == State::down ? 0.7 : 1);
    drawTitle(b.canvas, b.word(1, ""), {0, b.h * 0.7 + sink, b.w, b.h * 0.28}, b.h * 0.26, 0xf6ead0);
}

// A groove that a bar runs in, with a gold rim around it; `open` leaves the middle clear for the bar below.
void groove(Brush& b, const Rect& bar, bool open) {
    if (!open) {
        setColour(b.c, 0x0d0a08, 0.9);
        roundedRect(b.c, bar, 2 * b.d);
        cairo_fill(b.c);
        return;
    }
    // On a thin bar the full rim would hide most of the filling.
    const double weight = bar.height < 8 ? 0.5 : 1;
    const Rect rim{bar.x - b.d, bar.y - b.d, bar.width + 2 * b.d, bar.height + 2 * b.d};
    roundedRect(b.c, rim, 2.5 * b.d);
    setColour(b.c, ink, 0.9);
    cairo_set_line_width(b.c, 3 * b.d * weight);
    cairo_stroke(b.c);
    roundedRect(b.c, rim, 2.5 * b.d);
    setGradient(b.c, 0, rim.y, 0, rim.bottom(), {{0, goldLight}, {0.5, gold}, {1, goldDark}});
    cairo_set_line_width(b.c, 1.2 * b.d * weight);
    cairo_stroke(b.c);
    setColour(b.c, 0xffffff, 0.16);
    cairo_rectangle(b.c, bar.x, bar.y, bar.width, bar.height * 0.4);
    cairo_fill(b.c);
}

// A portrait panel: a disc and two bars. The bars themselves are drawn between its two pictures.
void portraitPanel(Brush& b, double x, double y, double radius, const Rect& first, const Rect& second) {
    const bool open = b.word(0, "") == "top";
    if (!open) {
        const Rect box{x, first.y - 6 * b.d, std::max(first.right(), second.right()) + 7 * b.d - x,
                       second.bottom() - first.y + 12 * b.d};
        setGradient(b.c, x, 0, b.w, 0, {{0, 0x2a211a, 0.95}, {0.75, 0x1a1410, 0.75}, {1, 0x0c0a09, 0.35}});
        roundedRect(b.c, box, 6 * b.d);
        cairo_fill(b.c);
    }
    for (const Rect& bar : {first, second}) groove(b, bar, open);
    if (open) return;
    cairo_save(b.c);
    cairo_translate(b.c, x - radius, y - radius);
    Brush disc = b;
    disc.w = disc.h = 2 * radius;
    disc.words = {"wood"};
    round(disc);
    cairo_restore(b.c);
}

void selfinfo(Brush& b) {
    if (b.w < 250)
        portraitPanel(b, 23, 24, 22, {48, 14, 136, 7}, {38, 28, 126, 6});
    else
        portraitPanel(b, 35, 38, 34, {81, 22, 217, 13}, {61, 45, 203, 12});
}
void otherinfo(Brush& b) {
    if (b.w < 250)
        portraitPanel(b, 33, 30, 28, {66, 26, 110, 7}, {66, 41, 110, 7});
    else
        portraitPanel(b, 50, 46, 43, {107, 41, 171, 13}, {107, 64, 171, 14});
}
void teaminfo(Brush& b) {
    if (b.w < 150)
        portraitPanel(b, 17, 19, 16, {33, 22, 73, 6}, {33, 28, 66, 6});
    else
        portraitPanel(b, 30, 32, 27, {50, 30, 121, 10}, {45, 46, 112, 10});
}

// The bar along the lower left edge, with the groove of the experience bar.
void mainbar(Brush& b) {
    setGradient(b.c, 0, 0, b.w, 0, {{0, 0x1a1410, 0.85}, {0.8, 0x1a1410, 0.6}, {1, 0x1a1410, 0}});
    const double top = b.h * 0.2;
    cairo_rectangle(b.c, 0, top, b.w, b.h - top);
    cairo_fill(b.c);
    setGradient(b.c, 0, 0, b.w, 0, {{0, gold, 0.95}, {0.8, gold, 0.6}, {1, gold, 0}});
    cairo_rectangle(b.c, 0, top, b.w, b.d);
    cairo_fill(b.c);
    const Rect bar = b.w < 700 ? Rect{92, 80, 425, 8} : Rect{146, 127, 682, 13};
    groove(b, bar, false);
    groove(b, bar, true);
}

// The name of the map and the clock.
void mapframe(Brush& b) {
    const bool small = b.w < 300;
    setGradient(b.c, 0, 0, 0, b.h, {{0, 0x2a211a, 0.9}, {1, 0x15100d, 0.75}});
    b.fillRounded(b.inner(0.5 * b.d), 8 * b.d);
    b.edge(8 * b.d);
    const double x = small ? 138 : 211;
    setGradient(b.c, 0, 0, 0, b.h, {{0, gold, 0}, {0.5, goldLight, 0.9}, {1, gold, 0}});
    cairo_rectangle(b.c, x, b.h * 0.15, b.d, b.h * 0.7);
    cairo_fill(b.c);
}

// Leaving a dungeon: a door, and room for the time below it.
void exitDoor(Brush& b) {
    const double size = b.h * 0.66;
    round(b);
    drawIcon(b.canvas, "exit-to-app", {(b.w - size * 0.62) / 2, b.h * 0.14, size * 0.62, size * 0.62}, 0,
             b.state == State::down ? 0.7 : 1);
    setColour(b.c, ink, 0.8);
    roundedRect(b.c, {b.d, b.h * 0.75, b.w - 2 * b.d, b.h * 0.23}, 5 * b.d);
    cairo_fill(b.c);
}

// Shows the way that a finger should take.
void swipe(Brush& b) {
    setGradient(b.c, 0, 0, b.w, 0,
                {{0, 0x000000, 0}, {0.2, 0x0c0a09, 0.6}, {0.8, 0x0c0a09, 0.6}, {1, 0x000000, 0}});
    cairo_paint(b.c);
    for (int i = 0; i < 5; ++i)
        drawIcon(b.canvas, "chevron-right", {b.w * (0.2 + 0.13 * i), b.h * 0.25, b.h * 0.5, b.h * 0.5}, 0,
                 0.4 + 0.15 * i);
}

const AddLooks added({{"feature", feature},
                      {"selfinfo", selfinfo},
                      {"otherinfo", otherinfo},
                      {"teaminfo", teaminfo},
                      {"mainbar", mainbar},
                      {"mapframe", mapframe},
                      {"exit", exitDoor},
                      {"swipe", swipe}});

} // namespace

} // namespace art
