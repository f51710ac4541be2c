// Looks that are pictures: icons and faces of the package flare-game, cards, landscapes, the title.
#include "art/Brush.h"
#include "art/Flare.h"
#include "art/Props.h"
#include "art/Scenery.h"

namespace art {

namespace {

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
    if (at < 0 || at >= sheet.height() / 32 * 8) throw std::runtime_error("there is no cell " + b.words[0]);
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

// A picture of the feature's own.
void png(Brush& b) {
    const Canvas picture = Canvas::load(featureFile(b.word(0, "")));
    if (!picture) throw std::runtime_error("there is no PNG file " + b.word(0, ""));
    fit(b, picture, 1, b.h);
}

// Where a picture was cut off it fades out.
void softenSides(Canvas& picture) {
    const double w = picture.width(), h = picture.height(), soft = w * 0.14;
    cairo_t* c = picture.pen();
    cairo_set_operator(c, CAIRO_OPERATOR_DEST_OUT);
    for (const double side : {0.0, w}) {
        setGradient(c, side, 0, std::abs(side - soft), 0, {{0, 0, 1}, {1, 0, 0}});
        cairo_rectangle(c, std::min(side, w - soft), 0, soft, h);
        cairo_fill(c);
    }
    cairo_set_operator(c, CAIRO_OPERATOR_OVER);
}

// A painted face of the package: name, scale.
void portrait(Brush& b) {
    Canvas face = Canvas::load(flareFile("images/portraits/" + b.word(0, "male01") + ".png"));
    if (face && b.w > b.h) softenSides(face);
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

// What grows or stands on maps, before a soft light: letter, number among its pictures, colour of the light.
void prop(Brush& b) {
    setSpot(b.c, b.w / 2, b.h / 2, b.w / 2,
            {{0, b.colour(2, "fff0a0"), 0.75}, {1, b.colour(2, "fff0a0"), 0}});
    cairo_paint(b.c);
    const auto props = readProps();
    const auto found = props.find(b.word(0, "*")[0]);
    const auto number = size_t(b.number(1, 0));
    if (found == props.end() || number >= found->second.size())
        throw std::runtime_error("props.txt has no such picture");
    fit(b, found->second[number].picture, 0.8, b.h * 0.9);
}

// A landscape: dusk, dawn or night; x of the temple, x and y of the dragon in hundredths.
void scenery(Brush& b) {
    const Landmarks landmarks{b.number(1, 24) / 100, b.number(2, 62) / 100, b.number(3, 52) / 100};
    b.canvas.put(paintScenery(b.word(0, "dusk"), landmarks, int(b.w), int(b.h)));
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

const AddLooks added({{"cell", cell},
                      {"png", png},
                      {"portrait", portrait},
                      {"creature", creature},
                      {"card", card},
                      {"scenery", scenery},
                      {"prop", prop},
                      {"title", title},
                      {"loadingbar", loadingBar},
                      {"waiting", waiting},
                      {"shadow", shadowOnGround},
                      {"combatnumbers", combatNumbers}});

} // namespace

} // namespace art
