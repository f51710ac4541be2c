// Words and symbols in the title face.
#include "art/Brush.h"

#include <pango/pangocairo.h>

#include <fstream>

namespace art {

namespace {

// Draws the outline of a text, moved so that its ink is centred in the area.
void tracePath(cairo_t* c, PangoLayout* layout, const Rect& area, bool byInk) {
    PangoRectangle inked, logical;
    pango_layout_get_extents(layout, &inked, &logical);
    // Sideways the ink counts in either case; byInk false centres the height of the whole line
    // instead, which does not depend on the letters used.
    const PangoRectangle& e = byInk ? inked : logical;
    // The ink seldom starts at the layout's origin, so its offset is taken off: ink 40 pixels wide
    // that starts at 3, in an area 100 wide, puts the origin at 30 - 3 = 27.
    cairo_move_to(
        c, area.x + (area.width - double(inked.width) / PANGO_SCALE) / 2 - double(inked.x) / PANGO_SCALE,
        area.y + (area.height - double(e.height) / PANGO_SCALE) / 2 - double(e.y) / PANGO_SCALE);
    pango_cairo_layout_path(c, layout);
}

// The caller owns the layout and must unref it. The layout keeps its own copy of the font
// description, so that one can be freed here.
PangoLayout* layoutOf(cairo_t* c, const std::string& text, const char* face, double size) {
    PangoLayout* layout = pango_cairo_create_layout(c);
    PangoFontDescription* font = pango_font_description_from_string(face);
    pango_font_description_set_absolute_size(font, size * PANGO_SCALE);
    pango_layout_set_font_description(layout, font);
    pango_font_description_free(font);
    pango_layout_set_text(layout, text.data(), int(text.size()));
    return layout;
}

// `weight` thickens the strokes by so many pixels.
void fillGolden(cairo_t* c, const Rect& area, double outline, uint32_t colour, double light,
                double weight = 0) {
    cairo_set_line_join(c, CAIRO_LINE_JOIN_ROUND);
    setColour(c, ink, 0.8);
    // A stroke lies half inside the path, and the gold painted later covers that half. With
    // outline 3 and weight 0.6 the ink reaches 1.8 pixels out, the gold 0.3, and 1.5 stay visible.
    cairo_set_line_width(c, outline + weight);
    cairo_stroke_preserve(c);
    if (colour)
        setGradient(c, 0, area.y, 0, area.bottom(),
                    {{0, darker(lighter(colour, 0.25), 1 - light)}, {1, darker(colour, 1 - light)}});
    else
        setGradient(c, 0, area.y, 0, area.bottom(),
                    {{0, darker(0xfff6da, 1 - light)},
                     {0.5, darker(0xf0cf8a, 1 - light)},
                     {1, darker(0xd0a456, 1 - light)}});
    cairo_set_line_width(c, weight);
    cairo_stroke_preserve(c);
    cairo_fill(c);
}

} // namespace

void drawTitle(Canvas& canvas, const std::string& text, const Rect& area, double size, uint32_t colour) {
    cairo_t* c = canvas.pen();
    PangoLayout* layout = layoutOf(c, text, "LXGW WenKai, WenQuanYi Micro Hei Bold", size);
    tracePath(c, layout, area, true);
    g_object_unref(layout);
    // The gradient spans the height of the letters, not of the area; otherwise small words in a
    // tall area would show only its middle shades.
    const double top = area.y + (area.height - size) / 2;
    constexpr double weight = 0.6; // without it the outline swallows the thin strokes of small letters
    fillGolden(c, {area.x, top, area.width, size}, std::max(1.5, size * 0.12), colour, 1, weight);
}

void drawIcon(Canvas& canvas, const std::string& name, const Rect& area, uint32_t colour, double light) {
    // Read once, at the first call. Without the style sheet the table stays empty, and names are
    // then drawn as plain text instead of throwing.
    static const std::map<std::string, std::string> symbols = [] {
        std::map<std::string, std::string> all;
        std::ifstream file("/usr/share/fonts-materialdesignicons-webfont/css/materialdesignicons.css");
        std::string line, name;
        while (std::getline(file, line)) {
            if (line.starts_with(".mdi-")) name = line.substr(5, line.find(':') - 5);
            const auto code = line.find("content: \"\\");
            // The name comes from an earlier line or this one, so it is kept between turns. The 11
            // below is the length of the text searched for here; stoul stops at the closing quote.
            if (code == line.npos || name.empty()) continue;
            char utf8[8] = {};
            g_unichar_to_utf8(gunichar(std::stoul(line.substr(code + 11), nullptr, 16)), utf8);
            all[name] = utf8;
        }
        return all;
    }();
    const auto symbol = symbols.find(name);
    // A single character or text beyond ASCII is taken as the symbol itself and drawn with
    // Symbola.
    const bool isName = name.size() > 1 && g_str_is_ascii(name.c_str());
    if (isName && symbol == symbols.end() && !symbols.empty())
        throw std::runtime_error("there is no symbol " + name);
    cairo_t* c = canvas.pen();
    PangoLayout* layout = layoutOf(c, symbol == symbols.end() ? name : symbol->second,
                                   symbol == symbols.end() ? "Symbola" : "Material Design Icons", area.width);
    // All symbols get the same room, whatever their font thinks.
    PangoRectangle inked;
    pango_layout_get_extents(layout, &inked, nullptr);
    // The first layout only measures. If a size of 40 gives ink 32 pixels across, 40 * 40 / 32 =
    // 50 makes it fill the 40. The 1 avoids a division by zero for a symbol without ink.
    const double largest = std::max({inked.width, inked.height, 1}) / double(PANGO_SCALE);
    PangoFontDescription* font = pango_font_description_copy(pango_layout_get_font_description(layout));
    pango_font_description_set_absolute_size(font, area.width * area.width / largest * PANGO_SCALE);
    pango_layout_set_font_description(layout, font);
    pango_font_description_free(font);
    tracePath(c, layout, area, true);
    g_object_unref(layout);
    fillGolden(c, area, std::max(1.5, area.width * 0.08), colour, light);
}

} // namespace art
