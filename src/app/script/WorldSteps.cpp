/*
 * Lets scripts speak of the map: a cell as a place to touch, a figure as something to select, and
 * the cell under a figure as something to expect. Reading a line only parses it and captures the
 * cell, name or id in a closure. Scene, map and hero are looked up again whenever a closure runs,
 * so a line can be read before there is a map and still holds after the hero has changed maps.
 * Places and expectations answer with an empty text when all is well, or else with the words that
 * complete the complaint.
 */
#include "app/script/GameSteps.h"
#include "config/BaseVo.h"
#include "config/Pools.h"
#include "engine/GameScene.h"
#include "engine/MapConfig.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/roles/Hero.h"
#include "platform/display/Stage.h"
#include "platform/script/Checks.h"
#include "platform/script/Target.h"

namespace app {

using namespace platform;
using namespace platform::script;
using config::Pools;
using engine::Cell;
using engine::GameObject;
using engine::MapConfig;

namespace {

Cell readCell(Line& line) {
    const Word word = line.word("a cell such as 12,30");
    const auto point = pointOf(word);
    if (!point) throw Failure(word.shown() + " is no cell such as 12,30");
    return {int(point->x), int(point->y)};
}

std::string cellText(Cell cell) {
    return "cell " + std::to_string(cell.x) + "," + std::to_string(cell.y);
}

Place readCellPlace(Line& line) {
    const Cell cell = readCell(line);
    // The map comes first, since the cell can only be turned into a stage point with it; `point`
    // stays untouched without one.
    return {cellText(cell), [cell](Stage& stage, Point& point) -> std::string {
                if (!Pools::scene || Pools::scene->lock() || !MapConfig::instance) return "needs a map";
                point = Pools::scene->toStage(MapConfig::instance->pointOf(cell));
                const Rect screen{0, 0, double(stage.stageWidth()), double(stage.stageHeight())};
                if (!screen.contains(point)) return "is not on the screen";
                // A cell is free only where the topmost object is the stage itself; a window or
                // figure above it would take the touch.
                return stage.objectUnder(point) == &stage ? "" : "is covered";
            }};
}

template <class Fits>
Selector figure(const std::string& shown, Fits fits) {
    Selector selector{"figure " + shown, [fits](DisplayObject& object) {
                          const auto* const figure = dynamic_cast<GameObject*>(&object);
                          // The data is checked before `fits` runs, so the name test below may use
                          // it unasked.
                          return figure && figure->data() && fits(*figure);
                      }};
    // A touch that misses a figure falls on the map, and would send the hero there.
    selector.takesTouch = [](DisplayObject& object, Point point) {
        return object.stage()->objectUnder(point)->isInside(&object);
    };
    return selector;
}

Selector readFigure(Line& line) {
    if (line.take("hero"))
        return figure("hero", [](const GameObject& object) {
            return &object == modules::scene::SceneController::currentHero();
        });
    if (!TextPattern::comesNext(line)) {
        const int64_t id = line.number("hero, a name in quotes or an id");
        return figure(std::to_string(id), [id](const GameObject& object) { return object.id() == id; });
    }
    const TextPattern name(line);
    Selector selector =
        figure(name.shown(), [name](const GameObject& object) { return name.fits(object.data()->name); });
    selector.wasSeen = textSelector(name).wasSeen; // its name stands over its head
    return selector;
}

Expectation readOnCell(Line& line) {
    return [wanted = readCell(line)](DisplayObject& object) -> std::string {
        const auto* const figure = dynamic_cast<GameObject*>(&object);
        if (!figure || !MapConfig::instance) return "is no figure on a map";
        // Taken from where the figure is drawn now, not from tileX and tileY of its record.
        const Cell cell = MapConfig::instance->cellAt(figure->position());
        return cell == wanted ? "" : "is on " + cellText(cell);
    };
}

} // namespace

void addWorldSteps() {
    addPlace("cell", readCellPlace);
    addSelector("figure", readFigure);
    addExpectation("is on cell", readOnCell);
}

} // namespace app
