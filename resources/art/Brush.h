// What the looks of the interface are drawn with: the colours of the style and one picture's brush.
#pragma once

#include "art/Looks.h"
#include "art/Sources.h"

#include <map>

namespace art {

inline constexpr double pi = 3.14159265358979;
inline constexpr uint32_t goldLight = 0xf2dba0, gold = 0xc79d54, goldDark = 0x77552a, ink = 0x0c0a09;

uint32_t mix(uint32_t a, uint32_t b, double t);
inline uint32_t lighter(uint32_t c, double t) {
    return mix(c, 0xffffff, t);
}
inline uint32_t darker(uint32_t c, double t) {
    return mix(c, 0x000000, t);
}
uint32_t greyed(uint32_t c);
// By its name in the table of skins, or hexadecimal digits.
uint32_t colourOf(const std::string& name);

struct Stop {
    double at;
    uint32_t rgb;
    double alpha = 1;
};
void setGradient(cairo_t* c, double x0, double y0, double x1, double y1, const std::vector<Stop>& stops);
void setSpot(cairo_t* c, double x, double y, double radius, const std::vector<Stop>& stops);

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
        return i < words.size() && !words[i].empty() ? numberOf(words[i]) : otherwise;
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

// Makes the looks of a file known under their names. A name that is taken is an error.
//     const AddLooks added({{"dice", dice}, {"board", board}});
struct AddLooks {
    explicit AddLooks(const std::vector<std::pair<const char*, void (*)(Brush&)>>& looks,
                      const char* file = __builtin_FILE());
};

// Draws another look with the same brush: drawLook(b, "plate:gold").
void drawLook(const Brush& b, const std::string& look);
void chatFace(Brush& b);
void combatNumbers(Brush& b);
// A round button or a round frame: colour; "ring" leaves the middle open.
void round(Brush& b);

} // namespace art
