/*
 * Turns a plan of letters into a picture, pixel by pixel. The constructor spreads the kinds of
 * ground into grids of amounts per cell, cover() interpolates between cell centres, and water()
 * bends the shores with noise. colour() compares the amounts with thresholds to choose the
 * material and looks a few pixels further up for banks, kerbs and shade. paint() does this for a
 * band of rows and changes nothing in the object, so bands can come in any order.
 */
#include "art/Ground.h"

#include "art/Noise.h"

#include <algorithm>

namespace art {

namespace {

struct Colour {
    double r, g, b;
    Colour operator*(double k) const { return {r * k, g * k, b * k}; }
    Colour mixed(const Colour& o, double t) const {
        return {r + (o.r - r) * t, g + (o.g - g) * t, b + (o.b - b) * t};
    }
};

Colour grass(double x, double y) {
    const double fields = noise(x / 260, y / 170, 1), tufts = noise(x / 23, y / 14, 2);
    const double blades = noise(x / 1.7, y / 4.5, 3), fine = chance(int(x), int(y / 2), 4);
    const Colour lush{76, 116, 50}, dry{126, 140, 66};
    return lush.mixed(dry, 0.65 * fields + 0.25 * tufts) * (0.78 + 0.2 * tufts + 0.22 * blades + 0.06 * fine);
}

Colour earth(double x, double y) {
    const double broad = noise(x / 90, y / 55, 11), grain = noise(x / 4, y / 2.5, 12);
    const double pebble = noise(x / 9, y / 5.5, 13);
    const Colour soil = Colour{146, 116, 76}.mixed({176, 148, 104}, broad) * (0.86 + 0.24 * grain);
    return soil.mixed({190, 174, 146}, 0.6 * smooth(0.78, 0.9, pebble)) *
           (1 - 0.2 * smooth(0.7, 0.78, pebble) * (1 - smooth(0.78, 0.82, pebble)));
}

// Slabs that lie along the cells of the map.
Colour slabs(double x, double y) {
    // u grows to the lower right and v to the upper right, which gives diamonds 64 pixels wide and
    // 32 high. Odd rows move by half a slab, so that joints do not run through.
    const double u = x / 64 + y / 32, row = std::floor(u);
    const double v = x / 64 - y / 32 + (int(row) & 1 ? 0.5 : 0), column = std::floor(v);
    const double fu = u - row, fv = v - column;
    const double edge = std::min({fu, fv, 1 - fu, 1 - fv});
    const double own = chance(int(row), int(column), 21), grain = noise(x / 3, y / 2, 22),
                 worn = noise(x / 120, y / 70, 23);
    Colour stone = Colour{146, 138, 124}.mixed({178, 166, 144}, own) * (0.84 + 0.12 * grain + 0.16 * worn);
    if (edge < 0.035) return stone * 0.62;
    // Small fu is a slab's upper left side and small 1 - fv its upper right one, so the light edge
    // is on top.
    if (std::min(fu, 1 - fv) < 0.075) return stone * 1.1;
    return stone;
}

// Planks that lie across a way from north to south.
Colour boards(double x, double y) {
    const double plank = y / 13, f = plank - std::floor(plank);
    const Colour wood = Colour{142, 104, 66} * (0.78 + 0.25 * chance(int(std::floor(plank)), 0, 31) +
                                                0.2 * noise(x / 30, y / 2.5, 32));
    return f < 0.12 ? wood * 0.45 : wood;
}

} // namespace

Ground::Ground(std::vector<std::string> plan)
    : plan_(std::move(plan)), columns_(int(plan_.at(0).size())), rows_(int(plan_.size())) {
    // Goes from left to right over letters already replaced: "~TT," becomes "~~~,". The first
    // column has no left neighbour and falls back to grass.
    std::vector<std::string> below = plan_;
    for (std::string& line : below)
        for (size_t i = 0; i < line.size(); ++i)
            if (std::string_view(".,#~=").find(line[i]) == std::string_view::npos)
                line[i] = i ? line[i - 1] : '.';
    const auto is = [&](int column, int row, const char* letters) {
        const char c = below[std::clamp(row, 0, rows_ - 1)][std::clamp(column, 0, columns_ - 1)];
        return std::string_view(letters).find(c) != std::string_view::npos;
    };
    // Planks count as wet too, so the water runs on under a bridge instead of forming a shore
    // around it.
    const char* letters[kinds] = {",", "#", "~=", "="};
    for (int k = 0; k < kinds; ++k) {
        covers_[k].resize(size_t(columns_) * rows_);
        // Neighbours count a little, which rounds the corners.
        for (int r = 0; r < rows_; ++r)
            for (int c = 0; c < columns_; ++c) {
                // The cell itself weighs 9, those beside it 3, the corners 1, together 25. At a
                // straight border the last cell inside gets 20 / 25 = 0.8 and the first outside
                // 0.2, so 0.5 falls on the border.
                double sum = 0;
                for (int dy = -1; dy <= 1; ++dy)
                    for (int dx = -1; dx <= 1; ++dx)
                        if (is(c + dx, r + dy, letters[k])) sum += (dx ? 1 : 3) * (dy ? 1 : 3);
                // Planks stay 0 or 1: smoothed, a bridge one cell wide would reach just 0.6 in its
                // middle and shrink at the limit of 0.5.
                covers_[k][size_t(r) * columns_ + c] = float(k == planks ? is(c, r, letters[k]) : sum / 25);
            }
    }
}

double Ground::cover(Kind kind, double x, double y) const {
    // Amounts belong to cell centres: x = 90 gives 1.0, the middle of the second cell. The limit
    // of 1.001 keeps at[1] and the row below inside the grid; with 20 columns c is at most 18.
    x = std::clamp(x / cell - 0.5, 0.0, columns_ - 1.001), y = std::clamp(y / cell - 0.5, 0.0, rows_ - 1.001);
    const int c = int(x), r = int(y);
    const double fx = x - c, fy = y - r;
    const float* at = &covers_[kind][size_t(r) * columns_ + c];
    return (at[0] * (1 - fx) + at[1] * fx) * (1 - fy) +
           (at[columns_] * (1 - fx) + at[columns_ + 1] * fx) * fy;
}

// Noise of 0.5 leaves the point in place, other values shift it. isWater() and colour() both
// compare this result with 0.5, so they agree on the shore.
double Ground::water(double x, double y) const {
    return cover(wet, x + 26 * noise(x / 70, y / 50, 41) - 13, y + 18 * noise(x / 60, y / 45, 42) - 9) +
           0.06 * (noise(x / 18, y / 12, 43) - 0.5);
}

uint32_t Ground::colour(int px, int py) const {
    const double x = px, y = py;
    const double wetness = water(x, y);
    Colour c;
    // Tested before water, since planks are wet as well. At a straight edge the amount changes by
    // 1 over 60 pixels, so the rim up to 0.58 is about 5 pixels wide.
    const double bridge = cover(planks, x, y);
    if (bridge > 0.5)
        c = bridge < 0.58 ? Colour{112, 66, 40} * (bridge < 0.52 ? 0.5 : 1.1) : boards(x, y);
    else if (wetness > 0.5) {
        // The bank that faces the viewer shows its earth, the water below it lies in its shade.
        const double bank = water(x, y - 16), shade = water(x, y - 34);
        if (cover(planks, x, y - 14) > 0.5)
            c = boards(x, y) * 0.35;
        else if (bank < 0.5)
            c = earth(x, y * 0.5) * (0.42 + 0.3 * smooth(0.44, 0.5, bank) * noise(x / 5, y / 20, 51));
        else {
            const Colour shallow{92, 152, 150}, deep{34, 84, 108};
            const double ripple = noise(x / 34 + 3 * noise(x / 80, y / 40, 52), y / 9, 53);
            c = shallow.mixed(deep, smooth(0.52, 0.85, wetness)) * (0.94 + 0.12 * ripple);
            if (std::abs(ripple - 0.62) < 0.012) c = c.mixed({206, 232, 226}, 0.25);
            if (wetness < 0.525) c = c.mixed({214, 232, 220}, 0.5);
            if (shade < 0.5) c = c * 0.72;
        }
    } else {
        c = grass(x, y);
        const double ragged =
            0.22 * (noise(x / 11, y / 7, 61) - 0.5) + 0.16 * (noise(x / 40, y / 28, 62) - 0.5);
        // A straight path one cell wide has 0.6 in its middle and 0.4 at the cell's edge, the
        // centre of the blend below, so it keeps roughly its width.
        const double way = cover(path, x, y) + ragged;
        if (way > 0.3) c = c.mixed(earth(x, y), smooth(0.34, 0.46, way));
        const double square = cover(paving, x, y) + 0.05 * ragged;
        if (square > 0.5) {
            c = slabs(x, y);
            if (square < 0.535) c = c * 1.12;
        } else if (cover(paving, x, y - 7) > 0.5)
            c = Colour{112, 102, 88} * (0.75 + 0.3 * noise(x / 6, y / 3, 63)); // the kerb's front
        else if (cover(paving, x, y - 15) > 0.5)
            c = c * 0.8;
        if (wetness > 0.4) c = c.mixed({158, 142, 98}, 0.6 * smooth(0.42, 0.5, wetness));
    }
    c = c * (0.94 + 0.12 * noise(x / 420, y / 260, 71));
    // Shading can push a channel past 255, which would spill into the bits of its neighbour.
    const auto channel = [](double v) { return uint32_t(std::clamp(v, 0.0, 255.0)); };
    return 0xff000000 | channel(c.r) << 16 | channel(c.g) << 8 | channel(c.b);
}

void Ground::paint(Canvas& canvas, int fromRow, int toRow) const {
    for (int y = fromRow; y < toRow; ++y) {
        uint32_t* line = canvas.row(y);
        for (int x = 0, end = width(); x < end; ++x) line[x] = colour(x, y);
    }
}

} // namespace art
