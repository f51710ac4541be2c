// The looks of the immortal rank.

#include "art/Brush.h"

#include <numbers>

namespace art {
namespace {

// The silhouette of somebody who sits cross-legged before a halo. It is drawn in a unit square.
void meditator(Brush& b) {
    cairo_t* const c = b.c;
    const auto circle = [c](double x, double y, double radius) {
        cairo_new_sub_path(c);
        cairo_arc(c, x, y, radius, 0, 2 * std::numbers::pi);
    };
    // Joints are given for one half of the body, x as the distance from the middle line and y from
    // the top, and drawn twice. {0.15, 0.42} becomes the points (0.35, 0.42) and (0.65, 0.42). A
    // negative x crosses over: the -0.08 that ends the legs puts each foot on the other side, so
    // the shins cross.
    const auto limb = [c](double width, std::initializer_list<std::pair<double, double>> joints) {
        for (const double side : {-1, 1}) {
            cairo_new_sub_path(c);
            for (const auto& [x, y] : joints) cairo_line_to(c, 0.5 + side * x, y);
        }
        cairo_set_line_width(c, width);
        cairo_stroke(c);
    };
    cairo_save(c);
    cairo_scale(c, b.w, b.h);
    cairo_set_line_cap(c, CAIRO_LINE_CAP_ROUND);
    cairo_set_line_join(c, CAIRO_LINE_JOIN_ROUND);

    cairo_set_source_rgba(c, 1, 0.85, 0.45, 0.7);
    cairo_set_line_width(c, 0.008);
    circle(0.5, 0.23, 0.17);
    cairo_stroke(c);

    cairo_pattern_t* const robe = cairo_pattern_create_linear(0, 0.1, 0, 0.95);
    cairo_pattern_add_color_stop_rgb(robe, 0, 0.62, 0.74, 0.95);
    cairo_pattern_add_color_stop_rgb(robe, 1, 0.16, 0.2, 0.5);
    cairo_set_source(c, robe);
    // The context keeps its own reference to the pattern, so ours can go at once. The robe stays
    // the source for the fill and all limbs below, until cairo_restore().
    cairo_pattern_destroy(robe);
    circle(0.5, 0.24, 0.085);  // head
    circle(0.5, 0.135, 0.035); // topknot
    cairo_fill(c);
    limb(0.06, {{0, 0.3}, {0, 0.4}});                                  // neck
    limb(0.16, {{0.06, 0.45}, {0.03, 0.6}, {0.05, 0.76}});             // trunk
    limb(0.075, {{0, 0.4}, {0.15, 0.42}, {0.24, 0.58}, {0.29, 0.73}}); // arms
    limb(0.11, {{0.05, 0.77}, {0.3, 0.8}, {-0.08, 0.88}});             // legs
    cairo_restore(c);
}

const AddLooks added({{"meditator", meditator}});

} // namespace
} // namespace art
