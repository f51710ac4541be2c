// The sheet of the digits and marks that float over whoever is hit.
#include "art/Brush.h"
#include "engine/NumberSheet.h"

namespace art {

using engine::NumberSheet;

// Large and clear, whatever it lies on: the text fills its place in the sheet.
static void letter(Canvas& sheet, const NumberSheet::Glyph& place, const std::string& text, uint32_t colour) {
    constexpr double size = 96;
    Canvas drawn(int(size * 3), int(size * 2));
    drawTitle(drawn, text, {0, 0, size * 3, size * 2}, size, colour);
    const Rect seen = drawn.visible();
    const double across = place.width / seen.width, down = place.height / seen.height;
    cairo_t* const c = sheet.pen();
    cairo_save(c);
    cairo_translate(c, place.x, place.y);
    cairo_scale(c, 1, down / across);
    sheet.put(drawn, seen, 0, 0, across);
    cairo_restore(c);
}

void combatNumbers(Brush& b) {
    const auto draw = [&](const NumberSheet::Digits& digits, uint32_t colour) {
        letter(b.canvas, digits.add, "+", colour);
        letter(b.canvas, digits.sub, "-", colour);
        for (size_t i = 0; i < digits.digits.size(); ++i)
            letter(b.canvas, digits.digits[i], std::to_string(i), colour);
    };
    draw(NumberSheet::damage, 0xff4a2a);
    draw(NumberSheet::healing, 0x4ee04a);
    draw(NumberSheet::mana, 0x4aa8ff);
    letter(b.canvas, NumberSheet::Crit, "暴击", 0xffb020);
    letter(b.canvas, NumberSheet::Dodge, "闪避", 0xc8d8e8);
    letter(b.canvas, NumberSheet::Rebound, "反", 0xff7ad0);
    letter(b.canvas, NumberSheet::Toxic, "毒", 0x9ade3a);
}

} // namespace art
