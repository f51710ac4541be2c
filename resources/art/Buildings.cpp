#include "art/Buildings.h"

#include "art/Looks.h"
#include "art/Noise.h"

#include <functional>
#include <stdexcept>

namespace art {

namespace {

using platform::Point;

uint32_t shade(uint32_t rgb, double k) {
    uint32_t result = 0;
    for (int s = 0; s < 24; s += 8) result |= uint32_t(std::clamp(((rgb >> s) & 255) * k, 0.0, 255.0)) << s;
    return result;
}

// Draws in the room of the map: x to the lower right, y to the lower left, z up, in pixels.
class Site {
public:
    Site(int width, int height, double footX, double footY)
        : building_{Canvas(width, height), footX, footY} {}

    cairo_t* pen() { return building_.picture.pen(); }
    Point at(double x, double y, double z) const {
        return {building_.footX + (x - y) * 0.9, building_.footY + (x + y) * 0.45 - z};
    }
    void area(uint32_t rgb, std::initializer_list<Point> corners, double alpha = 1) {
        for (const Point& p : corners) cairo_line_to(pen(), p.x, p.y);
        cairo_close_path(pen());
        setColour(pen(), rgb, alpha);
        cairo_fill(pen());
    }
    void line(uint32_t rgb, double width, std::initializer_list<Point> points) {
        for (const Point& p : points) cairo_line_to(pen(), p.x, p.y);
        setColour(pen(), rgb);
        cairo_set_line_width(pen(), width);
        cairo_stroke(pen());
    }
    // The two walls that are seen and the top of a block whose ground is 2a by 2b.
    void block(double a, double b, double low, double high, uint32_t rgb) {
        area(shade(rgb, 0.72), {at(-a, b, low), at(a, b, low), at(a, b, high), at(-a, b, high)});
        area(shade(rgb, 0.95), {at(a, -b, low), at(a, b, low), at(a, b, high), at(a, -b, high)});
        area(shade(rgb, 1.12), {at(-a, -b, high), at(a, -b, high), at(a, b, high), at(-a, b, high)});
    }
    // Stone and wood are never quite even.
    Building take() {
        Canvas& picture = building_.picture;
        for (int y = 0; y < picture.height(); ++y) {
            uint32_t* line = picture.row(y);
            for (int x = 0, end = picture.width(); x < end; ++x)
                if (line[x] >> 24 == 255)
                    line[x] = 0xff000000 | shade(line[x], 0.86 + 0.16 * noise(x / 2.5, y / 3.5, 5) +
                                                              0.12 * noise(x / 40.0, y / 30.0, 6));
        }
        return std::move(building_);
    }

private:
    Building building_;
};

constexpr uint32_t stone = 0xb4aa98, plaster = 0xd8c8a6, timber = 0x8e3526, tiles = 0x41707a, trim = 0xd9b25a;

// One face of a roof: its eaves curve up at both ends, its slope is steeper towards the ridge.
void roofFace(Site& site, const std::function<Point(double along, double up)>& surface, double light) {
    constexpr int strips = 44, steps = 8;
    for (int i = 0; i < strips; ++i) {
        const double from = double(i) / strips, to = double(i + 1) / strips;
        cairo_t* c = site.pen();
        for (int s = 0; s <= steps; ++s) {
            const Point p = surface(from, double(s) / steps);
            cairo_line_to(c, p.x, p.y);
        }
        for (int s = steps; s >= 0; --s) {
            const Point p = surface(to, double(s) / steps);
            cairo_line_to(c, p.x, p.y);
        }
        cairo_close_path(c);
        setColour(c, shade(tiles, light * (i % 2 ? 0.82 : 1.08)));
        cairo_fill_preserve(c);
        cairo_set_line_width(c, 0.6);
        cairo_stroke(c);
    }
    for (int s = 1; s < steps * 2; ++s) { // rows of tiles
        cairo_t* c = site.pen();
        for (int i = 0; i <= strips; ++i) {
            const Point p = surface(double(i) / strips, double(s) / (steps * 2));
            cairo_line_to(c, p.x, p.y);
        }
        setColour(c, 0x10202a, 0.22);
        cairo_set_line_width(c, 1);
        cairo_stroke(c);
    }
}

// A hipped roof over a ground of 2a by 2b, from the height of its eaves to that of its ridge.
void roof(Site& site, double a, double b, double overhang, double eaves, double ridge) {
    const double u = a, v = b; // the walls
    a += overhang, b += overhang;
    const double half = std::max(a - b, 0.0) * 0.9, side = std::max(b - a, 0.0) * 0.9,
                 lift = (ridge - eaves) * 0.3;
    const auto curve = [&](double t) { return eaves + lift * std::pow(std::abs(2 * t - 1), 5); };
    const auto rise = [&](double t, double s) { return curve(t) + (ridge - curve(t)) * std::pow(s, 1.35); };
    const auto lerp = [](double p, double q, double s) { return p + (q - p) * s; };
    // The shadow under the eaves.
    site.area(
        0x000000,
        {site.at(-u, v, eaves - 22), site.at(u, v, eaves - 22), site.at(u, v, eaves), site.at(-u, v, eaves)},
        0.4);
    site.area(
        0x000000,
        {site.at(u, -v, eaves - 22), site.at(u, v, eaves - 22), site.at(u, v, eaves), site.at(u, -v, eaves)},
        0.3);
    roofFace(
        site,
        [&](double t, double s) {
            return site.at(lerp(-a + 2 * a * t, -half + 2 * half * t, s), lerp(b, side, s), rise(t, s));
        },
        0.78);
    roofFace(
        site,
        [&](double t, double s) {
            return site.at(lerp(a, half, s), lerp(-b + 2 * b * t, -side + 2 * side * t, s), rise(t, s));
        },
        1.05);
    // Ridges and eaves.
    const auto edge = [&](const std::function<Point(double)>& along) {
        for (const auto& [rgb, width] : {std::pair{0x1c2a30u, 7.0}, {trim, 3.5}}) {
            for (int i = 0; i <= 20; ++i) {
                const Point p = along(i / 20.0);
                cairo_line_to(site.pen(), p.x, p.y);
            }
            setColour(site.pen(), rgb);
            cairo_set_line_width(site.pen(), width);
            cairo_set_line_cap(site.pen(), CAIRO_LINE_CAP_ROUND);
            cairo_set_line_join(site.pen(), CAIRO_LINE_JOIN_ROUND);
            cairo_stroke(site.pen());
        }
    };
    edge([&](double t) { return site.at(-a + 2 * a * t, b, curve(t)); });
    edge([&](double t) { return site.at(a, -b + 2 * b * t, curve(t)); });
    edge([&](double s) { return site.at(lerp(-a, -half, s), lerp(b, side, s), rise(0, s)); });
    edge([&](double s) { return site.at(lerp(a, half, s), lerp(b, side, s), rise(1, s)); });
    edge([&](double s) { return site.at(lerp(a, half, s), lerp(-b, -side, s), rise(0, s)); });
    edge([&](double s) { return site.at(lerp(-half, half, s), lerp(-side, side, s), ridge + 2); });
}

// Walls with columns, lattice windows and a door on the right-hand side.
void storey(Site& site, double a, double b, double low, double high) {
    site.block(a, b, low, high, plaster);
    const auto face = [&](double length, const std::function<Point(double, double)>& on, double light) {
        const int bays = std::max(3, int(length / 42) | 1);
        for (int i = 0; i < bays; ++i) {
            const double from = (i + 0.2) / bays, to = (i + 0.8) / bays;
            const bool door = i == bays / 2;
            const double sill = door ? 0.02 : 0.34;
            site.area(door ? shade(0x5a2418, light) : 0x3a2a1c,
                      {on(from, sill), on(to, sill), on(to, 0.8), on(from, 0.8)});
            site.area(door ? 0x3a160e : 0xf2c872,
                      {on(from + 0.02, sill + 0.04), on(to - 0.02, sill + 0.04), on(to - 0.02, 0.76),
                       on(from + 0.02, 0.76)},
                      door ? 1 : 0.8 * light);
            for (int k = 1; k < 4; ++k) {
                const double x = from + (to - from) * k / 4;
                site.line(0x4a2a1a, 1.5, {on(x, sill), on(x, 0.8)});
                if (!door)
                    site.line(0x4a2a1a, 1.2,
                              {on(from, sill + (0.8 - sill) * k / 4), on(to, sill + (0.8 - sill) * k / 4)});
            }
        }
        for (int i = 0; i <= bays; ++i) {
            const double x = double(i) / bays;
            site.line(shade(timber, light * 0.7), 8, {on(x, 0), on(x, 1)});
            site.line(shade(timber, light * 1.25), 4, {on(x, 0), on(x, 1)});
        }
        site.line(shade(timber, light), 6, {on(0, 0.93), on(1, 0.93)});
        site.line(shade(trim, light), 1.5, {on(0, 0.87), on(1, 0.87)});
    };
    face(
        2 * a, [&](double t, double z) { return site.at(-a + 2 * a * t, b, low + (high - low) * z); }, 0.75);
    face(
        2 * b, [&](double t, double z) { return site.at(a, -b + 2 * b * t, low + (high - low) * z); }, 1);
}

void shadow(Site& site, double a, double b, double length) {
    site.area(0x0a1408,
              {site.at(-a, b, 0), site.at(a, b, 0), site.at(a, -b, 0),
               site.at(a + length, -b + length * 0.2, 0), site.at(a + length, b + length * 0.2, 0),
               site.at(-a + length, b + length * 0.2, 0)},
              0.3);
}

void terrace(Site& site, double a, double b, double height) {
    site.block(a, b, 0, height, stone);
    for (double z = height / 3; z < height; z += height / 3) {
        site.line(0x8c8272, 1, {site.at(-a, b, z), site.at(a, b, z), site.at(a, -b, z)});
    }
    // Stairs in the middle of the right-hand side.
    for (int i = 0; i < 4; ++i) {
        const double out = a + 7 * (4 - i), top = height * (i + 1) / 4;
        site.area(shade(stone, 0.9), {site.at(out, -30, top - height / 4), site.at(out, 30, top - height / 4),
                                      site.at(out, 30, top), site.at(out, -30, top)});
        site.area(shade(stone, 1.2), {site.at(out, -30, top), site.at(out, 30, top),
                                      site.at(out - 7, 30, top), site.at(out - 7, -30, top)});
    }
}

} // namespace

Building drawBuilding(const std::string& name) {
    if (name == "hall") {
        Site site(720, 640, 350, 450);
        shadow(site, 170, 150, 60);
        terrace(site, 170, 150, 22);
        const auto part = [&](double a, double b, double low, double high, double top) {
            storey(site, a, b, low, high);
            roof(site, a, b, 34, high - 4, top);
        };
        part(128, 112, 22, 104, 168);
        part(78, 64, 152, 204, 282);
        return site.take();
    }
    if (name == "pavilion") {
        Site site(360, 330, 175, 230);
        shadow(site, 72, 64, 36);
        terrace(site, 72, 64, 10);
        storey(site, 56, 48, 10, 72);
        roof(site, 56, 48, 26, 68, 132);
        return site.take();
    }
    if (name == "lantern") {
        Site site(60, 90, 28, 74);
        site.area(0x0a1408, {site.at(-9, 9, 0), site.at(9, 9, 0), site.at(24, 6, 0), site.at(10, -9, 0)},
                  0.3);
        site.block(9, 9, 0, 6, stone);
        site.block(4, 4, 6, 30, stone);
        site.block(9, 9, 30, 34, stone);
        site.block(7, 7, 34, 48, 0xffd27a);
        site.block(11, 11, 48, 51, 0x6c7a78);
        site.block(6, 6, 51, 55, 0x6c7a78);
        site.block(2, 2, 55, 60, trim);
        return site.take();
    }
    throw std::runtime_error("no building " + name);
}

} // namespace art
