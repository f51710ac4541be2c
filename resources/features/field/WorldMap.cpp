// The world map: a painted land with a landmark beside each region's button, and the road that links them.

#include "art/Brush.h"
#include "art/Buildings.h"
#include "art/Flare.h"
#include "art/Noise.h"

#include <algorithm>
#include <array>

namespace art {
namespace {

using platform::Point;

// The colour of a region's ground spreads around its landmark, and mountains rise where it is rugged.
struct Region {
    Point at;
    uint32_t ground;
    double rugged;
    // Null in the blends that climate() returns, so only entries of `regions` may have it called.
    void (*landmark)(Brush&, Point);
};

// Scales the visible part of the picture to `height` and sets the middle of its lower edge on
// `foot`. A visible part of 200 by 300 with a height of 60 gets the scale 0.2 and starts 20 left
// of the foot.
void stamp(Brush& b, const Canvas& picture, Point foot, double height) {
    const Rect seen = picture.visible();
    const double scale = height / seen.height;
    b.canvas.put(picture, seen, foot.x - seen.width * scale / 2, foot.y - height, scale);
}

// Paints the whole canvas, but the colour has faded to nothing at `radius`, so only the spot
// itself changes.
void glow(Brush& b, Point at, double radius, uint32_t rgb, double alpha) {
    setSpot(b.c, at.x, at.y, radius, {{0, rgb, alpha}, {1, rgb, 0}});
    cairo_paint(b.c);
}

void ball(Brush& b, Point at, double radiusX, double radiusY, uint32_t rgb, double alpha = 1) {
    cairo_save(b.c);
    cairo_translate(b.c, at.x, at.y);
    cairo_scale(b.c, radiusX, radiusY);
    cairo_new_path(b.c);
    cairo_arc(b.c, 0, 0, 1, 0, 2 * pi);
    // The scale must end before the gradient is set: the path keeps its stretched shape, while the
    // gradient is given in map units.
    cairo_restore(b.c);
    setGradient(b.c, 0, at.y - radiusY, 0, at.y + radiusY,
                {{0, lighter(rgb, 0.25), alpha}, {1, darker(rgb, 0.2), alpha}});
    cairo_fill(b.c);
}

// A steep peak in the manner of ink paintings: strong at the top, lost in mist at its foot.
void peak(Brush& b, Point foot, double width, double height, uint32_t rgb) {
    // The lean depends only on the foot's position, so a peak looks the same each time the map is
    // drawn. If chance() runs from 0 to 1, the top moves by at most a quarter of `width` to either
    // side.
    const double x = foot.x, y = foot.y, lean = (chance(int(x), int(y), 1) - 0.5) * width * 0.5;
    const auto outline = [&] {
        cairo_move_to(b.c, x - width, y);
        cairo_curve_to(b.c, x - width * 0.55, y - height * 0.3, x + lean - width * 0.4, y - height, x + lean,
                       y - height);
        cairo_curve_to(b.c, x + lean + width * 0.4, y - height, x + width * 0.55, y - height * 0.3, x + width,
                       y);
    };
    outline();
    setGradient(b.c, 0, y - height, 0, y, {{0, rgb}, {0.65, mix(rgb, 0xe6dcae, 0.35)}, {1, 0xe6dcae, 0}});
    cairo_fill_preserve(b.c);
    setGradient(b.c, 0, y - height, 0, y, {{0, darker(rgb, 0.65), 0.9}, {1, ink, 0}});
    cairo_set_line_width(b.c, 1.5);
    cairo_stroke(b.c);
    // The shaded right flank. Its last curve is the right half of the outline run backwards with
    // the same control points, so the shade ends exactly at the peak's edge.
    cairo_move_to(b.c, x + lean, y - height);
    cairo_curve_to(b.c, x + width * 0.25, y - height * 0.6, x - width * 0.2, y - height * 0.4,
                   x + width * 0.15, y);
    cairo_line_to(b.c, x + width, y);
    cairo_curve_to(b.c, x + width * 0.55, y - height * 0.3, x + lean + width * 0.4, y - height, x + lean,
                   y - height);
    setGradient(b.c, 0, y - height, 0, y, {{0, ink, 0.35}, {1, ink, 0}});
    cairo_fill(b.c);
}

// Shadow, trunk and then three balls for the crown, each over the one before. The top ball reaches
// 2.1 times `size` above the foot, about 27 for a size of 13.
void tree(Brush& b, Point foot, double size, uint32_t rgb) {
    ball(b, foot + Point{size * 0.4, 0}, size, size * 0.3, ink, 0.2);
    ball(b, foot - Point{0, size * 0.4}, size * 0.16, size * 0.5, 0x5a3c22);
    for (const Point offset : {Point{-0.5, -1}, Point{0.5, -1}, Point{0, -1.5}})
        ball(b, {foot.x + offset.x * size, foot.y + offset.y * size}, size * 0.66, size * 0.6, rgb);
}

void cloud(Brush& b, Point at, double size, uint32_t rgb = 0xffffff) {
    for (const Point offset : {Point{0, -0.35}, Point{-0.8, -0.1}, Point{0.9, -0.05}, Point{-1.5, 0.15},
                               Point{1.6, 0.2}, Point{0.1, 0.15}})
        ball(b, {at.x + offset.x * size, at.y + offset.y * size}, size * 0.8, size * 0.42, rgb, 0.9);
}

// A dye of 0 keeps the building's own colours, so black can't be asked for.
void building(Brush& b, const char* name, Point foot, double height, uint32_t dye = 0) {
    Canvas picture = drawBuilding(name).picture;
    if (dye) picture.tone(1, dye);
    stamp(b, picture, foot, height);
}

void creature(Brush& b, const char* name, Point foot, double height) {
    Animation figure(name);
    // If the figure is not available, the landmark is drawn without it.
    if (!figure) return;
    figure.sheet().tone(0.7);
    figure.sheet().dropShadow();
    // The size of this canvas does not set the size on the map: stamp() takes just the visible
    // part and scales it to `height`.
    Canvas drawn(600, 600);
    figure.draw(drawn, "stance", 0, 6, 300, 400, 1.5);
    stamp(b, drawn, foot, height);
}

// The two side peaks come first, so the middle one stands before them. The dark mouth and the
// light in it must follow, or the rock would cover them.
void cave(Brush& b, Point at, uint32_t rock, uint32_t light) {
    peak(b, at + Point{-34, -6}, 34, 70, rock);
    peak(b, at + Point{30, -4}, 30, 58, rock);
    peak(b, at + Point{0, 14}, 50, 104, rock);
    ball(b, at - Point{0, 18}, 15, 21, ink);
    glow(b, at - Point{0, 12}, 24, light, 0.85);
}

void fiveFingers(Brush& b, Point at) {
    glow(b, at - Point{0, 70}, 80, 0xfff0a0, 0.6);
    // From the outer fingers to the middle one, so that the tallest, 132 high, overlaps its
    // neighbours.
    constexpr std::array<Point, 5> fingers{{{-46, 70}, {44, 84}, {-23, 112}, {22, 116}, {0, 132}}};
    for (const Point finger : fingers) peak(b, at + Point{finger.x, 12}, 21, finger.y, 0x2f7f86);
    cloud(b, at + Point{-8, -6}, 22);
}

void peachPool(Brush& b, Point at) {
    ball(b, at - Point{0, 16}, 54, 25, 0xe9dfb4);
    ball(b, at - Point{0, 16}, 49, 21, 0x4aa6b8);
    // The four trees behind the water come first and the three on the near shore last.
    for (const Point foot : {Point{-20, -42}, Point{14, -44}, Point{-48, -28}, Point{42, -32}, Point{-58, 0},
                             Point{-26, 18}, Point{34, 16}})
        tree(b, at + foot, 13, 0xf08cac);
}

void capital(Brush& b, Point at) {
    glow(b, at - Point{20, 40}, 130, 0xffe9a0, 0.7);
    building(b, "pavilion", at + Point{-86, -22}, 54);
    building(b, "hall", at + Point{-22, 6}, 112);
    building(b, "pavilion", at + Point{-70, 34}, 50);
    building(b, "pavilion", at + Point{26, 40}, 50);
}

void village(Brush& b, Point at) {
    // Five strips of field, alternately green and yellow, each 6 further right and 8 lower than
    // the last: the first lies at (-56, -6), the fifth at (-32, 26).
    for (int i = 0; i < 5; ++i)
        ball(b, at + Point{-56.0 + 6 * i, 8.0 * i - 6}, 36, 3.2, i % 2 ? 0xe0c050 : 0x8fb040);
    tree(b, at + Point{28, -36}, 13, 0x4f9440);
    building(b, "pavilion", at + Point{-22, -14}, 56);
    building(b, "pavilion", at + Point{20, 16}, 60);
}

void blackWind(Brush& b, Point at) {
    cave(b, at, 0x3c4658, 0x9a6aff);
    cloud(b, at + Point{-30, -76}, 17, 0x4a4660);
}

void quicksand(Brush& b, Point at) {
    // Six ellipses inside each other, from 58 by 27 down to 13 by 7. Each sits 1 lower than the
    // one around it, which makes them look like a funnel.
    for (int i = 0; i < 6; ++i)
        ball(b, at + Point{-8, -24.0 + i}, 58 - 9 * i, 27 - 4 * i, i % 2 ? 0xa8803c : 0xe6c67c);
    creature(b, "enemies/antlion", at + Point{-8, -10}, 48);
}

void bones(Brush& b, Point at) {
    cave(b, at, 0xc8c8c0, 0x7affc8);
    creature(b, "enemies/skeleton", at + Point{-40, 18}, 58);
}

void volcano(Brush& b, Point at) {
    glow(b, at - Point{0, 80}, 100, 0xff7a28, 0.75);
    peak(b, at + Point{-44, 0}, 36, 66, 0xa83c24);
    peak(b, at + Point{0, 12}, 58, 96, 0x8c2818);
    drawIcon(b.canvas, "fire", {at.x - 34, at.y - 136, 68, 72}, 0xffb030);
}

void fireCloud(Brush& b, Point at) {
    cave(b, at, 0xb85a30, 0xffb030);
    cloud(b, at + Point{22, -78}, 18, 0xff8a4c);
}

void underworld(Brush& b, Point at) {
    // This colour is dark, so the glow darkens the ground around the hall.
    glow(b, at - Point{0, 30}, 110, 0x24123c, 0.85);
    building(b, "hall", at + Point{-14, 10}, 88, 0x6a5aa8);
    for (const Point wisp : {Point{-72, -50}, Point{30, -74}, Point{-44, -84}, Point{36, 8}})
        glow(b, at + wisp, 12, 0x8affd8, 1);
}

void heaven(Brush& b, Point at) {
    glow(b, at - Point{0, 40}, 120, 0xfffbe0, 0.9);
    // The large cloud lies behind the hall, the two small ones are drawn over its foot.
    cloud(b, at + Point{0, -14}, 34);
    building(b, "hall", at + Point{0, -4}, 86, 0xf0cc70);
    cloud(b, at + Point{-30, 6}, 20);
    cloud(b, at + Point{40, 2}, 16);
}

// In the order of the road. Each lies beside the place that ItemConfig::getWorldMapDic() gives its button.
const Region regions[] = {
    {{808, 756}, 0x8fb878, 0.5, fiveFingers}, {{1116, 640}, 0xb4c884, 0, peachPool},
    {{1050, 326}, 0xc8cc88, 0, capital},      {{886, 166}, 0x78907c, 0.9, blackWind},
    {{530, 172}, 0xa8c470, 0.1, village},     {{696, 410}, 0xe4c884, 0, quicksand},
    {{424, 352}, 0xd8905c, 0.6, volcano},     {{426, 560}, 0xb8b49c, 0.5, bones},
    {{208, 744}, 0x70688c, 0.6, underworld},  {{234, 466}, 0xd8a870, 0.7, fireCloud},
    {{118, 196}, 0xc4dcd0, 0.8, heaven},
};

double distanceToLandmark(Point at) {
    double nearest = 1e9;
    for (const Region& region : regions)
        nearest = std::min(nearest, platform::distance(at, region.at + Point{20, -20}));
    return nearest;
}

// Above 0 on land.
double elevation(const Brush& b, Point at) {
    // The left and upper sides count as 30 and 10 further away than they are, so land can come
    // closer to them.
    const double edge = std::min({at.x + 30, at.y + 10, b.w - at.x, b.h - at.y});
    const double shape = noise(at.x / 170, at.y / 150, 201) * 0.6 + noise(at.x / 60, at.y / 55, 202) * 0.28 +
                         noise(at.x / 18, at.y / 16, 203) * 0.12;
    // Take noise() as 0 to 1 and smooth() as a ramp from 0 at its first bound to 1 at its second.
    // A shape of 0.5 then gives 0.43 far inland but -0.52 at the border, which is sea. Within 60
    // of a landmark 0.6 is added, so even there the ground rises to 0.08 and the landmark stands
    // on land.
    return shape - 1.02 + 0.95 * smooth(0, 170, edge) + 0.6 * smooth(170, 60, distanceToLandmark(at));
}

// Below 0 in the river, which runs from the north to the sea in the south.
double riverBank(Point at) {
    const double middle = 700 - at.y * 0.12 + 46 * std::sin(at.y / 70) + 40 * noise(at.y / 50, 0, 206);
    // The distance is measured along x only. Half the river's width is 3 at the top and 11 at y =
    // 720, so it widens towards the sea.
    return std::abs(at.x - middle) - 3 - at.y / 90;
}

Region climate(Point at) {
    Region blend{at, 0, 0, nullptr};
    double total = 0;
    for (const Region& region : regions) {
        // The fourth power lets the nearest region dominate: at distances of 80 and 180 the
        // weights differ by a factor of 16. Adding 20 keeps the divisor above 0 on the landmark
        // itself.
        const double weight = 1 / std::pow(platform::distance(at, region.at) + 20, 4);
        total += weight;
        blend.ground = mix(blend.ground, region.ground, weight / total);
        // A running weighted mean. The first region has the share 1 and replaces the zeros of
        // `blend`. With weights 3 and 1 and values 0.5 and 0.9, the second step gives 0.5 + 0.4 /
        // 4 = 0.6.
        blend.rugged += (region.rugged - blend.rugged) * weight / total;
    }
    return blend;
}

uint32_t groundColour(const Brush& b, Point at) {
    const double height = elevation(b, at), patch = noise(at.x / 40, at.y / 30, 205);
    if (height < 0) {
        const uint32_t sea = mix(0x86c4c0, 0x2c6484, smooth(0, -0.45, height));
        // Light lines that follow the coast: one starts at every 1/22 of depth and fills a fifth
        // of that step. They end at a depth of 0.16, so there are four.
        return height > -0.16 && std::fmod(-height * 22, 1.0) < 0.2 ? lighter(sea, 0.3) : sea;
    }
    // A thin dark line where land meets sea.
    if (height < 0.012) return 0x5c4a30;
    // Looking up the climate up to 30 to the left or right, as the noise has it, frays the borders
    // between regions.
    const uint32_t soil = climate(at + Point{60 * patch - 30, 0}).ground;
    const uint32_t land = mix(0xecdfb0, darker(soil, 0.14 * patch), smooth(0.01, 0.1, height));
    const double bank = riverBank(at);
    // The dark bank goes on first and the water over it. Sea has returned above, so the river
    // shows only on land.
    return mix(mix(land, 0x4c5c40, 0.6 * smooth(3, 0, bank)), 0x62acb8, smooth(0.5, -1, bank));
}

void paintGround(Brush& b) {
    Canvas ground(int(b.w), int(b.h));
    for (int y = 0; y < ground.height(); ++y) {
        uint32_t* const line = ground.row(y);
        // Each pixel runs through all regions and several noises, which makes this the costly
        // step. The top byte is set to make the pixel opaque.
        for (int x = 0; x < ground.width(); ++x)
            line[x] = 0xff000000 | darker(groundColour(b, {double(x), double(y)}), 0.07 * chance(x, y, 204));
    }
    b.canvas.put(ground);
}

// From the back to the front, so that nearer ones hide those behind them.
void paintHillsAndWoods(Brush& b) {
    for (int row = 2; row * 17 < b.h; ++row)
        for (int column = 0; column * 26 < b.w; ++column) {
            // One candidate for each cell of 26 by 17, shifted within its cell. The rows therefore
            // keep their order from back to front.
            const Point at{(column + chance(column, row, 208)) * 26, (row + chance(column, row, 209)) * 17};
            if (elevation(b, at) < 0.12 || riverBank(at) < 24 || distanceToLandmark(at) < 92) continue;
            const Region here = climate(at);
            // The noise is smooth, so peaks and trees come in groups with bare land between. A
            // ruggedness of 0.9 adds 0.27: peaks then need a noise above 0.49 instead of 0.76, and
            // trees one below 0.15.
            const double rise = noise(at.x / 110, at.y / 90, 210) + 0.3 * here.rugged;
            // Decides both whether something grows here and how large it is, so the smallest are
            // left out.
            const double size = chance(column, row, 211);
            if (rise > 0.76 && size > 0.45)
                peak(b, at, 14 + 14 * size, 18 + 42 * size * rise, mix(here.ground, 0x1f6470, 0.55));
            else if (rise < 0.42 && size > 0.25)
                tree(b, at, 5 + 3 * size, mix(here.ground, 0x2c7434, 0.7));
        }
}

void paintRoad(Brush& b) {
    constexpr double dashes[] = {1, 11};
    const Point below{20, 22};
    cairo_save(b.c);
    for (size_t i = 1; i < std::size(regions); ++i) {
        const Point from = regions[i - 1].at + below, to = regions[i].at + below;
        // At right angles to the way and a fifth as long. It is added to one control point and
        // taken from the other, which gives an S: from (0, 0) to (300, 0) they are (100, -60) and
        // (200, 60).
        const Point bend{(to.y - from.y) * 0.2, (from.x - to.x) * 0.2};
        cairo_move_to(b.c, from.x, from.y);
        cairo_curve_to(b.c, (2 * from.x + to.x) / 3 + bend.x, (2 * from.y + to.y) / 3 + bend.y,
                       (from.x + 2 * to.x) / 3 - bend.x, (from.y + 2 * to.y) / 3 - bend.y, to.x, to.y);
    }
    cairo_set_line_cap(b.c, CAIRO_LINE_CAP_ROUND);
    // Round caps lengthen each dash by the line's width. The pale stroke gives marks 9 long, the
    // red one marks 6 long in the middle of them, both 12 apart.
    cairo_set_dash(b.c, dashes, 2, 0);
    setColour(b.c, 0xfff4d0, 0.8);
    cairo_set_line_width(b.c, 8);
    cairo_stroke_preserve(b.c);
    setColour(b.c, 0x9c2c1c);
    cairo_set_line_width(b.c, 5);
    cairo_stroke(b.c);
    cairo_restore(b.c);
}

void worldMap(Brush& b) {
    // The ground fills the whole picture, so it must come first. The road goes over hills and
    // trees but under the landmarks, and the title over everything.
    paintGround(b);
    paintHillsAndWoods(b);
    paintRoad(b);
    for (const Region& region : regions) region.landmark(b, region.at);
    for (const Point at : {Point{340, 70}, Point{1170, 110}, Point{40, 610}, Point{560, 820}})
        cloud(b, at, 26);
    drawTitle(b.canvas, "西行舆图", {b.w - 290, b.h - 96, 270, 80}, 56);
}

// The blue buttons of the world map use the skin of the disabled state, which would be drawn grey.
void bluePlate(Brush& b) {
    drawLooks(b.canvas, {"plate:blue"}, {.detail = b.d});
}

const AddLooks added({{"worldmap", worldMap}, {"blueplate", bluePlate}});

} // namespace
} // namespace art
