#include "app/script/GameSteps.h"
#include "platform/script/Checks.h"
#include "platform/script/Steps.h"
#include "platform/script/Target.h"
#include "ui/UiTabs.h"
#include "widgets/CheckBoxes.h"

namespace app {

using namespace platform;
using namespace platform::script;
using namespace ui;

namespace {

// Rows

// A cell of a list or a grid. Icons within it are cells by their class too, and do not count.
bool isRow(DisplayObject& object) {
    if (!dynamic_cast<UiItem*>(&object)) return false;
    for (Container* holder = object.parent(); holder; holder = holder->parent()) {
        if (dynamic_cast<UiItem*>(holder)) return false;
        if (dynamic_cast<UiList*>(holder) || dynamic_cast<UiTurnPages*>(holder)) break;
    }
    return true;
}

Selector readRow(Line&) {
    return {"row", isRow, [](const Sightings&) { return true; }};
}

// The object itself or the topmost one in it that scrolls or turns pages; null when there is none.
DisplayObject* scrollerIn(DisplayObject& object) {
    const auto scrolls = [](DisplayObject& part) {
        return dynamic_cast<UiScroll*>(&part) || dynamic_cast<UiTurnPages*>(&part);
    };
    if (scrolls(object)) return &object;
    const Objects found = findShown(object, scrolls);
    return found.empty() ? nullptr : found.front();
}

// Lists and paged grids count all their entries, others the cells that can be seen.
int64_t rowCount(DisplayObject& object) {
    DisplayObject* const scroller = scrollerIn(object);
    if (const auto* const list = dynamic_cast<UiList*>(scroller)) return list->data().size();
    if (const auto* const grid = dynamic_cast<UiTurnPages*>(scroller)) return grid->entryCount();
    return std::ssize(findShown(object, isRow));
}

Expectation readRowCount(Line& line) {
    const int64_t wanted = line.number("a number of rows");
    if (!line.take("row")) line.require("rows");
    return [wanted](DisplayObject& object) {
        const int64_t count = rowCount(object);
        return count == wanted ? "" : "has " + std::to_string(count) + " rows";
    };
}

// States

using State = std::optional<bool> (*)(DisplayObject&); // nothing: the object has no such state

std::optional<bool> enabled(DisplayObject& object) {
    if (const auto* const button = dynamic_cast<UiButton*>(&object)) return button->enabled();
    if (const auto* const box = dynamic_cast<widgets::AutoCheckBox*>(&object)) return box->enabled();
    return {};
}

std::optional<bool> selected(DisplayObject& object) {
    if (const auto* const tab = dynamic_cast<UiTabButton*>(&object)) return tab->isSelected();
    if (const auto* const box = dynamic_cast<UiSwitchIconButton*>(&object)) return !box->isFirst();
    if (const auto* const cell = dynamic_cast<UiItem*>(&object)) return cell->isSelected();
    return {};
}

// A label has the state of the button or cell on which it stands.
Expectation hasState(State state, bool wanted, const std::string& opposite) {
    return [=](DisplayObject& object) -> std::string {
        for (DisplayObject* holder = &object; holder; holder = holder->parent())
            if (const auto value = state(*holder)) return *value == wanted ? "" : "is " + opposite;
        return "has no such state";
    };
}

void addState(State state, const std::string& on, const std::string& off) {
    addExpectation("is " + on, [=](Line&) { return hasState(state, true, off); });
    addExpectation("is " + off, [=](Line&) { return hasState(state, false, on); });
}

// Scrolling

constexpr double swipeLength = 0.4; // as a part of the scroller's window
constexpr int64_t swipeTime = 200, holdTime = 100, settleTime = 700;
constexpr int mostSwipes = 500;

// The content that a scroller moves behind its mask.
DisplayObject& contentOf(Container& scroller) {
    for (const auto& child : scroller.children())
        if (child->mask()) return *child;
    return scroller;
}

// How far it has been scrolled or turned.
int64_t positionOf(Container& scroller) {
    if (const auto* const grid = dynamic_cast<UiTurnPages*>(&scroller)) return grid->currentPage();
    return std::llround(contentOf(scroller).x() + contentOf(scroller).y());
}

// Swipes diagonally, which moves upright and level scrollers alike. The finger rests before it is lifted, so
// that the content does not run on. False when the scroller stands where it stood.
bool swipe(Player& player, Container& scroller, int direction) {
    const int64_t before = positionOf(scroller);
    const Rect view = contentOf(scroller).shownArea();
    const auto at = [&](double part) {
        return Point{view.x + view.width * part, view.y + view.height * part};
    };
    const Point start = at(0.5 + direction * swipeLength / 2);
    if (!player.until([&] { return player.stage().objectUnder(start)->isInside(&scroller); }))
        throw Failure("what is to be scrolled is covered");
    player.fingers.press(1, start);
    player.fingers.move(1, at(0.5 - direction * swipeLength / 2), swipeTime);
    player.pass(holdTime);
    player.fingers.release(1);
    player.pass(settleTime);
    return positionOf(scroller) != before;
}

Rect wholeArea(const DisplayObject& object) {
    return object.stageMatrix().apply(object.contentBounds());
}

bool isWhollySeen(const DisplayObject& object) {
    const Rect whole = wholeArea(object), seen = object.shownArea();
    return seen.width > whole.width - 1 && seen.height > whole.height - 1;
}

bool isCutAtStart(const DisplayObject& object) {
    const Rect whole = wholeArea(object), seen = object.shownArea();
    return seen.x >= whole.x + 1 || seen.y >= whole.y + 1;
}

// Goes on towards the end, then back to the start. A target that is cut off gets one more swipe.
bool scrollTo(Player& player, Container& scroller, const Target& target) {
    for (const int direction : {1, -1})
        for (int i = 0; i < mostSwipes; ++i) {
            const DisplayObject* const object = target.find(scroller);
            if (object && isWhollySeen(*object)) return true;
            if (object) {
                if (dynamic_cast<UiScroll*>(&scroller))
                    swipe(player, scroller, isCutAtStart(*object) ? -1 : 1);
                if (target.find(scroller)) return true;
            } else if (!swipe(player, scroller, direction)) {
                break;
            }
        }
    return false;
}

Step readScroll(Line& line) {
    const Target list = Target::object(line);
    line.require("to");
    return [list, target = Target::object(line)](Player& player) {
        list.await(player);
        player.pass(settleTime); // its rows may be on their way
        const Ref<Container> scroller(static_cast<Container*>(scrollerIn(list.await(player))));
        if (!scroller) throw Failure(list.shown() + " neither scrolls nor turns pages");
        if (!scrollTo(player, *scroller, target))
            throw Failure(target.shown() + " is not in " + list.shown());
    };
}

// Links

// The last place at which a text shows a label.
script::Place readLinkPlace(Line& line) {
    const std::string label = line.word("the link's label").text;
    const auto shows = [label](DisplayObject& object) {
        const auto* const field = dynamic_cast<const TextField*>(&object);
        return field && field->text().find(label) != std::string::npos;
    };
    return {"link \"" + label + "\"", [label, shows](Stage& stage, Point& point) -> std::string {
                const Objects fields = findShown(stage, shows);
                if (fields.empty()) return "is not on the screen";
                const auto& field = static_cast<const TextField&>(*fields.front());
                const Rect box = field.characterBox(field.text().rfind(label)).value_or(Rect());
                point = field.toStage({box.x + box.width / 2, box.y + box.height / 2});
                return "";
            }};
}

// The tutorial

// The middle of the tutorial's frame, once it has come to rest around its control.
script::Place readHighlight(Line&) {
    const auto isFrame = [](DisplayObject& object) { return object.name() == "guideFrame"; };
    return {"highlight", [isFrame, last = Rect()](Stage& stage, Point& point) mutable -> std::string {
                const Objects frames = findShown(stage, isFrame);
                if (frames.empty()) return "is not on the screen";
                const Rect area = frames.front()->shownArea();
                if (std::exchange(last, area) != area) return "keeps moving";
                point = {area.x + area.width / 2, area.y + area.height / 2};
                return stage.objectUnder(point)->name() == "guideDim" ? "is covered" : "";
            }};
}

} // namespace

void addWidgetSteps() {
    addPlace("highlight", readHighlight);
    addPlace("link", readLinkPlace);
    addSelector("row", readRow);
    addExpectation("has", readRowCount);
    addState(enabled, "enabled", "disabled");
    addState(selected, "selected", "unselected");
    addStep("scroll", readScroll);
}

} // namespace app
