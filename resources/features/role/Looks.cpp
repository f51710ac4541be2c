// The looks of the role window and the skill pages.

#include "art/Brush.h"

namespace art {
namespace {

void circle(Brush& b, double radius) {
    cairo_new_path(b.c);
    cairo_arc(b.c, b.w / 2, b.h / 2, radius, 0, 2 * pi);
}

// The face of a tab: icon, text. The text stands below the icon, or beside it where the tab is wide.
void badge(Brush& b) {
    const bool lit = b.state == State::down;
    const uint32_t iconColour = lit ? 0xffe9b0 : 0xa8946c, textColour = lit ? 0xffffff : 0xd8c8a0;
    if (b.w < 1.5 * b.h) {
        const double side = b.h * 0.42;
        drawIcon(b.canvas, b.word(0, ""), {(b.w - side) / 2, b.h * 0.12, side, side}, iconColour);
        return drawTitle(b.canvas, b.word(1, ""), {0, b.h * 0.49, b.w, b.h / 2}, b.h * 0.28, textColour);
    }
    const double side = b.h * 0.48;
    drawIcon(b.canvas, b.word(0, ""), {b.w * 0.11, (b.h - side) / 2, side, side}, iconColour);
    drawTitle(b.canvas, b.word(1, ""), {b.w * 0.36, 0, b.w * 0.56, b.h}, b.h * 0.45, textColour);
}

// A light icon on a coloured ground that fills the picture: icon, colour.
void emblem(Brush& b) {
    const uint32_t colour = b.colour(1, "blue");
    setSpot(b.c, b.w / 2, b.h * 0.4, b.w * 0.75, {{0, lighter(colour, 0.25)}, {1, darker(colour, 0.7)}});
    cairo_paint(b.c);
    drawLook(b, "icon:" + b.word(0, "") + ",58,fff2d0");
}

// A round hollow in a ring: colour of the ring.
void socket(Brush& b) {
    const uint32_t colour = lighter(b.colour(0, "gold"), b.state == State::down ? 0.35 : 0);
    setColour(b.c, ink, 1);
    circle(b, b.w / 2);
    cairo_fill(b.c);
    setGradient(b.c, 0, 0, 0, b.h, {{0, lighter(colour, 0.35)}, {1, darker(colour, 0.3)}});
    circle(b, b.w / 2 - 1);
    cairo_fill(b.c);
    setSpot(b.c, b.w / 2, b.h / 2, b.w / 2, {{0, darker(colour, 0.65)}, {1, darker(colour, 0.88)}});
    circle(b, b.w / 2 - 4);
    cairo_fill(b.c);
}

// A portrait that fades into its background at the sides and below: name.
void likeness(Brush& b) {
    cairo_push_group(b.c);
    drawLook(b, "portrait:" + b.word(0, "male01"));
    cairo_pattern_t* const picture = cairo_pop_group(b.c);
    setGradient(b.c, 0, 0, 0, b.h, {{0.75, 0, 1}, {0.98, 0, 0}});
    cairo_pattern_t* const fade = cairo_pattern_reference(cairo_get_source(b.c));
    cairo_set_source(b.c, picture);
    cairo_mask(b.c, fade);
    cairo_pattern_destroy(fade);
    cairo_pattern_destroy(picture);
}

// One of the eight trigrams, above the origin. Each bit of `lines` makes a line whole.
void trigram(Brush& b, int lines) {
    const double width = b.w * 0.12, thickness = b.w * 0.014, piece = width * 0.42;
    for (int line = 0; line < 3; ++line) {
        const double y = -b.w * 0.21 - line * thickness * 1.9;
        if (lines >> line & 1) cairo_rectangle(b.c, -width / 2, y, width, thickness);
        cairo_rectangle(b.c, -width / 2, y, piece, thickness);
        cairo_rectangle(b.c, width / 2 - piece, y, piece, thickness);
    }
    cairo_fill(b.c);
}

// A bronze plate with rings and the eight trigrams.
void trigrams(Brush& b) {
    setSpot(b.c, b.w / 2, b.h / 2, b.w * 0.42, {{0, 0x7a5a2c}, {0.45, 0x33261a}, {1, 0x1a1410}});
    circle(b, b.w * 0.41);
    cairo_fill(b.c);
    setGradient(b.c, 0, 0, 0, b.h, {{0, goldLight}, {0.5, gold}, {1, goldDark}});
    for (const auto& [radius, width] :
         {std::pair{0.41, 0.014}, {0.385, 0.004}, {0.3, 0.005}, {0.165, 0.007}}) {
        cairo_set_line_width(b.c, b.w * width);
        circle(b, b.w * radius);
        cairo_stroke(b.c);
    }
    setColour(b.c, gold, 0.85);
    cairo_save(b.c);
    cairo_translate(b.c, b.w / 2, b.h / 2);
    for (const int lines : {7, 6, 2, 4, 0, 1, 5, 3}) {
        trigram(b, lines);
        cairo_rotate(b.c, pi / 4);
    }
    cairo_restore(b.c);
}

const AddLooks added({{"badge", badge},
                      {"emblem", emblem},
                      {"socket", socket},
                      {"likeness", likeness},
                      {"trigrams", trigrams}});

} // namespace
} // namespace art
