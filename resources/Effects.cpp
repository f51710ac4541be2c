// Sheets of effects: marks on the ground and over heads, hits and spells.
#include "Figure.h"
#include "Makers.h"
#include "Sheet.h"
#include "art/Brush.h"
#include "art/Noise.h"

namespace art {

namespace {

// One frame of an effect that is drawn here, with its place at (x, y). `t` goes from 0 to 1 in one round.
struct Frame {
    // A Frame is passed by value, so a drawer may move x and y as it likes. The pen is shared,
    // however: what is done to its transformation lasts after the drawer returns.
    Canvas& canvas;
    cairo_t* c;
    double x, y, t;
    std::string word;

    // Everything inside lies flat on the ground.
    void onGround() {
        // Moves the origin to the place and halves all heights, so circles become flat ellipses.
        // As the origin is now the place itself, x and y become 0. Whoever wants to draw upright
        // afterwards must save and restore the pen, as portal does.
        cairo_translate(c, x, y);
        cairo_scale(c, 1, 0.5);
        x = y = 0;
    }
    void circle(double radius, double width, uint32_t rgb, double alpha, double from = 0,
                double to = 2 * pi) {
        // Goes from the widest, faint stroke to the narrow one with full alpha, which thus lies on
        // top of its glow. A width of 3 is drawn as 12, 9, 6 and 3.
        for (int glow = 3; glow >= 0; --glow) {
            setColour(c, rgb, glow ? alpha * 0.14 : alpha);
            cairo_set_line_width(c, width + 3 * glow);
            cairo_new_path(c);
            cairo_arc(c, x, y, radius, from, to);
            cairo_stroke(c);
        }
    }
};

// The ring under whoever is selected.
void ring(Frame f) {
    f.onGround();
    f.circle(40, 2.5, 0xffd765, 0.9);
    // In one round each arc turns by a quarter and arrives where the next one began, so the round
    // closes without a jump.
    for (int i = 0; i < 4; ++i) f.circle(33, 5, 0xff9a3c, 0.8, (f.t + i) * pi / 2, (f.t + i) * pi / 2 + 0.7);
}

// The way to another map: turning light on the ground and rays that rise from it.
void portal(Frame f) {
    // Kept from before onGround sets them to 0, since the rays are drawn in the upright
    // coordinates again.
    const double x = f.x, y = f.y;
    cairo_save(f.c);
    f.onGround();
    for (int i = 0; i < 8; ++i) {
        // An eighth of a turn for each round, again up to the neighbour's start. The inner arcs
        // use -a and turn the other way.
        const double a = (f.t + i) * pi / 4;
        f.circle(58, 5, 0x7fd8ff, 0.75, a, a + 0.45);
        f.circle(38, 3, 0xd8f6ff, 0.85, -a, -a + 0.5);
    }
    f.circle(68, 2, 0x3fa8f0, 0.8);
    cairo_restore(f.c);
    for (int i = 0; i < 10; ++i) {
        // The rays are out of step with each other: at t = 0.5 ray 3 has 0.5 + 1.11 = 1.61, so its
        // rise is 0.61. Light fades as rise nears 1, which hides the fall back to 0.
        const double a = i * pi / 5 + 0.3, rise = std::fmod(f.t + i * 0.37, 1.0);
        // 50 by 25 is a circle flattened by hand in the same way as onGround does it.
        const double px = x + 50 * std::cos(a), py = y + 25 * std::sin(a);
        cairo_pattern_t* beam = cairo_pattern_create_linear(0, py, 0, py - 90);
        cairo_pattern_add_color_stop_rgba(beam, 0, 0.6, 0.9, 1, 0.55 * (1 - rise));
        cairo_pattern_add_color_stop_rgba(beam, 1, 0.6, 0.9, 1, 0);
        cairo_set_source(f.c, beam);
        cairo_rectangle(f.c, px - 2.5, py - 90, 5, 90);
        cairo_fill(f.c);
        // Cairo's source holds its own reference to the pattern, so only ours is given up.
        cairo_pattern_destroy(beam);
        setColour(f.c, 0xe8fbff, 0.9 * (1 - rise));
        cairo_arc(f.c, px, py - 95 * rise, 2.4, 0, 2 * pi);
        cairo_fill(f.c);
    }
}

// Where the player tapped.
void tap(Frame f) {
    f.onGround();
    // Both rings close in on the tapped spot, from radius 30 and 42 down towards 4, while they
    // fade.
    f.circle(26 * (1 - f.t) + 4, 3, 0x9dff7a, 1 - 0.7 * f.t);
    f.circle(38 * (1 - f.t) + 4, 2, 0xffffff, 0.6 * (1 - f.t));
}

// A sign over somebody's head that bobs up and down.
void mark(Frame f) {
    // One full wave in a round, so the end meets the beginning.
    const double up = 4 * std::sin(f.t * 2 * pi);
    drawTitle(f.canvas, f.word, {f.x - 30, f.y - 62 + up, 60, 56}, 52);
}

// The text starts at size 44 and shrinks to 30 within the first quarter; at t = 0.125 it is 37.
void words(Frame f) {
    const double size = 30 + 14 * std::max(0.0, 1 - f.t * 4);
    drawTitle(f.canvas, f.word, {f.x - 150, f.y - 40, 300, 80}, size);
}

// Rays and a ring that fly apart; as a picture of 640 x 480 when it is centred.
void burst(Frame f) {
    // The shift is in units before scaling: at scale 3 it becomes 321 by 240 pixels.
    if (f.word == "centred") f.x += 107, f.y += 80;
    const double out = 12 + 50 * f.t, alpha = 1 - f.t;
    for (int i = 0; i < 16; ++i) {
        const double a = i * pi / 8, length = i % 2 ? 14 : 24;
        setColour(f.c, i % 2 ? 0xfff2b8 : 0xffb53c, alpha);
        cairo_set_line_width(f.c, 3 * alpha + 0.5);
        cairo_move_to(f.c, f.x + out * std::cos(a), f.y + out * std::sin(a));
        cairo_line_to(f.c, f.x + (out + length) * std::cos(a), f.y + (out + length) * std::sin(a));
        cairo_stroke(f.c);
    }
    f.circle(out, 3, 0xffe08a, alpha);
}

// Sparks that shoot out, slow down and sink. Their word is the colour and where the middle lies, for whoever
// draws such a picture away from its place: "rose;320;240".
void firework(Frame f) {
    // In "rose;320;240" the semicolons are at 4 and 8, which parts the word into colour, x and y.
    // Both must be there.
    const auto end = f.word.find(';'), next = f.word.find(';', end + 1);
    const uint32_t colour = colourOf(f.word.substr(0, end));
    f.x += numberOf(f.word.substr(end + 1, next - end - 1));
    f.y += numberOf(f.word.substr(next + 1));
    // The place of spark i at time t. chance gets the same arguments at every t, so that the tail
    // follows the path of its head.
    const auto spark = [&](int i, double t) {
        const double a = i * 2.39996, reach = (i % 3 ? 100 : 62) * (0.85 + 0.3 * chance(i, 1));
        // Quick at first, then slower: at t = 0.5 a spark has gone 0.875 of its reach and sunk by
        // 6.5.
        const double way = reach * (1 - std::pow(1 - t, 3));
        return platform::Point{f.x + way * std::cos(a), f.y + way * std::sin(a) + 26 * t * t};
    };
    cairo_set_line_cap(f.c, CAIRO_LINE_CAP_ROUND);
    // The flash ends at a quarter of the round, when its alpha is down to 0.15; later it would
    // fall below 0.
    if (f.t < 0.25) f.circle(2 + 60 * f.t, 5, 0xffffff, 0.9 - 3 * f.t);
    for (int i = 0; i < 70; ++i) {
        const double glow = std::pow(1 - f.t, 0.7) * (0.6 + 0.4 * chance(i, int(f.t * 100)));
        const uint32_t rgb = i % 3 ? colour : 0xfff0b8;
        constexpr int tail = 5;
        // Five pieces, each 0.03 of the round long, from the oldest to the newest. The oldest has
        // a fifth of the glow and a width of 0.85, the newest the full glow and 2.25. Before the
        // start, time is held at 0.
        for (int k = tail; k > 0; --k) {
            const auto from = spark(i, std::max(0.0, f.t - 0.03 * k)),
                       to = spark(i, std::max(0.0, f.t - 0.03 * (k - 1)));
            setColour(f.c, rgb, glow * (1 - double(k - 1) / tail));
            cairo_set_line_width(f.c, 2.6 - 0.35 * k);
            cairo_move_to(f.c, from.x, from.y);
            cairo_line_to(f.c, to.x, to.y);
            cairo_stroke(f.c);
        }
        const auto head = spark(i, f.t);
        setColour(f.c, 0xffffff, glow);
        cairo_arc(f.c, head.x, head.y, 1.4, 0, 2 * pi);
        cairo_fill(f.c);
    }
}

// The frame of the rarest items: light that runs around a square of 56.
void frame(Frame f) {
    setColour(f.c, 0xff3c2a, 0.9);
    cairo_set_line_width(f.c, 2.5);
    roundedRect(f.c, {f.x + 2, f.y + 2, 52, 52}, 5);
    cairo_stroke(f.c);
    for (int i = 0; i < 2; ++i)
        for (int tail = 0; tail < 14; ++tail) {
            // The way round is 4 * 52 = 208. The two lights are half of it apart and each goes
            // half of it in a round, so one ends where the other began. Adding 1 keeps the value
            // positive for the tail. At t = 0 the second light is at 104, the lower right corner.
            double at = std::fmod(f.t * 0.5 + i * 0.5 + 1 - tail * 0.012, 1.0) * 208;
            const int side = int(at / 52) % 4;
            at -= 52 * int(at / 52);
            const double px = side == 0 ? at : side == 1 ? 52 : side == 2 ? 52 - at : 0;
            const double py = side == 0 ? 0 : side == 1 ? at : side == 2 ? 52 : 52 - at;
            setColour(f.c, 0xffe6a0, 0.8 - tail * 0.055);
            cairo_arc(f.c, f.x + 2 + px, f.y + 2 + py, 3.2 - tail * 0.15, 0, 2 * pi);
            cairo_fill(f.c);
        }
}

const std::map<std::string, void (*)(Frame)>& drawers() {
    static const std::map<std::string, void (*)(Frame)> all = {
        {"ring", ring},   {"portal", portal}, {"tap", tap},     {"mark", mark},
        {"words", words}, {"burst", burst},   {"frame", frame}, {"firework", firework}};
    return all;
}

// The first word names the effect, the second is its scale and the third chooses how it is drawn;
// what follows depends on that choice.
Files drawEffect(const std::vector<std::string>& line) {
    constexpr int side = 1000, middle = 350, frames = 8; // some lie far to the right of their place
    const double scale = numberOf(line[1]);
    Sheet sheet("effect", "run");
    if (line[2].starts_with("own:")) {
        const auto comma = line[2].find(',');
        // In "own:firework,rose;320;240" the comma is at 12, so 8 letters from 4 on are the
        // drawer's name. Without a comma the count is huge, and substr stops at the end.
        const auto draw = entryOf(drawers(), line[2].substr(4, comma - 4), "effect");
        for (int i = 0; i < frames; ++i) {
            Canvas canvas(side, side);
            // Scaling after the move keeps the effect's place fixed, whatever the scale.
            cairo_translate(canvas.pen(), middle, middle);
            cairo_scale(canvas.pen(), scale, scale);
            // t stops at 7/8, because the first frame already shows what t = 1 would.
            draw({canvas, canvas.pen(), 0, 0, double(i) / frames,
                  comma == line[2].npos ? "" : line[2].substr(comma + 1)});
            sheet.add(canvas, middle, middle);
        }
    } else if (line[2] == "looks") {
        const auto size = sizeOf(line.size() > 3 ? line[3] : "");
        const int width = int(scale * size.first), height = int(scale * size.second);
        for (int i = 0; i < frames; ++i) {
            Canvas canvas(width, height);
            drawLooks(canvas, {line.begin() + 4, line.end()}, {.detail = scale, .phase = double(i) / frames});
            sheet.add(canvas, width / 2.0, height / 2.0);
        }
    } else if (line[2] == "fighter") {
        // The figure sets its own place for the feet, so the sheet is given that instead of
        // middle.
        const Figure fighter({line.begin() + 3, line.end()}, scale, side);
        for (int i = 0; i < frames; ++i) {
            Canvas canvas(side, side);
            cairo_save(canvas.pen());
            // The light goes first, to lie under the fighter, who stands for four frames and
            // strikes for four.
            portal({canvas, canvas.pen(), fighter.x, fighter.y, double(i) / frames, ""});
            cairo_restore(canvas.pen());
            canvas.put(fighter.frame(i < 4 ? "stance" : "swing", i % 4, down, true));
            sheet.add(canvas, fighter.x, fighter.y);
        }
    } else {
        const Animation power(line[2]);
        // At least one frame, so that the plain burst below is drawn even if the animation has
        // none.
        for (int i = 0; i < std::max(1, power.frames("power")); ++i) {
            Canvas canvas(side, side);
            if (power)
                power.draw(canvas, "power", i, 0, middle, middle, scale);
            else // without the package
                burst({canvas, canvas.pen(), middle, middle, 0.3, ""});
            sheet.add(canvas, middle, middle);
        }
    }
    return {{"effect/" + line[0] + "/run.wk", sheet.file()}};
}

} // namespace

void makeEffects(Tree& tree) {
    // drawEffect reads three words of every line without asking how many there are.
    for (const Line& line : featureLines("effects.txt", 3))
        tree.plan(line.origin, "effect " + recipeOfLooks(line.words),
                  [line] { return drawEffect(line.words); });
}

} // namespace art
