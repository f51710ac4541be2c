#include "art/Looks.h"

#include "art/Flare.h"
#include "art/Scenery.h"

#include <pango/pangocairo.h>

#include <fstream>
#include <functional>
#include <map>
#include <mutex>
#include <stdexcept>

namespace art {

namespace {

constexpr double pi = 3.14159265358979;
constexpr uint32_t goldLight = 0xf2dba0, gold = 0xc79d54, goldDark = 0x77552a, ink = 0x0c0a09;

uint32_t mix(uint32_t a, uint32_t b, double t) {
    uint32_t result = 0;
    for (int s = 0; s < 24; s += 8)
        result |= uint32_t(std::clamp(((a >> s) & 255) * (1 - t) + ((b >> s) & 255) * t, 0.0, 255.0)) << s;
    return result;
}
uint32_t lighter(uint32_t c, double t) {
    return mix(c, 0xffffff, t);
}
uint32_t darker(uint32_t c, double t) {
    return mix(c, 0x000000, t);
}
uint32_t greyed(uint32_t c) {
    const uint32_t g = ((c >> 16 & 255) + 2 * (c >> 8 & 255) + (c & 255)) / 4;
    return mix(g << 16 | g << 8 | g, 0x605a54, 0.5);
}

struct Stop {
    double at;
    uint32_t rgb;
    double alpha = 1;
};

void setGradient(cairo_t* c, double x0, double y0, double x1, double y1, const std::vector<Stop>& stops) {
    cairo_pattern_t* p = cairo_pattern_create_linear(x0, y0, x1, y1);
    for (const Stop& s : stops)
        cairo_pattern_add_color_stop_rgba(p, s.at, (s.rgb >> 16 & 255) / 255.0, (s.rgb >> 8 & 255) / 255.0,
                                          (s.rgb & 255) / 255.0, s.alpha);
    cairo_set_source(c, p);
    cairo_pattern_destroy(p);
}

void setSpot(cairo_t* c, double x, double y, double radius, const std::vector<Stop>& stops) {
    cairo_pattern_t* p = cairo_pattern_create_radial(x, y, 0, x, y, radius);
    for (const Stop& s : stops)
        cairo_pattern_add_color_stop_rgba(p, s.at, (s.rgb >> 16 & 255) / 255.0, (s.rgb >> 8 & 255) / 255.0,
                                          (s.rgb & 255) / 255.0, s.alpha);
    cairo_set_source(c, p);
    cairo_pattern_destroy(p);
}

uint32_t colourOf(const std::string& name) {
    static const std::map<std::string, uint32_t> names = {
        {"gold", 0xa8742c},   {"red", 0x9c3a2e},    {"blue", 0x36648f},  {"green", 0x4a7f3c},
        {"purple", 0x74479a}, {"grey", 0x68625c},   {"dark", 0x2a2420},  {"white", 0xc9c2b6},
        {"orange", 0xc8701e}, {"yellow", 0xc9a227}, {"khaki", 0xb59a5a}, {"black", 0x14110f},
        {"wood", 0x3a2c22}};
    const auto found = names.find(name);
    return found != names.end() ? found->second : uint32_t(std::stoul(name, nullptr, 16));
}

// One picture that looks are drawn into.
struct Brush {
    Canvas& canvas;
    cairo_t* c;
    double w, h, d;
    Variant variant;
    std::vector<std::string> words;
    State state = variant.state;

    std::string word(size_t i, const char* otherwise) const {
        return i < words.size() && !words[i].empty() ? words[i] : otherwise;
    }
    double number(size_t i, double otherwise) const {
        return i < words.size() ? std::stod(words[i]) : otherwise;
    }
    uint32_t colour(size_t i, const char* otherwise) const {
        const uint32_t rgb = colourOf(word(i, otherwise));
        return state == State::disabled ? greyed(rgb) : rgb;
    }
    Rect inner(double inset) const { return {inset, inset, w - 2 * inset, h - 2 * inset}; }
    uint32_t rim(uint32_t rgb) const { return state == State::disabled ? greyed(rgb) : rgb; }

    void fillRounded(const Rect& r, double radius) {
        roundedRect(c, r, radius);
        cairo_fill(c);
    }
    void strokeRounded(double inset, double radius, double width) {
        roundedRect(c, inner(inset), radius);
        cairo_set_line_width(c, width);
        cairo_stroke(c);
    }
    // A gold edge with a dark line on either side.
    void edge(double radius, double strength = 1) {
        setColour(c, ink, 0.85);
        strokeRounded(0.5 * d, radius, d);
        setGradient(
            c, 0, 0, 0, h,
            {{0, rim(goldLight), strength}, {0.35, rim(gold), strength}, {1, rim(goldDark), strength}});
        strokeRounded(1.5 * d, radius - d, d);
        setColour(c, ink, 0.5);
        strokeRounded(2.5 * d, radius - 2 * d, d);
    }
};

// A button: colour, radius.
void plate(Brush& b) {
    const uint32_t body = b.colour(0, "gold");
    const double r = b.number(1, 5) * b.d;
    const bool down = b.state == State::down;
    setGradient(
        b.c, 0, 0, 0, b.h,
        down ? std::vector<Stop>{{0, darker(body, 0.6)}, {0.25, darker(body, 0.42)}, {1, darker(body, 0.2)}}
             : std::vector<Stop>{{0, lighter(body, 0.22)},
                                 {0.5, body},
                                 {0.52, darker(body, 0.12)},
                                 {1, darker(body, 0.38)}});
    b.fillRounded(b.inner(b.d * 0.5), r);
    if (!down) {
        setColour(b.c, 0xffffff, b.state == State::disabled ? 0.08 : 0.22);
        roundedRect(b.c, {2.5 * b.d, 2.5 * b.d, b.w - 5 * b.d, 1.2 * b.d}, b.d * 0.5);
        cairo_fill(b.c);
    }
    b.edge(r, down ? 0.7 : 1);
}

// The body of a window or a panel: colour, opacity, radius; "plain" as fourth word leaves the gold edge out.
void panel(Brush& b) {
    const uint32_t body = b.colour(0, "dark");
    const double alpha = b.number(1, 1), r = b.number(2, 6) * b.d;
    setGradient(b.c, 0, 0, 0, b.h,
                {{0, lighter(body, 0.07), alpha}, {0.3, body, alpha}, {1, darker(body, 0.25), alpha}});
    b.fillRounded(b.inner(b.d * 0.5), r);
    if (b.word(3, "") == "plain") {
        setColour(b.c, ink, 0.7);
        b.strokeRounded(0.5 * b.d, r, b.d);
        setColour(b.c, 0xffe9c0, 0.13);
        b.strokeRounded(1.5 * b.d, r - b.d, b.d);
    } else
        b.edge(r);
}

// A recess that something lies in: opacity, radius.
void recess(Brush& b) {
    const double alpha = b.number(0, 0.55), r = b.number(1, 4) * b.d;
    const bool down = b.state == State::down;
    setGradient(b.c, 0, 0, 0, b.h,
                {{0, 0x000000, std::min(1.0, alpha * 1.25)}, {0.25, 0x0d0a08, alpha}, {1, 0x1c1612, alpha}});
    b.fillRounded(b.inner(0), r);
    setGradient(b.c, 0, 0, 0, b.h, {{0, 0x000000, 0.75}, {1, down ? gold : 0x8a7250, down ? 0.95 : 0.55}});
    b.strokeRounded(0.5 * b.d, r, b.d);
    if (down) {
        setColour(b.c, goldLight, 0.16);
        b.fillRounded(b.inner(b.d), r);
    }
}

// A square for an item, a skill or a portrait.
void slot(Brush& b) {
    const double r = 4 * b.d;
    setGradient(b.c, 0, 0, b.w, b.h, {{0, 0x1a1512}, {1, 0x332921}});
    b.fillRounded(b.inner(0.5 * b.d), r);
    setSpot(b.c, b.w / 2, b.h / 2, b.w * 0.7,
            {{0, b.state == State::down ? 0xd9a755u : 0x6b5a44u, 0.4}, {1, 0x000000, 0}});
    b.fillRounded(b.inner(0.5 * b.d), r);
    b.edge(r, b.state == State::down ? 1 : 0.75);
}

// A round button or a round frame: colour; "ring" leaves the middle open.
void round(Brush& b) {
    const uint32_t body = b.colour(0, "wood");
    const double x = b.w / 2, y = b.h / 2, r = std::min(x, y) - b.d;
    const bool down = b.state == State::down, ring = b.word(1, "") == "ring";
    if (!ring) {
        cairo_arc(b.c, x, y, r, 0, 2 * pi);
        setGradient(
            b.c, 0, y - r, 0, y + r,
            {{0, down ? darker(body, 0.5) : lighter(body, 0.25)}, {1, down ? body : darker(body, 0.45)}});
        cairo_fill(b.c);
    }
    const double wide = std::max(3 * b.d, r * 0.09);
    for (const auto& [at, width, rgb, alpha] : {std::tuple{r - wide / 2, wide + 1.5 * b.d, ink, 0.9},
                                                {r - wide / 2, wide, 0u, 1.0},
                                                {r - wide - b.d / 2, b.d, ink, 0.6}}) {
        if (rgb)
            setColour(b.c, rgb, alpha);
        else
            setGradient(b.c, 0, y - r, 0, y + r,
                        {{0, b.rim(goldLight)}, {0.45, b.rim(gold)}, {1, b.rim(goldDark)}});
        cairo_set_line_width(b.c, width);
        cairo_arc(b.c, x, y, at, 0, 2 * pi);
        cairo_stroke(b.c);
    }
}

// A title strip that fades out at both ends: colour, opacity.
void strip(Brush& b) {
    const uint32_t body = b.colour(0, "wood");
    const double alpha = b.number(1, 0.9);
    setGradient(b.c, 0, 0, b.w, 0, {{0, body, 0}, {0.16, body, alpha}, {0.84, body, alpha}, {1, body, 0}});
    cairo_rectangle(b.c, 0, 0, b.w, b.h);
    cairo_fill(b.c);
    for (double y : {0.0, b.h - b.d}) {
        setGradient(b.c, 0, 0, b.w, 0,
                    {{0, gold, 0}, {0.2, gold, 0.9}, {0.5, goldLight, 0.95}, {0.8, gold, 0.9}, {1, gold, 0}});
        cairo_rectangle(b.c, 0, y, b.w, b.d);
        cairo_fill(b.c);
    }
}

// A dividing line that fades at its ends, along the longer side.
void line(Brush& b) {
    const bool lying = b.w >= b.h;
    const std::vector<Stop> stops = {
        {0, gold, 0}, {0.18, gold, 0.75}, {0.5, goldLight, 0.9}, {0.82, gold, 0.75}, {1, gold, 0}};
    setGradient(b.c, 0, 0, lying ? b.w : 0, lying ? 0 : b.h, stops);
    cairo_rectangle(b.c, 0, 0, b.w, b.h);
    cairo_fill(b.c);
}

// What fills a progress bar: colour, radius.
void bar(Brush& b) {
    const uint32_t body = b.colour(0, "red");
    setGradient(
        b.c, 0, 0, 0, b.h,
        {{0, lighter(body, 0.45)}, {0.35, lighter(body, 0.12)}, {0.55, body}, {1, darker(body, 0.4)}});
    b.fillRounded(b.inner(0), b.number(1, 2) * b.d);
}

// Soft light from the middle: colour, opacity.
void glow(Brush& b) {
    cairo_save(b.c);
    cairo_translate(b.c, b.w / 2, b.h / 2);
    cairo_scale(b.c, b.w / 2, b.h / 2);
    const uint32_t rgb = b.colour(0, "f2c765");
    const double alpha = b.number(1, 0.6);
    setSpot(b.c, 0, 0, 1, {{0, rgb, alpha}, {0.5, rgb, alpha * 0.4}, {1, rgb, 0}});
    cairo_paint(b.c);
    cairo_restore(b.c);
}

// A lit border with nothing inside: colour, thickness.
void frame(Brush& b) {
    const uint32_t rgb = b.colour(0, "gold");
    const double width = b.number(1, 2) * b.d, r = 4 * b.d;
    for (int i = 4; i >= 1; --i) {
        setColour(b.c, rgb, 0.16);
        b.strokeRounded(width / 2 + b.d, r, width + i * b.d);
    }
    setGradient(b.c, 0, 0, 0, b.h, {{0, lighter(rgb, 0.5)}, {1, rgb}});
    b.strokeRounded(width / 2 + b.d, r, width);
}

// An ornament for the top left corner.
void corner(Brush& b) {
    const double s = std::min(b.w, b.h);
    for (const auto& [width, rgb] : {std::pair{s * 0.16, ink}, {s * 0.1, gold}, {s * 0.04, goldLight}}) {
        setColour(b.c, rgb);
        cairo_set_line_width(b.c, width);
        cairo_set_line_cap(b.c, CAIRO_LINE_CAP_ROUND);
        cairo_move_to(b.c, s * 0.1, s * 0.9);
        cairo_line_to(b.c, s * 0.1, s * 0.1);
        cairo_line_to(b.c, s * 0.9, s * 0.1);
        cairo_move_to(b.c, s * 0.1, s * 0.5);
        cairo_curve_to(b.c, s * 0.5, s * 0.5, s * 0.5, s * 0.5, s * 0.5, s * 0.1);
        cairo_stroke(b.c);
    }
}

// A star: colour; "broken" splits it.
void star(Brush& b) {
    const uint32_t rgb = b.colour(0, "e8b93c");
    const double x = b.w / 2, y = b.h * 0.53, r = std::min(b.w, b.h) / 2 - b.d;
    for (int i = 0; i < 10; ++i) {
        const double a = -pi / 2 + i * pi / 5, q = i % 2 ? r * 0.45 : r;
        cairo_line_to(b.c, x + q * std::cos(a), y + q * std::sin(a));
    }
    cairo_close_path(b.c);
    setGradient(b.c, 0, y - r, 0, y + r, {{0, lighter(rgb, 0.55)}, {0.5, rgb}, {1, darker(rgb, 0.35)}});
    cairo_fill_preserve(b.c);
    setColour(b.c, ink, 0.85);
    cairo_set_line_width(b.c, b.d);
    cairo_stroke(b.c);
    if (b.word(1, "") == "broken") {
        cairo_move_to(b.c, x + r * 0.2, y - r * 0.7);
        cairo_line_to(b.c, x - r * 0.15, y - r * 0.1);
        cairo_line_to(b.c, x + r * 0.2, y + r * 0.1);
        cairo_line_to(b.c, x - r * 0.1, y + r * 0.7);
        cairo_set_line_width(b.c, 2 * b.d);
        cairo_stroke(b.c);
    }
}

// A speech bubble.
void bubble(Brush& b) {
    setGradient(b.c, 0, 0, 0, b.h, {{0, 0xfdf6e2, 0.97}, {1, 0xe6d6b0, 0.97}});
    b.fillRounded(b.inner(b.d), 6 * b.d);
    setColour(b.c, 0x7a5a2c);
    b.strokeRounded(b.d, 6 * b.d, b.d);
}

// A symbol: name, size in hundredths of the picture, colour.
void icon(Brush& b) {
    const double size = std::min(b.w, b.h) * b.number(1, 70) / 100;
    const double sink = b.state == State::down ? b.d : 0;
    drawIcon(b.canvas, b.word(0, "help"), {(b.w - size) / 2, (b.h - size) / 2 + sink, size, size},
             b.words.size() > 2           ? colourOf(b.words[2])
             : b.state == State::disabled ? 0x9a938a
                                          : 0,
             b.state == State::down ? 0.75 : 1);
}

// Words: text, size in hundredths of the height, colour, place from the top in hundredths.
void text(Brush& b) {
    const double size = b.h * b.number(1, 55) / 100, middle = b.h * b.number(3, 50) / 100;
    const double sink = b.state == State::down ? b.d : 0;
    const uint32_t rgb = b.state == State::disabled                ? 0xa7a096
                         : b.words.size() > 2 && b.words[2] != "-" ? colourOf(b.words[2])
                                                                   : 0;
    drawTitle(b.canvas, b.word(0, ""), {0, middle - b.h / 2 + sink, b.w, b.h}, size, rgb);
}

// The text that belongs to this one of several keys: texts between "|", size.
void words(Brush& b) {
    std::string all = b.word(0, "") + "|";
    for (int i = 0; i < b.variant.index; ++i) all.erase(0, all.find('|') + 1);
    b.words = {all.substr(0, all.find('|')), b.word(1, "80")};
    text(b);
}

// A figure as big as the picture: the key's place among the digits.
void digit(Brush& b) {
    static const char* digits[] = {"0", "1", "2", "3", "4", "5", "6", "7", "8", "9", "-"};
    drawTitle(b.canvas, digits[b.variant.index % 11], b.inner(0), b.h * b.number(0, 90) / 100 * 1.25);
}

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

// The title part at the top of a panel that has one.
void titled(Brush& b) {
    const double h = std::min(b.h * 0.3, 28 * b.d);
    setGradient(b.c, 0, 0, 0, h, {{0, 0x5a4430, 0.85}, {1, 0x3a2c22, 0.6}});
    roundedRect(b.c, {3 * b.d, 3 * b.d, b.w - 6 * b.d, h}, 4 * b.d);
    cairo_fill(b.c);
    setGradient(b.c, 0, 0, b.w, 0, {{0, gold, 0.1}, {0.5, goldLight, 0.8}, {1, gold, 0.1}});
    cairo_rectangle(b.c, 3 * b.d, 3 * b.d + h, b.w - 6 * b.d, b.d);
    cairo_fill(b.c);
}

// Light that rises from the upper edge: what is chosen gets it twice, once turned round.
void shine(Brush& b) {
    const uint32_t rgb = b.colour(0, "f2c765");
    cairo_save(b.c);
    cairo_translate(b.c, b.w / 2, 0);
    cairo_scale(b.c, b.w / 2, b.h * 0.85);
    setSpot(b.c, 0, 0, 1, {{0, rgb, 0.75}, {0.35, rgb, 0.3}, {1, rgb, 0}});
    cairo_paint(b.c);
    cairo_restore(b.c);
    setGradient(b.c, 0, 0, b.w, 0, {{0, rgb, 0}, {0.5, lighter(rgb, 0.6), 1}, {1, rgb, 0}});
    cairo_rectangle(b.c, 0, 0, b.w, b.d * 1.5);
    cairo_fill(b.c);
}

// Light around a square that stays open in the middle.
void halo(Brush& b) {
    const uint32_t rgb = b.colour(0, "f2c765");
    const double edge = 20;
    for (int i = 0; i < 20; ++i) {
        setColour(b.c, rgb, 0.045);
        cairo_set_line_width(b.c, 2 + i * 2);
        roundedRect(b.c, {edge, edge, b.w - 2 * edge, b.h - 2 * edge}, 8);
        cairo_stroke(b.c);
    }
    setColour(b.c, lighter(rgb, 0.6), 0.9);
    cairo_set_line_width(b.c, 1.5);
    roundedRect(b.c, {edge, edge, b.w - 2 * edge, b.h - 2 * edge}, 8);
    cairo_stroke(b.c);
}

// Rays behind something that was won.
void rays(Brush& b) {
    roundedRect(b.c, b.inner(4 * b.d), 7 * b.d);
    cairo_clip(b.c);
    setSpot(b.c, b.w / 2, b.h / 2, b.w * 0.55, {{0, 0xffdf94, 0.4}, {1, 0xffdf94, 0}});
    for (int i = 0; i < 12; ++i) {
        const double a = i * pi / 6;
        cairo_move_to(b.c, b.w / 2, b.h / 2);
        cairo_line_to(b.c, b.w / 2 + b.w * std::cos(a), b.h / 2 + b.w * std::sin(a));
        cairo_line_to(b.c, b.w / 2 + b.w * std::cos(a + 0.26), b.h / 2 + b.w * std::sin(a + 0.26));
    }
    cairo_fill(b.c);
}

// A row of a striped list: its lower half is a little darker and ends in a fine line.
void stripe(Brush& b) {
    setGradient(b.c, 0, 0, 0, b.h, {{0, 0x3a3028, 0.75}, {1, 0x2a221c, 0.75}});
    cairo_paint(b.c);
    setColour(b.c, 0x000000, 0.55);
    cairo_rectangle(b.c, 0, b.h - 2, b.w, 1);
    cairo_fill(b.c);
    setColour(b.c, 0xffe9c0, 0.1);
    cairo_rectangle(b.c, 0, b.h - 1, b.w, 1);
    cairo_fill(b.c);
}

// A small coloured ball.
void dot(Brush& b) {
    const uint32_t rgb = b.colour(0, "red");
    const double r = std::min(b.w, b.h) / 2 - b.d;
    cairo_arc(b.c, b.w / 2, b.h / 2, r, 0, 2 * pi);
    setGradient(b.c, 0, 0, 0, b.h, {{0, lighter(rgb, 0.3)}, {1, darker(rgb, 0.25)}});
    cairo_fill_preserve(b.c);
    setColour(b.c, ink, 0.8);
    cairo_set_line_width(b.c, b.d);
    cairo_stroke(b.c);
}

void coin(Brush& b) {
    dot(b);
    const uint32_t rgb = b.colour(0, "yellow");
    setColour(b.c, darker(rgb, 0.35));
    cairo_set_line_width(b.c, b.d);
    cairo_arc(b.c, b.w / 2, b.h / 2, b.h * 0.29, 0, 2 * pi);
    cairo_stroke(b.c);
    const double q = b.h * 0.1;
    cairo_rectangle(b.c, b.w / 2 - q, b.h / 2 - q, 2 * q, 2 * q);
    cairo_fill(b.c);
}

// An ingot in the old shape.
void ingot(Brush& b) {
    const double w = b.w, h = b.h;
    cairo_move_to(b.c, w * 0.04, h * 0.35);
    cairo_curve_to(b.c, w * 0.3, h * 0.55, w * 0.7, h * 0.55, w * 0.96, h * 0.35);
    cairo_curve_to(b.c, w * 0.9, h * 0.95, w * 0.1, h * 0.95, w * 0.04, h * 0.35);
    setGradient(b.c, 0, h * 0.3, 0, h, {{0, 0xffe9a0}, {0.5, 0xe8b030}, {1, 0x9a6410}});
    cairo_fill_preserve(b.c);
    setColour(b.c, ink, 0.85);
    cairo_set_line_width(b.c, b.d);
    cairo_stroke(b.c);
    cairo_save(b.c);
    cairo_translate(b.c, w / 2, h * 0.42);
    cairo_scale(b.c, w * 0.22, h * 0.24);
    cairo_arc(b.c, 0, 0, 1, 0, 2 * pi);
    cairo_restore(b.c);
    setGradient(b.c, 0, h * 0.15, 0, h * 0.6, {{0, 0xfff3c0}, {1, 0xe0a428}});
    cairo_fill_preserve(b.c);
    setColour(b.c, ink, 0.6);
    cairo_stroke(b.c);
}

// A groove that a bar runs in, with a gold rim around it; `open` leaves the middle clear for the bar below.
void groove(Brush& b, const Rect& bar, bool open) {
    if (!open) {
        setColour(b.c, 0x0d0a08, 0.9);
        roundedRect(b.c, bar, 2 * b.d);
        cairo_fill(b.c);
        return;
    }
    const Rect rim{bar.x - b.d, bar.y - b.d, bar.width + 2 * b.d, bar.height + 2 * b.d};
    roundedRect(b.c, rim, 2.5 * b.d);
    setColour(b.c, ink, 0.9);
    cairo_set_line_width(b.c, 3 * b.d);
    cairo_stroke(b.c);
    roundedRect(b.c, rim, 2.5 * b.d);
    setGradient(b.c, 0, rim.y, 0, rim.bottom(), {{0, goldLight}, {0.5, gold}, {1, goldDark}});
    cairo_set_line_width(b.c, 1.2 * b.d);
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

// Lays a picture over everything, as large as it fits, or larger.
void fit(Brush& b, const Canvas& picture, double scale, double bottom) {
    scale = std::min(b.w / picture.width(), b.h / picture.height()) * scale;
    b.canvas.put(picture, (b.w - picture.width() * scale) / 2, bottom - picture.height() * scale, scale);
}

// A painted icon of the package flare-game: its place in the sheet, and a colour to dye it.
void cell(Brush& b) {
    const Canvas sheet = Canvas::load(flareFile("images/icons/icons.png"));
    if (!sheet) return drawIcon(b.canvas, "help", {b.w * 0.2, b.h * 0.2, b.w * 0.6, b.h * 0.6});
    const int at = int(b.number(0, 0));
    Canvas picture = sheet.cut({double(at % 8) * 32, double(at / 8) * 32, 32, 32});
    if (b.words.size() > 1) picture.tone(1, colourOf(b.words[1]));
    // The black behind things that lie in a slot gives way to the slot.
    else
        for (int y = 0; y < 32; ++y) {
            uint32_t* line = picture.row(y);
            for (int x = 0; x < 32; ++x) {
                const uint32_t p = line[x], most = std::max({p & 255, p >> 8 & 255, p >> 16 & 255});
                if (most >= 48) continue;
                uint32_t faded = 0;
                for (int s = 0; s < 32; s += 8) faded |= ((p >> s & 255) * most / 48) << s;
                line[x] = faded;
            }
        }
    fit(b, picture, 0.94, b.h * 0.97);
}

// A painted face of the package: name, scale.
void portrait(Brush& b) {
    const Canvas face = Canvas::load(flareFile("images/portraits/" + b.word(0, "male01") + ".png"));
    const double scale = b.number(1, 1);
    roundedRect(b.c, b.inner(2 * b.d), 10 * b.d);
    if (scale > 1) cairo_clip(b.c);
    cairo_new_path(b.c);
    if (face)
        fit(b, face, scale, b.h * (scale > 1 ? 0.9 : 0.985));
    else
        drawIcon(b.canvas, "account", {b.w * 0.15, b.h * 0.2, b.w * 0.7, b.h * 0.7});
}

// An animated figure of the package, standing: name, scale.
void creature(Brush& b) {
    Animation figure(b.word(0, ""));
    if (!figure) return drawIcon(b.canvas, "paw", {b.w * 0.2, b.h * 0.2, b.w * 0.6, b.h * 0.6});
    figure.sheet().tone(0.7);
    figure.sheet().dropShadow();
    Canvas drawn(800, 800);
    figure.draw(drawn, "stance", 0, 5, 400, 500, b.number(1, 1));
    const Rect seen = drawn.visible();
    roundedRect(b.c, b.inner(3 * b.d), 3 * b.d);
    cairo_clip(b.c);
    b.canvas.put(drawn, seen, (b.w - seen.width) / 2, std::max(b.h * 0.08, (b.h - seen.height) / 2));
}

// One of 32 chat faces, as a strip of four frames. Eyes, mouth and a trait make each its own.
void face(Brush& b) {
    enum Eyes { open, closed, happy, wink, angry, heart, cross, wide };
    enum Mouth { smile, laugh, flat, sad, round, tongue, teeth, kiss };
    enum Trait { none, blush, tear, sweat, sleep, anger, glasses, question };
    static constexpr int faces[32][3] = {
        {open, smile, none},    {happy, laugh, none},     {wink, smile, none},     {open, tongue, none},
        {happy, smile, blush},  {heart, smile, none},     {wink, kiss, blush},     {open, flat, none},
        {open, sad, none},      {closed, sad, tear},      {open, round, none},     {wide, round, sweat},
        {angry, flat, none},    {angry, teeth, anger},    {closed, flat, sleep},   {cross, round, none},
        {open, smile, glasses}, {happy, laugh, tear},     {wink, tongue, none},    {wide, flat, question},
        {closed, smile, none},  {happy, teeth, none},     {open, teeth, sweat},    {heart, kiss, none},
        {angry, sad, none},     {cross, tongue, none},    {open, flat, sweat},     {closed, kiss, blush},
        {wide, teeth, none},    {happy, tongue, glasses}, {angry, laugh, glasses}, {open, sad, tear}};
    const auto [eyes, mouth, trait] = faces[b.variant.index % 32];
    cairo_t* c = b.c;
    const auto dot = [&](double x, double y, double r, uint32_t rgb) {
        setColour(c, rgb);
        cairo_arc(c, x, y, r, 0, 2 * pi);
        cairo_fill(c);
    };
    const auto arc = [&](double x, double y, double r, double from, double to, double width = 1.4) {
        cairo_set_line_width(c, width);
        cairo_arc(c, x, y, r, from * pi, to * pi);
        cairo_stroke(c);
    };
    for (int frame = 0; frame < 4; ++frame) {
        cairo_save(c);
        const bool moved = frame % 2;
        cairo_translate(c, frame * 25 + 12.5, 12.8 + (moved ? -0.7 : 0));
        setSpot(c, -3, -4, 17, {{0, 0xfff3a0}, {0.6, 0xffcf3c}, {1, 0xd88a14}});
        cairo_arc(c, 0, 0, 11, 0, 2 * pi);
        cairo_fill_preserve(c);
        setColour(c, 0x7a4a0a);
        cairo_set_line_width(c, 0.9);
        cairo_stroke(c);
        for (double side : {-1.0, 1.0}) {
            const double x = side * 4.2, y = -2.6;
            const bool shut = eyes == closed || (eyes == wink && side > 0) || (eyes == open && frame == 3);
            setColour(c, 0x4a2a0a);
            if (shut)
                arc(x, y - 1, 2, 0.1, 0.9);
            else if (eyes == happy)
                arc(x, y + 1, 2, 1.1, 1.9);
            else if (eyes == heart) {
                dot(x - 1, y - 0.6, 1.5, 0xe0304a), dot(x + 1, y - 0.6, 1.5, 0xe0304a);
                cairo_move_to(c, x - 2.3, y), cairo_line_to(c, x, y + 3), cairo_line_to(c, x + 2.3, y);
                cairo_fill(c);
            } else if (eyes == cross) {
                cairo_set_line_width(c, 1.4);
                cairo_move_to(c, x - 1.6, y - 1.6), cairo_line_to(c, x + 1.6, y + 1.6);
                cairo_move_to(c, x + 1.6, y - 1.6), cairo_line_to(c, x - 1.6, y + 1.6);
                cairo_stroke(c);
            } else {
                if (eyes == wide) dot(x, y, 3, 0xffffff);
                dot(x + (moved ? 0.4 : 0), y, 1.5, 0x3a2008);
                if (eyes == angry) {
                    cairo_set_line_width(c, 1.5);
                    cairo_move_to(c, x - side * 2.2, y - 1.6), cairo_line_to(c, x + side * 2.2, y - 3.8);
                    cairo_stroke(c);
                }
            }
        }
        setColour(c, 0x5a2408);
        const double wideOpen = moved ? 4.2 : 3.4;
        if (mouth == smile) arc(0, 1, 5, 0.2, 0.8);
        if (mouth == flat || mouth == kiss)
            arc(0, mouth == kiss ? 4.6 : 9, mouth == kiss ? 1.6 : 5, mouth == kiss ? 0 : 1.3,
                mouth == kiss ? 2 : 1.7);
        if (mouth == sad) arc(0, 8.4, 4.4, 1.2, 1.8);
        if (mouth == round) dot(0, 5, moved ? 3 : 2.3, 0x5a2408);
        if (mouth == laugh || mouth == teeth || mouth == tongue) {
            cairo_arc(c, 0, 2.6, mouth == laugh ? wideOpen + 0.8 : 4.2, 0, pi);
            cairo_close_path(c);
            cairo_fill(c);
            if (mouth == teeth) {
                setColour(c, 0xffffff);
                cairo_rectangle(c, -3.4, 3, 6.8, 1.9);
                cairo_fill(c);
            }
            if (mouth == tongue) dot(0.6, 6 + (moved ? 0.9 : 0), 2.2, 0xe8506a);
        }
        if (trait == blush) dot(-7, 2, 1.9, 0xf08a6a), dot(7, 2, 1.9, 0xf08a6a);
        if (trait == tear) dot(-6, 2 + frame * 1.6, 1.7, 0x5ab4f0);
        if (trait == sweat) dot(8.4, -6 + frame * 0.8, 1.8, 0x7ac8f8);
        if (trait == glasses) {
            setColour(c, 0x1a1a1a);
            cairo_rectangle(c, -8, -5, 6.8, 4.4), cairo_rectangle(c, 1.2, -5, 6.8, 4.4),
                cairo_rectangle(c, -2, -4.4, 4, 1);
            cairo_fill(c);
        }
        cairo_restore(c);
        const char* sign = trait == sleep ? "z" : trait == anger ? "#" : trait == question ? "?" : nullptr;
        if (sign)
            drawTitle(b.canvas, sign, {frame * 25 + 16.0, moved ? 0.0 : 1.0, 9, 9}, 9,
                      trait == anger ? 0xe83020 : 0xffffff);
    }
}

// A landscape: dusk, dawn or night.
void scenery(Brush& b) {
    b.canvas.put(paintScenery(b.word(0, "dusk"), int(b.w), int(b.h)));
}

// The game's title with an ornament, and light that runs over it in an animation's frames side by side and
// below each other: width and height of a frame, number of frames.
void title(Brush& b) {
    const double w = b.number(0, b.w), h = b.number(1, b.h);
    const int frames = int(b.number(2, 1)), across = std::max(1, int(b.w / w));
    Canvas still{int(w), int(h)};
    cairo_t* c = still.pen();
    drawIcon(still, "☯", {w / 2 - h * 0.15, h * 0.06, h * 0.3, h * 0.3});
    drawTitle(still, "DiziRuvo", {0, h * 0.36, w, h * 0.4}, h * 0.38);
    for (double side : {-1.0, 1.0}) {
        setGradient(c, w / 2, 0, w / 2 + side * w * 0.42, 0, {{0, goldLight, 0.9}, {1, gold, 0}});
        cairo_rectangle(c, w / 2 + (side < 0 ? -w * 0.42 : 0), h * 0.83, w * 0.42, 2);
        cairo_fill(c);
    }
    for (int i = 0; i < frames; ++i) {
        Canvas lit{int(w), int(h)};
        lit.put(still);
        if (frames > 1) {
            const double x = w * (1.4 * i / frames - 0.2);
            cairo_set_operator(lit.pen(), CAIRO_OPERATOR_ATOP);
            setGradient(lit.pen(), x, 0, x + h * 0.35, h * 0.1,
                        {{0, 0xffffff, 0}, {0.5, 0xffffff, 0.75}, {1, 0xffffff, 0}});
            cairo_rectangle(lit.pen(), 0, h * 0.36, w, h * 0.42);
            cairo_fill(lit.pen());
        }
        b.canvas.put(lit, i % across * w, i / across * h);
    }
}

// The long bar of the loading screen: "top" is what fills it.
void loadingBar(Brush& b) {
    const Rect groove{46, 40, b.w - 92, 34};
    if (b.word(0, "") != "top") {
        setGradient(b.c, 0, 22, 0, 92, {{0, 0x3a2c22, 0.95}, {1, 0x14100d, 0.95}});
        roundedRect(b.c, {20, 24, b.w - 40, 66}, 33);
        cairo_fill_preserve(b.c);
        setGradient(b.c, 0, 22, 0, 92, {{0, goldLight}, {0.5, gold}, {1, goldDark}});
        cairo_set_line_width(b.c, 3);
        cairo_stroke(b.c);
        setColour(b.c, 0x080605, 0.9);
        roundedRect(b.c, groove, 17);
        cairo_fill(b.c);
        for (double x : {33.0, b.w - 33}) drawIcon(b.canvas, "☯", {x - 25, 32, 50, 50});
        return;
    }
    setGradient(b.c, 0, groove.y, 0, groove.bottom(),
                {{0, 0xbfe8d8}, {0.35, 0x4fae96}, {0.6, 0x2a8672}, {1, 0x12493e}});
    roundedRect(b.c, {groove.x + 22, groove.y + 3, groove.width - 44, groove.height - 6}, 14);
    cairo_fill(b.c);
    setColour(b.c, 0xffffff, 0.35);
    roundedRect(b.c, {groove.x + 34, groove.y + 7, groove.width - 68, 5}, 2);
    cairo_fill(b.c);
}

// A strip of twelve frames in which light runs round.
void waiting(Brush& b) {
    const double side = b.h;
    for (int frame = 0; frame < 12; ++frame)
        for (int i = 0; i < 12; ++i) {
            const double a = i * pi / 6 - pi / 2, fresh = ((i - frame + 24) % 12) / 11.0;
            setColour(b.c, mix(gold, 0xfff3d0, fresh), 0.15 + 0.85 * fresh * fresh);
            cairo_arc(b.c, (frame + 0.5) * side + side * 0.34 * std::cos(a),
                      side / 2 + side * 0.34 * std::sin(a), side * (0.035 + 0.04 * fresh), 0, 2 * pi);
            cairo_fill(b.c);
        }
}

// The soft shadow of somebody who stands in the light from above.
void shadowOnGround(Brush& b) {
    cairo_translate(b.c, b.w / 2, b.h / 2);
    cairo_scale(b.c, b.w / 2, b.h / 2);
    setSpot(b.c, 0, 0, 1, {{0, 0x000000, 0.42}, {0.55, 0x000000, 0.28}, {1, 0x000000, 0}});
    cairo_paint(b.c);
}

// The lower edge of a pet card, with its name's place.
void card(Brush& b) {
    setGradient(b.c, 0, b.h * 0.76, 0, b.h, {{0, 0x000000, 0}, {0.4, 0x120e0b, 0.85}, {1, 0x120e0b, 0.95}});
    roundedRect(b.c, b.inner(3), 9);
    cairo_fill(b.c);
    b.edge(12);
}

const std::map<std::string, void (*)(Brush&)>& brushes() {
    static const std::map<std::string, void (*)(Brush&)> all = {
        {"plate", plate},       {"panel", panel},
        {"recess", recess},     {"slot", slot},
        {"round", round},       {"strip", strip},
        {"line", line},         {"bar", bar},
        {"glow", glow},         {"frame", frame},
        {"corner", corner},     {"star", star},
        {"bubble", bubble},     {"icon", icon},
        {"text", text},         {"words", words},
        {"cell", cell},         {"portrait", portrait},
        {"creature", creature}, {"card", card},
        {"face", face},         {"scenery", scenery},
        {"title", title},       {"loadingbar", loadingBar},
        {"waiting", waiting},   {"shadow", shadowOnGround},
        {"digit", digit},       {"feature", feature},
        {"titled", titled},     {"shine", shine},
        {"halo", halo},         {"rays", rays},
        {"stripe", stripe},     {"dot", dot},
        {"coin", coin},         {"gem", ingot},
        {"selfinfo", selfinfo}, {"otherinfo", otherinfo},
        {"teaminfo", teaminfo}, {"mainbar", mainbar},
        {"mapframe", mapframe}, {"exit", exitDoor},
        {"swipe", swipe}};
    return all;
}

// Draws the outline of a text, moved so that its ink is centred in the area.
void tracePath(cairo_t* c, PangoLayout* layout, const Rect& area, bool byInk) {
    PangoRectangle inked, logical;
    pango_layout_get_extents(layout, &inked, &logical);
    const PangoRectangle& e = byInk ? inked : logical;
    cairo_move_to(
        c, area.x + (area.width - double(inked.width) / PANGO_SCALE) / 2 - double(inked.x) / PANGO_SCALE,
        area.y + (area.height - double(e.height) / PANGO_SCALE) / 2 - double(e.y) / PANGO_SCALE);
    pango_cairo_layout_path(c, layout);
}

PangoLayout* layoutOf(cairo_t* c, const std::string& text, const char* face, double size) {
    PangoLayout* layout = pango_cairo_create_layout(c);
    PangoFontDescription* font = pango_font_description_from_string(face);
    pango_font_description_set_absolute_size(font, size * PANGO_SCALE);
    pango_layout_set_font_description(layout, font);
    pango_font_description_free(font);
    pango_layout_set_text(layout, text.data(), int(text.size()));
    return layout;
}

void fillGolden(cairo_t* c, const Rect& area, double outline, uint32_t colour, double light) {
    cairo_set_line_join(c, CAIRO_LINE_JOIN_ROUND);
    setColour(c, ink, 0.8);
    cairo_set_line_width(c, outline);
    cairo_stroke_preserve(c);
    if (colour)
        setGradient(c, 0, area.y, 0, area.bottom(),
                    {{0, darker(lighter(colour, 0.25), 1 - light)}, {1, darker(colour, 1 - light)}});
    else
        setGradient(c, 0, area.y, 0, area.bottom(),
                    {{0, darker(0xfff6da, 1 - light)},
                     {0.5, darker(0xf0cf8a, 1 - light)},
                     {1, darker(0xb98a3e, 1 - light)}});
    cairo_fill(c);
}

} // namespace

void setColour(cairo_t* c, uint32_t rgb, double alpha) {
    cairo_set_source_rgba(c, (rgb >> 16 & 255) / 255.0, (rgb >> 8 & 255) / 255.0, (rgb & 255) / 255.0, alpha);
}

void roundedRect(cairo_t* c, const Rect& r, double radius) {
    radius = std::clamp(radius, 0.0, std::min(r.width, r.height) / 2);
    cairo_new_sub_path(c);
    cairo_arc(c, r.right() - radius, r.y + radius, radius, -pi / 2, 0);
    cairo_arc(c, r.right() - radius, r.bottom() - radius, radius, 0, pi / 2);
    cairo_arc(c, r.x + radius, r.bottom() - radius, radius, pi / 2, pi);
    cairo_arc(c, r.x + radius, r.y + radius, radius, pi, 3 * pi / 2);
    cairo_close_path(c);
}

void drawTitle(Canvas& canvas, const std::string& text, const Rect& area, double size, uint32_t colour) {
    cairo_t* c = canvas.pen();
    PangoLayout* layout = layoutOf(c, text, "LXGW WenKai, WenQuanYi Micro Hei Bold", size);
    tracePath(c, layout, area, true);
    g_object_unref(layout);
    const double top = area.y + (area.height - size) / 2;
    fillGolden(c, {area.x, top, area.width, size}, std::max(1.5, size * 0.12), colour, 1);
}

void drawIcon(Canvas& canvas, const std::string& name, const Rect& area, uint32_t colour, double light) {
    static const std::map<std::string, std::string> symbols = [] {
        std::map<std::string, std::string> all;
        std::ifstream file("/usr/share/fonts-materialdesignicons-webfont/css/materialdesignicons.css");
        std::string line, name;
        while (std::getline(file, line)) {
            if (line.starts_with(".mdi-")) name = line.substr(5, line.find(':') - 5);
            const auto code = line.find("content: \"\\");
            if (code == line.npos || name.empty()) continue;
            char utf8[8] = {};
            g_unichar_to_utf8(gunichar(std::stoul(line.substr(code + 11), nullptr, 16)), utf8);
            all[name] = utf8;
        }
        return all;
    }();
    const auto symbol = symbols.find(name);
    cairo_t* c = canvas.pen();
    PangoLayout* layout = layoutOf(c, symbol == symbols.end() ? name : symbol->second,
                                   symbol == symbols.end() ? "Symbola" : "Material Design Icons", area.width);
    // All symbols get the same room, whatever their font thinks.
    PangoRectangle inked;
    pango_layout_get_extents(layout, &inked, nullptr);
    const double largest = std::max({inked.width, inked.height, 1}) / double(PANGO_SCALE);
    PangoFontDescription* font = pango_font_description_copy(pango_layout_get_font_description(layout));
    pango_font_description_set_absolute_size(font, area.width * area.width / largest * PANGO_SCALE);
    pango_layout_set_font_description(layout, font);
    pango_font_description_free(font);
    tracePath(c, layout, area, true);
    g_object_unref(layout);
    fillGolden(c, area, std::max(1.5, area.width * 0.08), colour, light);
}

void drawLooks(Canvas& canvas, const std::vector<std::string>& looks, const Variant& variant) {
    for (const std::string& look : looks) {
        const auto colon = look.find(':');
        const auto found = brushes().find(look.substr(0, colon));
        if (found == brushes().end()) throw std::runtime_error("no look \"" + look + "\"");
        Brush brush{
            canvas, canvas.pen(), double(canvas.width()), double(canvas.height()), variant.detail, variant,
            {}};
        for (size_t at = colon; at != look.npos;) {
            const size_t next = look.find(',', at + 1);
            brush.words.push_back(look.substr(at + 1, next == look.npos ? next : next - at - 1));
            at = next;
        }
        cairo_save(brush.c);
        found->second(brush);
        cairo_restore(brush.c);
        cairo_new_path(brush.c);
    }
}

} // namespace art
