/*
 * Computes with colours written as 0xRRGGBB and hands gradients to cairo. A look's colour word
 * goes through colourOf, and greyed dulls it for disabled states.
 */
#include "art/Brush.h"

#include "platform/core/Numbers.h"

namespace art {

// Each channel is mixed by itself and loses its fraction: black and white at 0.5 give 0x7f7f7f.
// The clamp keeps a t outside 0 to 1 from spilling into the next channel.
uint32_t mix(uint32_t a, uint32_t b, double t) {
    uint32_t result = 0;
    for (int s = 0; s < 24; s += 8)
        result |= uint32_t(std::clamp(((a >> s) & 255) * (1 - t) + ((b >> s) & 255) * t, 0.0, 255.0)) << s;
    return result;
}
// Green counts twice in the brightness. Pure red gives 63 and ends as 0x4f4c49.
uint32_t greyed(uint32_t c) {
    const uint32_t g = ((c >> 16 & 255) + 2 * (c >> 8 & 255) + (c & 255)) / 4;
    return mix(g << 16 | g << 8 | g, 0x605a54, 0.5);
}

void setGradient(cairo_t* c, double x0, double y0, double x1, double y1, const std::vector<Stop>& stops) {
    cairo_pattern_t* p = cairo_pattern_create_linear(x0, y0, x1, y1);
    for (const Stop& s : stops)
        cairo_pattern_add_color_stop_rgba(p, s.at, (s.rgb >> 16 & 255) / 255.0, (s.rgb >> 8 & 255) / 255.0,
                                          (s.rgb & 255) / 255.0, s.alpha);
    // The context keeps its own reference to the pattern, so ours can be given up at once.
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
    // No name in the table consists of six hexadecimal digits, so this test hides none.
    if (name.size() == 6 && name.find_first_not_of("0123456789abcdefABCDEF") == name.npos)
        return platform::parseColour(name);
    return entryOf(names, name, "colour");
}

} // namespace art
