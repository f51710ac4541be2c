/*
 * Plays the game with random gestures. Each call of gesture() looks at the screen, picks a gesture
 * by its share, and lets the gesture choose its points among the touchables just found, weighted
 * by curiosity; text, a pause, the lifting of the resting finger and a drawing may follow. The
 * fingers that are down are kept with their last places, so that a slide or lift does nothing for
 * a finger that never went down.
 */
#include "app/script/WildFinger.h"

#include "platform/Runtime.h"

#include <SDL_keycode.h>

#include <numeric>

namespace app {

using namespace platform;

namespace {

// The third finger rests on the screen while the others go on.
constexpr int first = 1, second = 2, resting = 3;

std::string repeated(std::string_view text, int times) {
    std::string all;
    while (times-- > 0) all += text;
    return all;
}

// The log shows only the index of a typed text, so a text inserted in the middle changes what the
// later numbers refer to.
const std::vector<std::string>& texts() {
    static const std::vector<std::string> all{
        // What a form accepts, so that the finger gets past it.
        "1", "7", "50", "本", "青云门", "沈清歌", "abcdef12", "今天天气很好，一起去打怪吧",
        // Nothing, and numbers at and beyond every limit.
        "", " ", "\n", "0", "-1", "1.5", "1e99", "65536", "2147483647", "2147483648", "4294967296",
        repeated("9", 30),
        // Markup, the game's own placeholders, and characters of every width.
        "<b>", "</font>", "<font size='9999'>大", "<a href='event:1_2'>链</a>", "&lt;&#0;&", "{f}{f}",
        "{0}%s%n", "'\"\\", "../_|,;", "😀👩‍👩‍👧", "\u202Eابج\u0301",
        // Too long for any field.
        repeated("长", 3000), repeated("W", 3000), repeated("行\n", 300)};
    return all;
}

void note(const std::string& what) {
    logDebug("wild: " + what);
}

} // namespace

// Chance. The library's distributions are not used, since they differ from one library to the next.

double WildFinger::unit() {
    // The shift leaves 53 bits of a 64-bit number, as many as a double holds exactly, so the
    // result is at least 0 and below 1.
    return double(random_() >> 11) * 0x1p-53;
}

// Takes the weights off a random part of their sum until it falls below zero. With 10, 10, 60, 18,
// 2 and a unit of 0.25 the rest goes 25, 15, 5, -55, which gives index 2. The last weight is never
// taken off, so rounding cannot lead past the end. No weights give 0, which is no valid index
// then.
size_t WildFinger::weighted(const std::vector<double>& weights) {
    double rest = unit() * std::accumulate(weights.begin(), weights.end(), 0.0);
    size_t index = 0;
    while (index + 1 < weights.size() && (rest -= weights[index]) >= 0) ++index;
    return index;
}

Point WildFinger::anywhereIn(const Rect& area) {
    // Braces are evaluated from left to right, so x draws its number before y.
    return {area.x + area.width * unit(), area.y + area.height * unit()};
}

Point WildFinger::anywhere() {
    const Stage& stage = player_->stage();
    return anywhereIn({0, 0, double(stage.stageWidth()), double(stage.stageHeight())});
}

// Choosing

void WildFinger::look() {
    const auto isNewView = [this](DisplayObject& object) {
        return !viewName(object).empty() && !views_.contains(viewName(object));
    };
    // One search can find several objects of the same new view; the result of the insertion lets
    // only the first be noted.
    for (const DisplayObject* view : script::findShown(player_->stage(), isNewView))
        if (views_.insert(viewName(*view)).second) note("sees " + viewName(*view));
    touchables_ = findTouchables(player_->stage());
    curiosity_.see(touchables_);
}

// Climbs to the nearest button around the point and spares it if one of the targets now lies
// inside it. A point outside of buttons is not spared.
bool WildFinger::isSpared(Point point) {
    DisplayObject* button = player_->stage().objectUnder(point);
    while (button && !dynamic_cast<ui::UiButton*>(button)) button = button->parent();
    return button && std::ranges::any_of(spared_, [&](const script::Target& target) {
               const DisplayObject* const label = target.find(player_->stage());
               return label && label->isInside(button);
           });
}

// Tries a few random points, so an object of which only a small part is uncovered may yield
// nothing.
std::optional<Point> WildFinger::reach(const Touchable& touchable) {
    constexpr int attempts = 3;
    const DisplayObject& object = *touchable.object;
    const Rect area = object.shownArea();
    for (int i = 0; i < attempts; ++i) {
        const Point point = anywhereIn(area);
        // A cell takes the touches of its buttons, and passes them on.
        const DisplayObject* const hit = player_->stage().objectUnder(point);
        // An ancestor that is hit counts as well, but not the root, which contains every object
        // and would make any point fit.
        if (hit->isInside(&object) || (hit->parent() && object.isInside(hit))) return point;
    }
    return {};
}

// A point of an object that is not covered; any point when there is none.
Point WildFinger::choose() {
    // Weights and touchables are erased at the same index to stay in step. The chosen one goes
    // even when it is reached, so a second choice within a gesture falls on another touchable.
    std::vector<double> weights = curiosity_.weights(touchables_);
    while (!touchables_.empty()) {
        const size_t index = weighted(weights);
        const Touchable touchable = touchables_[index];
        touchables_.erase(touchables_.begin() + index);
        weights.erase(weights.begin() + index);
        if (const auto point = reach(touchable)) {
            note("  on" + touchable.key);
            curiosity_.touched(touchable);
            return *point;
        }
    }
    return anywhere();
}

// Movements. Unlike those of a script's fingers they take no frame, so that several can fall into one.

void WildFinger::press(int finger, Point point) {
    // A spared press leaves no entry, which turns the slide and lift that follow into nothing.
    if (isSpared(point)) return;
    pressing_[finger] = point;
    player_->stage().touchBegin(finger, point);
}

void WildFinger::lift(int finger) {
    if (const auto pressed = pressing_.extract(finger)) player_->stage().touchEnd(finger, pressed.mapped());
}

void WildFinger::slide(int finger, Point to) {
    if (!pressing_.contains(finger)) return;
    Point& place = pressing_[finger];
    // Each step covers the remaining way divided by the remaining steps: from 0 to 90 in three
    // steps the finger passes 30 and 60, and the last step ends at the target.
    for (int steps = 1 + below(5); steps > 0; --steps) {
        place = {place.x + (to.x - place.x) / steps, place.y + (to.y - place.y) / steps};
        player_->stage().touchMove(finger, place);
        frames(1);
    }
}

void WildFinger::tapAt(Point point) {
    press(first, point);
    frames(below(2));
    lift(first);
}

void WildFinger::key(int code) {
    for (const std::string_view type : {events::KEY_DOWN, events::KEY_UP}) player_->runtime().key(type, code);
}

void WildFinger::frames(int count) {
    while (count-- > 0) player_->frame();
}

// Gestures

void WildFinger::tap() {
    tapAt(choose());
}

void WildFinger::doubleTap() {
    // Chosen once, so the second tap hits the same point even if the first has changed what lies
    // there.
    const Point point = choose();
    tapAt(point);
    frames(below(3));
    tapAt(point);
}

// On a number pad this makes huge numbers.
void WildFinger::hammer() {
    constexpr int taps = 12;
    const Point point = choose();
    for (int i = 0; i < taps; ++i) tapAt(point);
}

void WildFinger::longPress() {
    press(first, choose());
    player_->pass(1000);
    lift(first);
}

void WildFinger::drag() {
    // The goal is a touchable too, chosen before the start, so things can be dropped on one
    // another.
    const Point to = choose();
    press(first, choose());
    frames(below(2) * 15); // some things are picked up by holding them
    slide(first, to);
    lift(first);
}

void WildFinger::swipe() {
    press(first, choose());
    slide(first, anywhere());
    lift(first);
}

void WildFinger::twoFingers() {
    const Point one = choose(), other = choose();
    press(first, one);
    frames(below(2));
    press(second, other);
    frames(below(2));
    // The sum gives the first or the second finger, which relies on their numbers being
    // consecutive.
    if (!below(4)) slide(first + below(2), anywhere());
    const bool inOrder = below(2);
    lift(inOrder ? first : second);
    frames(below(4));
    lift(inOrder ? second : first);
}

void WildFinger::restFinger() {
    // The finger may still be down from an earlier gesture, and would otherwise begin a second
    // touch without ending the first.
    lift(resting);
    press(resting, choose());
}

void WildFinger::tapAnywhere() {
    tapAt(anywhere());
}

void WildFinger::backKey() {
    key(keys::BACK);
}

void WildFinger::type() {
    constexpr int editingKeys[] = {SDLK_BACKSPACE, SDLK_DELETE, SDLK_LEFT, SDLK_RIGHT, SDLK_HOME,
                                   SDLK_END,       SDLK_UP,     SDLK_DOWN, SDLK_RETURN};
    constexpr int longText = 40;
    // Half of the time backspaces go first, so that the text is also tried in a field that has
    // been emptied.
    if (below(2))
        for (int i = 0; i < longText; ++i) key(SDLK_BACKSPACE);
    const int index = below(int(texts().size()));
    note("types text " + std::to_string(index));
    player_->stage().textInput(texts()[index]);
    for (int count = below(3); count > 0; --count) key(editingKeys[below(std::size(editingKeys))]);
}

// Mostly long enough for an answer of the servers; sometimes not at all, and sometimes for an animation.
void WildFinger::pause() {
    constexpr int lengths[] = {0, 1, 3, 10, 60};
    frames(lengths[weighted({10, 10, 60, 18, 2})]);
}

void WildFinger::gesture(Player& player) {
    // The shares add up to 100 and so read as percentages, but weighted() works with any sum.
    static constexpr struct {
        const char* name;
        void (WildFinger::*make)();
        double share;
    } gestures[] = {{"tap", &WildFinger::tap, 62},
                    {"double tap", &WildFinger::doubleTap, 8},
                    {"hammer", &WildFinger::hammer, 3},
                    {"long press", &WildFinger::longPress, 1},
                    {"drag", &WildFinger::drag, 4},
                    {"swipe", &WildFinger::swipe, 6},
                    {"two fingers", &WildFinger::twoFingers, 9},
                    {"resting finger", &WildFinger::restFinger, 3},
                    {"tap anywhere", &WildFinger::tapAnywhere, 3.5},
                    {"back key", &WildFinger::backKey, 0.5}};
    constexpr int gesturesPerRest = 4, gesturesPerDrawing = 10;
    std::vector<double> shares;
    for (const auto& one : gestures) shares.push_back(one.share);

    // Set before anything else, since look() and the gestures reach the stage through it.
    player_ = &player;
    look();
    const auto& chosen = gestures[weighted(shares)];
    note(chosen.name);
    (this->*chosen.make)();
    touchables_.clear(); // what the gesture has closed must be free to go
    if (player.stage().focus()) type();
    pause();
    if (!below(gesturesPerRest)) lift(resting);
    if (!below(gesturesPerDrawing) && player.runtime().isOpen()) player.stage().drawFrame();
}

void WildFinger::liftAll(Player& player) {
    // The other fingers are lifted by the gestures that press them, so only this one can still be
    // down between gestures.
    player_ = &player;
    lift(resting);
}

bool WildFinger::closeSomething(Player& player) {
    player_ = &player;
    std::optional<Point> point;
    // Takes the first close button in tree order at which an uncovered point is found; once there
    // is one, the others are not tried.
    for (const Touchable& touchable : findTouchables(player.stage()))
        if (touchable.closes && !point) point = reach(touchable);
    if (!point) return false;
    note("closes something");
    tapAt(*point);
    frames(3);
    return true;
}

} // namespace app
