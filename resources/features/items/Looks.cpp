// Looks for the icons of items: gems, pearls, jade, seals, ore and a peach.
#include "art/Brush.h"

#include <cmath>

namespace art {
namespace {

// In pixels where polygon() and facets() take it. ore() and seal() also use it for shares, which
// they scale first.
struct Corner {
    double x, y;
};

// Leaves the closed path in the context for the caller to fill or stroke. After cairo_new_path()
// the first cairo_line_to() acts as a move.
void polygon(cairo_t* c, const std::vector<Corner>& corners) {
    cairo_new_path(c);
    for (const Corner& corner : corners) cairo_line_to(c, corner.x, corner.y);
    cairo_close_path(c);
}

// From -1 (in shadow) to 1 (in full light).
uint32_t shaded(uint32_t colour, double light) {
    return light > 0 ? lighter(colour, 0.6 * light) : darker(colour, -0.6 * light);
}

void sparkle(cairo_t* c, double x, double y, double size) {
    // The four inner corners lie close to the middle, which gives the star its thin points.
    const double waist = size * 0.16;
    polygon(c, {{x, y - size},
                {x + waist, y - waist},
                {x + size, y},
                {x + waist, y + waist},
                {x, y + size},
                {x - waist, y + waist},
                {x - size, y},
                {x - waist, y - waist}});
    setColour(c, 0xffffff, 0.95);
    cairo_fill(c);
}

// A stone with a flat top and one facet for each edge, lit from the top left.
void facets(cairo_t* c, const std::vector<Corner>& outline, Corner middle, double topShare, uint32_t colour) {
    // The outline shrunk towards `middle`: with a share of 0.55, a corner 20 away moves to 11.
    // Both lists keep the same order, so equal indices belong together.
    std::vector<Corner> top;
    for (const Corner& corner : outline)
        top.push_back(
            {middle.x + (corner.x - middle.x) * topShare, middle.y + (corner.y - middle.y) * topShare});
    for (size_t i = 0; i < outline.size(); ++i) {
        // The last edge leads back to the first corner.
        const size_t next = (i + 1) % outline.size();
        // The direction from the middle to the midpoint of the edge. The sum is twice that vector,
        // but its length does not matter to atan2().
        const double angle = std::atan2(outline[i].y + outline[next].y - 2 * middle.y,
                                        outline[i].x + outline[next].x - 2 * middle.x);
        polygon(c, {outline[i], outline[next], top[next], top[i]});
        // Brightest at an angle of -0.7 pi, which is the upper left because y grows downwards, and
        // darkest opposite at 0.3 pi.
        setColour(c, shaded(colour, std::cos(angle + 0.7 * pi)), 1);
        cairo_fill_preserve(c);
        cairo_set_line_width(c, 0.6);
        setColour(c, lighter(colour, 0.5), 0.5);
        cairo_stroke(c);
    }
    polygon(c, top);
    setGradient(c, middle.x - 12, middle.y - 12, middle.x + 12, middle.y + 12,
                {{0, lighter(colour, 0.45)}, {1, darker(colour, 0.1)}});
    cairo_fill(c);
    // The dark contour comes last and covers the outer ends of the light lines between the facets.
    polygon(c, outline);
    cairo_set_line_width(c, 1);
    setColour(c, darker(colour, 0.7), 0.9);
    cairo_stroke(c);
}

void aura(Brush& b, uint32_t colour, double alpha) {
    // Full strength up to 0.3 of the half width, then fading to nothing at the edge of the
    // picture.
    setSpot(b.c, b.w / 2, b.h / 2, b.w / 2, {{0.3, colour, alpha}, {1, colour, 0}});
    cairo_paint(b.c);
}

// A cut gem: colour, grade. A higher grade is larger and has more facets.
void jewel(Brush& b) {
    const uint32_t colour = b.colour(0, "red");
    // Grade 1 gives 4 sides and a radius of 0.312 of the width, grade 5 gives 8 sides and 0.4. A
    // grade below 0 would leave fewer than the three corners a stone needs.
    const int grade = int(b.number(1, 1)), sides = 3 + grade;
    const double radius = b.w * (0.29 + 0.022 * grade);
    aura(b, colour, 0.2 + 0.12 * grade);
    std::vector<Corner> outline;
    for (int i = 0; i < sides; ++i) {
        // Subtracting a quarter turn puts the first corner at the top.
        const double angle = 2 * pi * i / sides - pi / 2;
        outline.push_back({b.w / 2 + radius * std::cos(angle), b.h / 2 + radius * std::sin(angle)});
    }
    facets(b.c, outline, {b.w / 2, b.h / 2}, 0.55, colour);
    sparkle(b.c, b.w * 0.38, b.h * 0.36, b.w * (0.08 + 0.015 * grade));
}

// Three lumps of ore: colour.
void ore(Brush& b) {
    const uint32_t colour = b.colour(0, "grey");
    // Position and size are shares of the picture, and the six corners are given around the lump's
    // own centre. The middle passed to facets() is moved up and left, so the facets on the lower
    // right become wider.
    const auto lump = [&](double x, double y, double size, double shade) {
        std::vector<Corner> outline;
        for (const Corner& unit :
             {Corner{-1, 0.2}, {-0.6, -0.7}, {0.25, -1}, {0.95, -0.35}, {0.85, 0.6}, {-0.3, 0.8}})
            outline.push_back({b.w * (x + unit.x * size), b.h * (y + unit.y * size)});
        facets(b.c, outline, {b.w * (x - 0.2 * size), b.h * (y - 0.25 * size)}, 0.45, darker(colour, shade));
    };
    // The large lump is painted first, and the two small, darker ones lie before it.
    lump(0.5, 0.44, 0.29, 0.1);
    lump(0.28, 0.7, 0.16, 0.25);
    lump(0.7, 0.71, 0.17, 0.2);
    sparkle(b.c, b.w * 0.4, b.h * 0.3, b.w * 0.08);
}

// A glowing ball: colour.
void pearl(Brush& b) {
    const uint32_t colour = b.colour(0, "blue");
    aura(b, colour, 0.8);
    cairo_arc(b.c, b.w / 2, b.h / 2, b.w * 0.3, 0, 2 * pi);
    // The light's centre is off the middle. In a square picture the far edge is about 0.43 of the
    // width from it, just within the spot's 0.44.
    setSpot(b.c, b.w * 0.42, b.h * 0.4, b.w * 0.44,
            {{0, lighter(colour, 0.85)}, {0.4, colour}, {1, darker(colour, 0.65)}});
    cairo_fill(b.c);
    // A faint arc inside the lower right edge, from 18 to 99 degrees, as if light came back from
    // below.
    cairo_arc(b.c, b.w / 2, b.h / 2, b.w * 0.25, 0.1 * pi, 0.55 * pi);
    cairo_set_line_width(b.c, 2 * b.d);
    setColour(b.c, lighter(colour, 0.6), 0.6);
    cairo_stroke(b.c);
    sparkle(b.c, b.w * 0.4, b.h * 0.37, b.w * 0.12);
}

// A ring of jade on a red cord with a tassel: colour.
void jade(Brush& b) {
    const uint32_t colour = b.colour(0, "green");
    const double x = b.w / 2, y = b.h * 0.44, radius = b.w * 0.19;
    setColour(b.c, 0xd8342a, 1);
    cairo_set_line_width(b.c, b.w * 0.035);
    cairo_move_to(b.c, x, b.h * 0.06);
    cairo_line_to(b.c, x, y - radius);
    // Five threads spread from the bottom of the ring to 0.08 of the width on either side. They
    // share one stroke with the cord above.
    for (int thread = -2; thread <= 2; ++thread) {
        cairo_move_to(b.c, x, y + radius);
        cairo_line_to(b.c, x + thread * b.w * 0.04, b.h * 0.93);
    }
    cairo_stroke(b.c);
    cairo_arc(b.c, x, y, radius, 0, 2 * pi);
    // The ring is one thick stroke: a radius of 0.19 and a width of 0.2 cover 0.09 to 0.29 of the
    // picture's width and leave a hole. It is drawn after the cord and the threads to hide their
    // ends.
    cairo_set_line_width(b.c, b.w * 0.2);
    setGradient(b.c, x - radius, y - radius, x + radius, y + radius,
                {{0, lighter(colour, 0.5)}, {1, darker(colour, 0.4)}});
    // The circle is kept for the dashed line, which follows the middle of the ring as a carved
    // pattern.
    cairo_stroke_preserve(b.c);
    const double dots[] = {b.w * 0.04, b.w * 0.045};
    cairo_set_dash(b.c, dots, 2, 0);
    cairo_set_line_width(b.c, b.w * 0.045);
    setColour(b.c, darker(colour, 0.5), 0.7);
    cairo_stroke(b.c);
    // There is no save and restore here, so the dashes would stay on for whatever is stroked next.
    cairo_set_dash(b.c, nullptr, 0, 0);
}

// A stone seal with a knob: colour.
void seal(Brush& b) {
    const uint32_t colour = b.colour(0, "gold");
    // Takes the corners as shares of the picture. The list is passed by value, so it can be scaled
    // in place.
    const auto face = [&](std::vector<Corner> corners, uint32_t rgb) {
        for (Corner& corner : corners) corner = {corner.x * b.w, corner.y * b.h};
        polygon(b.c, corners);
        setColour(b.c, rgb, 1);
        cairo_fill(b.c);
    };
    // The red layer lies lowest. The two sides drawn over it leave only a strip of it showing
    // along the bottom.
    face({{0.2, 0.68}, {0.5, 0.82}, {0.8, 0.68}, {0.8, 0.75}, {0.5, 0.89}, {0.2, 0.75}}, 0xa81e18);
    face({{0.2, 0.46}, {0.5, 0.6}, {0.5, 0.83}, {0.2, 0.69}}, colour);
    face({{0.5, 0.6}, {0.8, 0.46}, {0.8, 0.69}, {0.5, 0.83}}, darker(colour, 0.4));
    // Top, left side and right side get lighter, plain and darker colour, which makes the block
    // look solid. Neighbouring faces share their corners, such as (0.5, 0.6), so no gap opens
    // between them.
    face({{0.2, 0.46}, {0.5, 0.33}, {0.8, 0.46}, {0.5, 0.6}}, lighter(colour, 0.45));
    face({{0.45, 0.28}, {0.55, 0.28}, {0.59, 0.47}, {0.5, 0.51}, {0.41, 0.47}}, darker(colour, 0.2));
    cairo_arc(b.c, b.w / 2, b.h * 0.25, b.w * 0.12, 0, 2 * pi);
    setSpot(b.c, b.w * 0.46, b.h * 0.2, b.w * 0.18, {{0, lighter(colour, 0.7)}, {1, darker(colour, 0.3)}});
    cairo_fill(b.c);
}

// A peach on two leaves.
void peach(Brush& b) {
    cairo_save(b.c);
    // The shape is given in a unit square, so it stretches with the picture.
    cairo_scale(b.c, b.w, b.h);
    cairo_move_to(b.c, 0.54, 0.14);
    cairo_curve_to(b.c, 0.95, 0.4, 0.86, 0.84, 0.5, 0.8);
    cairo_curve_to(b.c, 0.1, 0.84, 0.08, 0.36, 0.54, 0.14);
    setGradient(b.c, 0.5, 0.14, 0.5, 0.8, {{0, 0xf0405a}, {0.55, 0xf8a090}, {1, 0xfce8b8}});
    cairo_fill(b.c);
    // The same leaf to the left and to the right of x = 0.5. Both start at the bottom of the peach
    // and are painted over it.
    for (const double side : {-1.0, 1.0}) {
        cairo_move_to(b.c, 0.5, 0.8);
        cairo_curve_to(b.c, 0.5 + side * 0.12, 0.64, 0.5 + side * 0.3, 0.68, 0.5 + side * 0.4, 0.8);
        cairo_curve_to(b.c, 0.5 + side * 0.3, 0.9, 0.5 + side * 0.12, 0.92, 0.5, 0.8);
        setGradient(b.c, 0, 0.68, 0, 0.9, {{0, 0x6cd060}, {1, 0x1e7a34}});
        cairo_fill(b.c);
    }
    cairo_restore(b.c);
}

const AddLooks added(
    {{"peach", peach}, {"jewel", jewel}, {"ore", ore}, {"pearl", pearl}, {"jade", jade}, {"seal", seal}});

} // namespace
} // namespace art
