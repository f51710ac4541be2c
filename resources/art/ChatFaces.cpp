#include "art/Brush.h"

namespace art {

// One of 32 chat faces, as a strip of four frames. Eyes, mouth and a trait make each its own.
void chatFace(Brush& b) {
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

} // namespace art
