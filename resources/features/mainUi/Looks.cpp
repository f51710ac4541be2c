// Looks of the main screen: its buttons, and panels that bars are laid into.
#include "art/Brush.h"

#include <cmath>

namespace art {

namespace {

struct Disc {
    double x, y, radius;

    Disc grown(double by) const { return {x, y, radius + by}; }
    Rect square(double share) const {
        return {x - radius * share, y - radius * share, 2 * radius * share, 2 * radius * share};
    }
};

// The largest disc in the picture that leaves room for its shadow.
Disc wholeDisc(const Brush& b) {
    return {b.w / 2, b.h / 2, std::min(b.w, b.h) / 2 - 1.5 * b.d};
}

void trace(Brush& b, const Disc& disc) {
    cairo_new_path(b.c);
    cairo_arc(b.c, disc.x, disc.y, disc.radius, 0, 2 * pi);
}

void strokeDisc(Brush& b, const Disc& disc, double width) {
    trace(b, disc);
    cairo_set_line_width(b.c, width);
    cairo_stroke(b.c);
}

// Polished gold between two heights. Swapping them gives the inner side of a bevel.
void setGold(Brush& b, double top, double bottom) {
    setGradient(b.c, 0, top, 0, bottom,
                {{0, 0xfff3c8}, {0.25, 0xecc672}, {0.55, 0xa9752f}, {0.8, 0xd2a04c}, {1, 0x6b4519}});
}

// A gold lozenge.
void stud(Brush& b, double x, double y, double size) {
    cairo_new_path(b.c);
    cairo_move_to(b.c, x, y - size);
    cairo_line_to(b.c, x + size, y);
    cairo_line_to(b.c, x, y + size);
    cairo_line_to(b.c, x - size, y);
    cairo_close_path(b.c);
    setColour(b.c, ink, 0.85);
    cairo_set_line_width(b.c, 1.6 * b.d);
    cairo_stroke_preserve(b.c);
    setGold(b, y - size, y + 2 * size);
    cairo_fill(b.c);
}

// A bevelled gold ring along the inside of a disc's edge.
void goldRing(Brush& b, const Disc& disc, double width) {
    const double top = disc.y - disc.radius, bottom = disc.y + disc.radius;
    setColour(b.c, ink, 0.9);
    strokeDisc(b, disc.grown(-width / 2), width + 2 * b.d);
    setGold(b, top, bottom);
    strokeDisc(b, disc.grown(-width / 2), width);
    setGold(b, bottom, top - disc.radius);
    strokeDisc(b, disc.grown(-width * 0.82), width * 0.36);
}

// A coloured stone that is lit from below its centre.
void jewel(Brush& b, const Disc& disc, uint32_t colour) {
    if (b.state == State::down) colour = darker(colour, 0.35);
    trace(b, disc);
    setSpot(b.c, disc.x, disc.y + disc.radius * 0.3, disc.radius * 1.25,
            {{0, lighter(colour, 0.22)}, {0.45, colour}, {1, darker(colour, 0.72)}});
    cairo_fill(b.c);
}

// The reflection on a glass dome.
void gloss(Brush& b, const Disc& disc) {
    cairo_save(b.c);
    trace(b, disc);
    cairo_clip(b.c);
    trace(b, {disc.x, disc.y - disc.radius * 1.25, disc.radius * 1.2});
    setGradient(b.c, 0, disc.y - disc.radius, 0, disc.y, {{0, 0xffffff, 0.34}, {1, 0xffffff, 0.03}});
    cairo_fill(b.c);
    cairo_restore(b.c);
}

void medallion(Brush& b, const Disc& disc, uint32_t colour) {
    jewel(b, disc, colour);
    gloss(b, disc);
    goldRing(b, disc, std::max(2 * b.d, disc.radius * 0.13));
}

// A medallion that fills the picture: colour.
void medal(Brush& b) {
    medallion(b, wholeDisc(b), b.colour(0, "wood"));
}

// A stone without a ring, as the ground of a picture that is cut to a circle: colour.
void stone(Brush& b) {
    jewel(b, {b.w / 2, b.h / 2, b.w / 2 * b.number(1, 100) / 100}, b.colour(0, "wood"));
}

// What lies over a round picture: its radius in percent of the half width, and the number of studs.
void rim(Brush& b) {
    const Disc outer = wholeDisc(b), inner{outer.x, outer.y, b.w / 2 * b.number(0, 80) / 100};
    const double width = outer.radius - inner.radius;
    trace(b, inner);
    setSpot(b.c, inner.x, inner.y, inner.radius, {{0, ink, 0}, {0.72, ink, 0}, {1, ink, 0.5}});
    cairo_fill(b.c);
    gloss(b, inner);
    goldRing(b, outer, width);
    const int studs = int(b.number(1, 0));
    if (studs == 0) return;
    setColour(b.c, 0x4a140c);
    strokeDisc(b, outer.grown(-width * 0.48), width * 0.42);
    for (int i = 0; i < studs; ++i) {
        const double angle = 2 * pi * i / studs, reach = outer.radius - width * 0.48;
        stud(b, outer.x + reach * std::sin(angle), outer.y - reach * std::cos(angle),
             width * (i % 2 ? 0.3 : 0.5));
    }
}

// A button of the main screen: symbol, name, colour.
void feature(Brush& b) {
    const double sink = b.state == State::down ? b.d : 0, radius = std::min(b.w, b.h * 0.88) / 2 - 3 * b.d;
    const Disc disc{b.w / 2, radius + 1.5 * b.d + sink, radius};
    medallion(b, disc, b.colour(2, "wood"));
    Rect symbol = disc.square(0.56);
    symbol.y -= radius * 0.08;
    drawIcon(b.canvas, b.word(0, "help"), symbol, 0, b.state == State::down ? 0.7 : 1);

    const Rect ribbon{0, b.h * 0.71 + sink, b.w, b.h * 0.26};
    setGradient(b.c, 0, 0, b.w, 0, {{0, ink, 0}, {0.22, ink, 0.85}, {0.78, ink, 0.85}, {1, ink, 0}});
    b.fillRounded(ribbon, 0);
    drawTitle(b.canvas, b.word(1, ""), ribbon, b.h * 0.235, 0xfff2d2);
}

// A symbol with its name below, for a round button: symbol, name.
void captioned(Brush& b) {
    drawIcon(b.canvas, b.word(0, "help"), {b.w * 0.24, b.h * 0.05, b.w * 0.52, b.h * 0.52});
    drawTitle(b.canvas, b.word(1, ""), {0, b.h * 0.62, b.w, b.h * 0.34}, b.h * 0.3, 0xfff2d2);
}

// The ground on which the joystick rests, with a mark for each direction.
void stickbase(Brush& b) {
    const Disc disc = wholeDisc(b);
    trace(b, disc);
    setSpot(b.c, disc.x, disc.y, disc.radius, {{0, ink, 0.15}, {0.7, ink, 0.35}, {1, ink, 0.6}});
    cairo_fill(b.c);
    goldRing(b, disc, 2 * b.d);
    setColour(b.c, goldLight, 0.3);
    strokeDisc(b, {disc.x, disc.y, disc.radius * 0.66}, b.d);
    for (int i = 0; i < 8; ++i) {
        const double size = disc.radius * (i % 2 ? 0.06 : 0.12), tip = -disc.radius * (i % 2 ? 0.84 : 0.88);
        cairo_save(b.c);
        cairo_translate(b.c, disc.x, disc.y);
        cairo_rotate(b.c, i * pi / 4);
        cairo_move_to(b.c, 0, tip);
        cairo_line_to(b.c, size, tip + size * 1.2);
        cairo_line_to(b.c, -size, tip + size * 1.2);
        setColour(b.c, goldLight, i % 2 ? 0.6 : 0.95);
        cairo_fill(b.c);
        cairo_restore(b.c);
    }
}

// Light around a square icon that lies in the middle of the picture.
void iconglow(Brush& b) {
    for (int i = 0; i < 8; ++i) {
        setColour(b.c, 0xffd65a, 0.03 + 0.012 * i * i);
        b.strokeRounded(b.w * (0.03 + 0.016 * i), b.w * 0.14, b.w * 0.03);
    }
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
    setGradient(b.c, 0, bar.y, 0, bar.bottom(),
                {{0, 0xffffff, 0.26}, {0.4, 0xffffff, 0.08}, {0.5, ink, 0}, {1, ink, 0.35}});
    cairo_rectangle(b.c, bar.x, bar.y, bar.width, bar.height);
    cairo_fill(b.c);
}

// A portrait panel: a disc and two bars. The bars themselves are drawn between its two pictures.
struct Portrait {
    Disc disc;
    Rect first, second;
    double top; // of the plate behind the bars
};

// `word(0)` says which picture: "bg" below the bars, or "top" above them.
void portraitPanel(Brush& b, const Portrait& panel, uint32_t colour) {
    const bool open = b.word(0, "") == "top";
    if (!open) {
        const Rect plate{panel.disc.x, panel.top, b.w - panel.disc.x,
                         panel.second.bottom() + 5 * b.d - panel.top};
        setGradient(b.c, plate.x, 0, b.w, 0, {{0, 0x2a1c14, 0.95}, {0.75, 0x1a120d, 0.8}, {1, ink, 0.1}});
        b.fillRounded(plate, 4 * b.d);
        setGradient(b.c, plate.x, 0, b.w, 0, {{0, goldLight, 1}, {0.7, gold, 0.7}, {1, gold, 0}});
        b.fillRounded({plate.x, plate.y, plate.width, b.d}, 0);
    }
    for (const Rect& bar : {panel.first, panel.second}) groove(b, bar, open);
    if (!open) medallion(b, panel.disc, colour);
}

// The same for a panel whose large style is half as large again as the small one, which is `width` wide.
void scaledPanel(Brush& b, double width, Portrait panel, uint32_t colour) {
    const double k = b.w / width;
    const auto scaled = [k](const Rect& r) {
        return Rect{std::round(r.x * k), std::round(r.y * k), std::floor(r.width * k),
                    std::floor(r.height * k)};
    };
    panel = {{panel.disc.x * k, panel.disc.y * k, panel.disc.radius * k},
             scaled(panel.first),
             scaled(panel.second),
             std::round(panel.top * k)};
    portraitPanel(b, panel, colour);
}

void selfinfo(Brush& b) {
    const Portrait panel = b.w < 250 ? Portrait{{22, 24, 19}, {48, 14, 136, 7}, {38, 28, 126, 6}, 8}
                                     : Portrait{{33, 41, 30}, {81, 22, 217, 13}, {61, 45, 203, 12}, 13};
    portraitPanel(b, panel, 0x8c2318);
    if (b.word(0, "") == "top") return;
    for (const double side : {-1, 1})
        stud(b, panel.disc.x, panel.disc.y + side * panel.disc.radius * 0.92, panel.disc.radius * 0.15);
}

void otherinfo(Brush& b) {
    const bool small = b.w < 250;
    portraitPanel(b,
                  small ? Portrait{{34, 31, 28}, {66, 26, 110, 7}, {66, 41, 110, 7}, 3}
                        : Portrait{{56, 50, 45}, {107, 41, 171, 13}, {107, 64, 171, 14}, 9},
                  0x3a3040);
    if (b.word(0, "") == "top") medallion(b, small ? Disc{14, 49, 12} : Disc{23, 78, 18}, 0x23407a);
}

void duelinfo(Brush& b) {
    scaledPanel(b, 264, {{34, 34, 31}, {66, 16, 185, 16}, {66, 38, 185, 10}, 10}, 0x8c2318);
    for (const double y : {5.5, 62.5}) stud(b, 34 * b.w / 264, y * b.w / 264, 4 * b.w / 264);
}

void teaminfo(Brush& b) {
    if (b.w < 150)
        portraitPanel(b, {{17, 19, 16}, {33, 22, 73, 6}, {33, 28, 66, 6}, 2}, 0x23605a);
    else
        portraitPanel(b, {{28, 35, 21}, {50, 30, 121, 10}, {45, 46, 112, 10}, 5}, 0x23605a);
}

// The shade along the lower left edge, with the groove of the experience bar.
void mainbar(Brush& b) {
    cairo_push_group(b.c);
    setGradient(b.c, 0, 0, 0, b.h, {{0, ink, 0}, {0.45, 0x140e0a, 0.3}, {1, 0x140e0a, 0.88}});
    cairo_paint(b.c);
    setGradient(b.c, 0, 0, b.w, 0, {{0, ink, 1}, {0.86, ink, 1}, {1, ink, 0}});
    cairo_set_operator(b.c, CAIRO_OPERATOR_DEST_IN);
    cairo_paint(b.c);
    cairo_pop_group_to_source(b.c);
    cairo_paint(b.c);

    const Rect bar = b.w < 700 ? Rect{92, 80, 425, 8} : Rect{146, 127, 682, 13};
    groove(b, bar, false);
    groove(b, bar, true);
    setColour(b.c, gold, 0.45);
    for (int tenth = 1; tenth < 10; ++tenth)
        b.fillRounded({std::round(bar.x + bar.width * tenth / 10), bar.y, b.d, bar.height}, 0);
    for (const double x : {bar.x - bar.height * 0.6, bar.right() + bar.height * 0.6})
        stud(b, x, bar.y + bar.height / 2, bar.height * 0.65);
}

// The name of the map and the clock, on a plate with pointed ends.
void mapframe(Brush& b) {
    const double edge = 3 * b.d, point = b.h * 0.26;
    const auto outline = [&] {
        cairo_move_to(b.c, edge, b.h / 2);
        cairo_line_to(b.c, edge + point, edge);
        cairo_line_to(b.c, b.w - edge - point, edge);
        cairo_line_to(b.c, b.w - edge, b.h / 2);
        cairo_line_to(b.c, b.w - edge - point, b.h - edge);
        cairo_line_to(b.c, edge + point, b.h - edge);
        cairo_close_path(b.c);
    };
    outline();
    setGradient(b.c, 0, 0, 0, b.h, {{0, 0x4a2418, 0.94}, {1, 0x1a0f0b, 0.9}});
    cairo_fill_preserve(b.c);
    setColour(b.c, ink, 0.9);
    cairo_set_line_width(b.c, 4 * b.d);
    cairo_stroke_preserve(b.c);
    setGold(b, 0, b.h * 1.2);
    cairo_set_line_width(b.c, 2 * b.d);
    cairo_stroke(b.c);
    for (const double x : {4 * b.d, b.w - 4 * b.d}) stud(b, x, b.h / 2, 3 * b.d);
    setGradient(b.c, 0, 0, 0, b.h, {{0, gold, 0}, {0.5, goldLight, 0.9}, {1, gold, 0}});
    b.fillRounded({b.w < 300 ? 138.0 : 211.0, b.h * 0.15, b.d, b.h * 0.7}, 0);
}

// Leaving a dungeon: a door, and room for the time below it.
void exitDoor(Brush& b) {
    const Disc disc{b.w / 2, b.h * 0.42, b.h * 0.4};
    medallion(b, disc, colourOf(b.word(1, "8c2318")));
    drawIcon(b.canvas, b.word(0, "exit-to-app"), disc.square(0.52), 0, b.state == State::down ? 0.7 : 1);
    const Rect strip{b.d, b.h * 0.74, b.w - 2 * b.d, b.h * 0.24};
    setColour(b.c, ink, 0.88);
    b.fillRounded(strip, 5 * b.d);
    setColour(b.c, gold, 0.8);
    roundedRect(b.c, strip, 5 * b.d);
    cairo_set_line_width(b.c, b.d);
    cairo_stroke(b.c);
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
                      {"medal", medal},
                      {"captioned", captioned},
                      {"stone", stone},
                      {"rim", rim},
                      {"stickbase", stickbase},
                      {"iconglow", iconglow},
                      {"selfinfo", selfinfo},
                      {"otherinfo", otherinfo},
                      {"duelinfo", duelinfo},
                      {"teaminfo", teaminfo},
                      {"mainbar", mainbar},
                      {"mapframe", mapframe},
                      {"swipe", swipe},
                      {"exit", exitDoor}});

} // namespace

} // namespace art
