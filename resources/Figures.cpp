// Sheets of everything that walks, fights or is ridden.
#include "Makers.h"
#include "art/Flare.h"
#include "art/Sheet.h"

namespace art {

namespace {

// The package's directions of ours.
constexpr int down = 6, right = 4, up = 2, downRight = 5, upRight = 3;

// Where the frames of an action come from.
struct Action {
    const char* name;
    const char* source;
    std::vector<int> frames;
};

struct Kind {
    std::vector<int> directions;
    std::vector<Action> actions;
};

const std::map<std::string, Kind>& kinds() {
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
        {"mount7", {{down, right, up, downRight, upRight}, {{"idel", "run", {0, 1, 2, 3, 5, 6, 7}}}}},
    };
    return all;
}

constexpr int side = 560, feetX = 280, feetY = 380;

struct Figure {
    std::vector<Animation> layers;
    double scale = 1;

    Figure(const std::vector<std::string>& names, double scale) : scale(scale) {
        for (const std::string& name : names) {
            const auto colon = name.find(':');
            layers.emplace_back(name.substr(0, colon));
            layers.back().sheet().tone(
                0.75, colon == name.npos ? 0 : std::stoul(name.substr(colon + 1), nullptr, 16));
        }
    }

    Canvas frame(const std::string& action, int frame, int direction, bool shadow) const {
        Canvas canvas(side, side);
        for (const Animation& layer : layers)
            layer.draw(canvas, action, frame % layer.frames(action), direction, feetX, feetY, scale);
        if (!shadow) canvas.dropShadow();
        return canvas;
    }
};

void makeFigure(Tree& tree, const std::vector<std::string>& line) {
    const std::string folder = line[0] + "/" + line[1] + "/";
    const Kind& kind = kinds().at(line[2]);
    const double scale = std::stod(line[3]), drop = std::stod(line[4]);
    const Figure figure({line.begin() + 5, line.end()}, scale);
    // What hides a weapon that is held behind the body.
    const Figure body(line[2] == "weapon"
                          ? std::vector<std::string>{"avatar/male/clothes", "avatar/male/default_hands"}
                          : std::vector<std::string>{},
                      scale);
    for (const Action& action : kind.actions) {
        Sheet sheet(line[2], action.name);
        for (int direction : kind.directions)
            for (int frame : action.frames) {
                Canvas picture =
                    figure.frame(action.source, frame, direction, action.name != std::string("jump"));
                if (direction == down && !body.layers.empty()) {
                    cairo_set_operator(picture.pen(), CAIRO_OPERATOR_DEST_OUT);
                    picture.put(body.frame(action.source, frame, direction, false));
                }
                sheet.add(picture, feetX, feetY - drop);
            }
        tree.write(folder + action.name + ".wk", sheet.file());
    }
}

} // namespace

void makeFigures(Tree& tree) {
    for (const auto& line : sourceLines("figures.txt")) tree.work([&tree, line] { makeFigure(tree, line); });
}

} // namespace art
