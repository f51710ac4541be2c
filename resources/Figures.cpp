// Sheets of everything that walks, fights or is ridden.
#include "Figure.h"
#include "Makers.h"
#include "Sheet.h"
#include "art/Brush.h"

namespace art {

namespace {

// Where the frames of an action come from.
struct Action {
    // name is what the sheet and its file are called, source the action in the package's
    // animation. A frame that is listed twice is shown longer.
    const char* name;
    const char* source;
    std::vector<int> frames;
};

// A sheet holds all frames of the first direction, then those of the next, in the order given
// here.
struct Kind {
    std::vector<int> directions;
    std::vector<Action> actions;
};

const std::map<std::string, Kind>& kinds() {
    // "dead" must stay last: weapons take this list without its last entry.
    static const std::vector<Action> fighter = {{"idel", "stance", {0, 2, 3, 1}},
                                                {"run", "run", {0, 1, 2, 3, 5, 6, 7}},
                                                {"attack1", "swing", {0, 0, 1, 2, 2, 3, 3}},
                                                {"attack2", "cast", {0, 1, 1, 2, 2, 3, 3}},
                                                {"jump", "run", {3}},
                                                {"dead", "die", {1, 3, 4, 5}}};
    static const std::map<std::string, Kind> all = {
        {"player", {{down, right, up}, fighter}},
        {"weapon", {{down, right, up}, {fighter.begin(), fighter.end() - 1}}},
        {"monster",
         {{down, right, up},
          {{"idel", "stance", {0, 2, 3, 1}},
           {"run", "run", {0, 2, 4, 6}},
           {"attack", "swing", {0, 1, 2, 3}},
           {"dead", "die", {1, 3, 4, 5}}}}},
        {"npc", {{downRight}, {{"stand", "stance", {0, 2, 3, 1}}}}},
        {"car", {{down}, {{"idel", "stance", {0}}}}},
        {"mount7", {{down, right, up, downRight, upRight}, {{"idel", "run", {0, 1, 2, 3, 5, 6, 7}}}}},
    };
    return all;
}

// Without the package: a body with a head that leans, walks and falls.
void plainFigure(Canvas& canvas, const std::string& action, int frame, int direction, double x, double y,
                 double scale, uint32_t dye) {
    // The origin is moved to the feet, so heights above the ground are negative, and a falling
    // body turns about its feet.
    cairo_t* c = canvas.pen();
    cairo_save(c);
    cairo_translate(c, x, y);
    cairo_scale(c, scale, scale);
    const double side = direction == right || direction == downRight || direction == upRight ? 1 : 0;
    if (action == "die")
        cairo_rotate(c, std::min(frame, 4) * 0.35);
    else if (action == "swing" || action == "cast")
        cairo_rotate(c, side * 0.08 * frame);
    // Frames 0 to 3 of a run give about 0, 5, 0 and -5, which spreads and crosses the legs.
    const double step = action == "run" ? 5 * std::sin(frame * 1.57) : 2;
    setColour(c, 0x3a2c22);
    cairo_set_line_width(c, 5);
    for (double foot : {-1.0, 1.0}) {
        cairo_move_to(c, foot * 2, -18);
        cairo_line_to(c, foot * (3 + step), -1);
        cairo_stroke(c);
    }
    // A dye of 0 means none, so the body gets its plain colour.
    setColour(c, dye ? dye : 0x8a7a5a);
    roundedRect(c, {-8, -40, 16, 26}, 6);
    cairo_fill(c);
    setColour(c, direction == up || direction == upRight ? 0x2a1c14 : 0xd8a888);
    cairo_arc(c, side * 2, -46, 6.5, 0, 6.3);
    cairo_fill(c);
    cairo_restore(c);
}

} // namespace

// The feet are in the middle and two thirds down, in whole pixels: 180 and 240 for a room of 360,
// 280 and 373 for one of 560.
Figure::Figure(const std::vector<std::string>& names, double scale, int room)
    : scale(scale), room(room), x(room / 2), y(room * 2 / 3) {
    for (const std::string& name : names) {
        // A layer is "name" or "name:colour"; for tiles the part after the colon is a number
        // instead. Without a colon, substr takes the whole name.
        const auto colon = name.find(':');
        const std::string what = name.substr(0, colon);
        if (what.starts_with("tiles/")) {
            thing = Canvas(200, 200);
            Tileset(what.substr(6)).draw(thing, int(numberOf(name.substr(colon + 1))), 100, 150);
            continue;
        }
        // The last colour given stays in dye, for plainFigure to use.
        if (colon != name.npos) dye = colourOf(name.substr(colon + 1));
        // The layer is kept even if its animation could not be had, since frame looks at the first
        // one to decide on the plain figure.
        layers.emplace_back(what);
        if (layers.back()) layers.back().sheet().tone(0.75, colon == name.npos ? 0 : dye);
    }
}

// Layers are drawn in the order of their names, later ones over earlier ones. The plain figure is
// drawn once for all of them, and only the first layer is asked whether it is needed.
Canvas Figure::frame(const std::string& action, int frame, int direction, bool shadow) const {
    Canvas canvas(room, room);
    // 100 and 150 are where the constructor put the foot of the thing on its own canvas; scaled,
    // they bring it to x and y.
    if (thing) canvas.put(thing, x - 100 * scale, y - 150 * scale, scale);
    if (!layers.empty() && !layers[0]) plainFigure(canvas, action, frame, direction, x, y, scale, dye);
    for (const Animation& layer : layers) {
        const int frames = layer.frames(action);
        if (!frames) continue;
        // Shadows of several layers add up to what no longer looks like one: each is dropped by itself.
        Canvas part(room, room);
        // A layer with fewer frames starts again: of 4 frames, number 6 shows 2.
        layer.draw(part, action, frame % frames, direction, x, y, scale);
        if (!shadow) part.dropShadow();
        canvas.put(part);
    }
    return canvas;
}

namespace {

// The client lifts a mount with its rider, so the shadow that comes with the animation would lie in the wrong
// place. A soft one goes where the ground is.
Canvas mountFrame(const Figure& mount, const char* action, int frame, int direction, double drop) {
    // The sheet's origin is drop above the feet, so the shadow's middle comes 40 below that
    // origin, whatever the drop.
    constexpr double lift = 40;
    Canvas shadow(170, 64), picture(mount.room, mount.room);
    drawLooks(shadow, {"shadow:"}, {});
    picture.put(shadow, mount.x - shadow.width() / 2.0, mount.y - drop + lift - shadow.height() / 2.0);
    picture.put(mount.frame(action, frame, direction, false));
    return picture;
}

// The words are folder, name, kind, scale and drop, followed by the layers. Each action of the
// kind becomes a file of its own.
Files drawFigure(const std::vector<std::string>& line) {
    const std::string folder = line[0] + "/" + line[1] + "/";
    const Kind& kind = entryOf(kinds(), line[2], "kind");
    const double scale = numberOf(line[3]), drop = numberOf(line[4]);
    const bool isMount = line[2].starts_with("mount");
    const int room = isMount ? 560 : 360;
    const Figure figure({line.begin() + 5, line.end()}, scale, room);
    // What hides a weapon that is held behind the body.
    const Figure body(line[2] == "weapon"
                          ? std::vector<std::string>{"avatar/male/clothes", "avatar/male/default_hands"}
                          : std::vector<std::string>{},
                      scale, room);
    Files files;
    for (const Action& action : kind.actions) {
        Sheet sheet(line[2], action.name);
        for (int direction : kind.directions)
            for (int frame : action.frames) {
                // A jump has no shadow, as the figure is off the ground. The name is compared as a
                // std::string, since two plain pointers would compare addresses.
                Canvas picture = isMount ? mountFrame(figure, action.source, frame, direction, drop)
                                         : figure.frame(action.source, frame, direction,
                                                        action.name != std::string("jump"));
                if (direction == down && !body.layers.empty()) {
                    // Whatever the body covers is cut out of the weapon. The body is drawn at the
                    // same action, frame, direction and scale, so the two line up, and without its
                    // shadow, which would cut as well. The picture gets nothing more after this,
                    // so the operator need not be set back.
                    cairo_set_operator(picture.pen(), CAIRO_OPERATOR_DEST_OUT);
                    picture.put(body.frame(action.source, frame, direction, false));
                }
                sheet.add(picture, figure.x, figure.y - drop);
            }
        files[folder + action.name + ".wk"] = sheet.file();
    }
    return files;
}

} // namespace

void makeFigures(Tree& tree) {
    // Five fixed words and at least one layer make six.
    for (const Line& line : featureLines("figures.txt", 6))
        tree.plan(line.origin, "figure " + joined(line.words), [line] { return drawFigure(line.words); });
}

} // namespace art
