#include "art/Brush.h"

#include <sstream>

namespace art {

namespace {

// Fills the path and goes along its edge in ink.
void fillOutlined(Brush& b, double inkAlpha) {
    cairo_fill_preserve(b.c);
    setColour(b.c, ink, inkAlpha);
    cairo_set_line_width(b.c, b.d);
    cairo_stroke(b.c);
}

// A button: colour, radius, how far its front stands out above the lower edge.
void plate(Brush& whole) {
    const uint32_t body = whole.colour(0, "gold");
    const double r = whole.number(1, 5) * whole.d, lip = whole.number(2, 0) * whole.d;
    const bool down = whole.state == State::down;
    if (lip > 0) {
        setColour(whole.c, darker(body, 0.65));
        whole.fillRounded(whole.inner(0.5 * whole.d), r);
        whole.edge(r, 0.7);
    }
    Brush b = whole;
    b.h -= lip;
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

// A tab: dark wood, lit when it is pressed or chosen; its colour then.
void tab(Brush& b) {
    const bool lit = b.state == State::down;
    Brush piece = b;
    piece.state = State::normal;
    piece.words = {lit ? b.word(0, "8a5c26") : "2e241d"};
    plate(piece);
    if (!lit) return;
    setGradient(b.c, 0, b.h, 0, b.h * 0.3, {{0, 0xffd27a, 0.4}, {1, 0xffd27a, 0}});
    b.fillRounded(b.inner(2 * b.d), 4 * b.d);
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

// An empty check box, in the middle of a picture that is large enough for a finger.
void checkBox(Brush& b) {
    const double side = b.h * 0.8;
    const Rect box{(b.w - side) / 2, (b.h - side) / 2, side, side};
    setColour(b.c, b.state == State::down ? 0x3a2c22 : 0x100c0a);
    roundedRect(b.c, box, 6 * b.d);
    cairo_fill_preserve(b.c);
    setGradient(b.c, 0, box.y, 0, box.bottom(), {{0, gold}, {1, goldDark}});
    cairo_set_line_width(b.c, 2 * b.d);
    cairo_stroke(b.c);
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
    setGradient(b.c, 0, 0, 0, b.h,
                {{0, lighter(body, 0.4)}, {0.2, lighter(body, 0.08)}, {0.55, body}, {1, darker(body, 0.4)}});
    b.fillRounded(b.inner(0), b.number(1, 2) * b.d);
}

// Points to the right: colour, part of the length that its head takes in hundredths.
void arrow(Brush& b) {
    const uint32_t rgb = b.colour(0, "gold");
    const double neck = b.w * (1 - b.number(1, 40) / 100), thin = b.h * 0.27;
    for (const auto& [x, y] : {std::pair{0.0, thin},
                               {neck, thin},
                               {neck, b.d},
                               {b.w - b.d, b.h / 2},
                               {neck, b.h - b.d},
                               {neck, b.h - thin},
                               {0.0, b.h - thin}})
        cairo_line_to(b.c, x, y);
    cairo_close_path(b.c);
    setGradient(b.c, 0, 0, 0, b.h, {{0, lighter(rgb, 0.5)}, {0.5, rgb}, {1, darker(rgb, 0.35)}});
    fillOutlined(b, 0.8);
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
    fillOutlined(b, 0.85);
    if (b.word(1, "") == "broken") {
        cairo_move_to(b.c, x + r * 0.2, y - r * 0.7);
        cairo_line_to(b.c, x - r * 0.15, y - r * 0.1);
        cairo_line_to(b.c, x + r * 0.2, y + r * 0.1);
        cairo_line_to(b.c, x - r * 0.1, y + r * 0.7);
        cairo_set_line_width(b.c, 2 * b.d);
        cairo_stroke(b.c);
    }
}

// A speech bubble: dark, since the words in it are white.
void bubble(Brush& b) {
    setGradient(b.c, 0, 0, 0, b.h, {{0, 0x4a3826, 0.92}, {1, 0x241a11, 0.92}});
    b.fillRounded(b.inner(b.d), 6 * b.d);
    setColour(b.c, goldDark);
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

// The text that belongs to this one of several keys: texts between "|", which come again from the first when
// there are more keys; size.
void words(Brush& b) {
    std::vector<std::string> texts;
    std::istringstream list(b.word(0, ""));
    for (std::string one; std::getline(list, one, '|');) texts.push_back(one);
    b.words = {texts.at(size_t(b.variant.index) % texts.size()), b.word(1, "80")};
    text(b);
}

// A figure as big as the picture, which is the key's place among the digits: its size, opacity of the dark
// ground.
void digit(Brush& b) {
    setColour(b.c, ink, b.number(1, 0));
    cairo_paint(b.c);
    static const char* digits[] = {"0", "1", "2", "3", "4", "5", "6", "7", "8", "9", "-"};
    drawTitle(b.canvas, digits[b.variant.index % 11], b.inner(0), b.h * b.number(0, 90) / 100 * 1.25);
}

// The title part at the top of a panel that has one.
void titled(Brush& b) {
    const double h = b.number(0, 28) * b.d;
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
    fillOutlined(b, 0.8);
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
    fillOutlined(b, 0.85);
    cairo_save(b.c);
    cairo_translate(b.c, w / 2, h * 0.42);
    cairo_scale(b.c, w * 0.22, h * 0.24);
    cairo_arc(b.c, 0, 0, 1, 0, 2 * pi);
    cairo_restore(b.c);
    setGradient(b.c, 0, h * 0.15, 0, h * 0.6, {{0, 0xfff3c0}, {1, 0xe0a428}});
    fillOutlined(b, 0.6);
}

const AddLooks
    added({{"plate", plate}, {"tab", tab},     {"panel", panel},   {"recess", recess},    {"slot", slot},
           {"round", round}, {"strip", strip}, {"line", line},     {"bar", bar},          {"arrow", arrow},
           {"glow", glow},   {"frame", frame}, {"corner", corner}, {"star", star},        {"bubble", bubble},
           {"icon", icon},   {"text", text},   {"words", words},   {"digit", digit},      {"titled", titled},
           {"shine", shine}, {"halo", halo},   {"rays", rays},     {"stripe", stripe},    {"dot", dot},
           {"coin", coin},   {"gem", ingot},   {"face", chatFace}, {"checkBox", checkBox}});

} // namespace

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

void setColour(cairo_t* c, uint32_t rgb, double alpha) {
    cairo_set_source_rgba(c, (rgb >> 16 & 255) / 255.0, (rgb >> 8 & 255) / 255.0, (rgb & 255) / 255.0, alpha);
}

void roundedRect(cairo_t* c, const Rect& r, double radius) {
    radius = std::max(std::min({radius, r.width / 2, r.height / 2}), 0.0);
    cairo_new_sub_path(c);
    cairo_arc(c, r.right() - radius, r.y + radius, radius, -pi / 2, 0);
    cairo_arc(c, r.right() - radius, r.bottom() - radius, radius, 0, pi / 2);
    cairo_arc(c, r.x + radius, r.bottom() - radius, radius, pi / 2, pi);
    cairo_arc(c, r.x + radius, r.y + radius, radius, pi, 3 * pi / 2);
    cairo_close_path(c);
}

} // namespace art
