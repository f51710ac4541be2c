/*
 * Builds each frame as a draw list and turns input into events for the display objects under it.
 * Two lists take turns: a new frame is drawn only if it looks different from the shown one or the
 * picture was lost. Fingers stay in fingers_ from touchBegin to touchEnd, and the one with id 1
 * also plays the mouse, whose events carry id 0. Handlers may change anything, so targets are held
 * by Ref and the stage's own state is updated before events go out.
 */
#include "platform/display/Stage.h"

#include "platform/core/Clock.h"
#include "platform/display/Painter.h"

#include <SDL.h>
#include <boost/container/small_vector.hpp>

namespace platform {

namespace {

constexpr int64_t doubleClickTime = 500;

// Adds the visible objects at a point, a container ahead of what is in it. An invisible object
// hides everything inside it, too.
void collect(DisplayObject& object, Point stage, std::vector<DisplayObject*>& found) {
    if (!object.visible()) return;
    auto* const container = dynamic_cast<Container*>(&object);
    const size_t before = found.size();
    if (container) {
        found.push_back(container);
        for (const auto& child : container->children()) collect(*child, stage, found);
        // A container that draws nothing there itself is only told by what is in it.
        if (found.size() == before + 1 && !container->hits(container->fromStage(stage))) found.pop_back();
    } else if (object.hits(object.fromStage(stage))) {
        found.push_back(&object);
    }
}

} // namespace

Stage::Stage() : shown_(std::make_unique<DrawList>()), next_(std::make_unique<DrawList>()) {
    stage_ = this;
}

Stage::~Stage() {
    removeChildren();
    stage_ = nullptr;
}

// The new size is stored first, so handlers of the event already see it.
void Stage::resize(int width, int height) {
    width_ = width;
    height_ = height;
    invalidate();
    dispatch(events::RESIZE);
}

bool Stage::drawFrame() {
    // Cleared before rendering, so that a request for another frame made meanwhile is kept.
    dirty_ = false;
    next_->begin(width_, height_, 0xff000000u | background);
    Painter painter(*next_, {});
    render(painter);
    if (painter.unsettled) requestFrame();
    next_->removeHidden();
    // The flag is read and reset first. When it was set, the lists are not compared and even an
    // equal frame is drawn.
    const bool differs = std::exchange(pictureLost_, false) || !next_->looksLike(*shown_);
    if (differs) next_->draw();
    next_->releasePixels();
    std::swap(shown_, next_);
    return differs;
}

// The pointer leads into fingers_ and is void once a finger is added or removed, which any event
// handler may cause.
Stage::Finger* Stage::finger(int id) {
    const auto found =
        std::find_if(fingers_.begin(), fingers_.end(), [id](const Finger& f) { return f.id == id; });
    return found == fingers_.end() ? nullptr : &*found;
}

bool Stage::pressed(int id) const {
    return const_cast<Stage*>(this)->finger(id) != nullptr;
}

void Stage::send(std::string_view type, int id, Point point, DisplayObject* target) {
    if (!target) return;
    // mouseTo sends the roll events to each object concerned, so bubbling would tell the parents
    // repeatedly.
    const bool bubbles = type != events::ROLL_OUT && type != events::ROLL_OVER;
    PointerEvent event(type, id, point, bubbles);
    target->dispatch(event);
}

// The mouse is now over another object: tells those that it left and those that it came to.
void Stage::mouseTo(DisplayObject* target, Point point) {
    pointer_ = point;
    const Ref<DisplayObject> before = mouseOver_.lock(), now(target);
    if (before == now) return;
    // Set before any event, so that a handler that leads back here compares with the new object.
    mouseOver_ = target;
    // Those that one of them lies in and the other does not, settled before anybody is told.
    const auto tell = [&](std::string_view type, DisplayObject* from, const DisplayObject* other) {
        boost::container::small_vector<Ref<DisplayObject>, 24> way;
        // Going from A, which lies in B, to C, where B and C are both children of the stage, the
        // way is A and B: the stage holds C as well and ends it. Without another object the way
        // goes up to the root.
        for (DisplayObject* o = from; o && !(other && other->isInside(o)); o = o->parent())
            way.emplace_back(o);
        for (const auto& o : way) send(type, 0, point, o.get());
    };
    if (before) {
        send(events::MOUSE_OUT, 0, point, before.get());
        tell(events::ROLL_OUT, before.get(), now.get());
    }
    if (now) {
        send(events::MOUSE_OVER, 0, point, now.get());
        tell(events::ROLL_OVER, now.get(), before.get());
    }
}

void Stage::touchBegin(int id, Point point) {
    // A second press with the same id ends the first, so an id is in fingers_ only once.
    if (finger(id)) touchEnd(id, point);
    const Ref<DisplayObject> target(objectUnder(point));
    fingers_.push_back({id, point, target, target});
    if (touchSupported) send(events::TOUCH_BEGIN, id, point, target.get());
    if (id != 1) return;
    mouseTo(target.get(), point);
    // A press outside the focused object takes the focus away, before MOUSE_DOWN is sent.
    if (focus() && !target->isInside(focus())) setFocus(nullptr);
    send(events::MOUSE_DOWN, 0, point, target.get());
}

void Stage::touchMove(int id, Point point) {
    const Ref<DisplayObject> target(objectUnder(point));
    // Id 1 may move without being pressed. It then has no entry here, but the mouse events below
    // are still sent.
    if (Finger* const f = finger(id)) {
        f->point = point;
        const Ref<DisplayObject> before = f->over.lock();
        f->over = target;
        if (touchSupported) {
            if (before && before != target) send(events::TOUCH_OUT, id, point, before.get());
            send(events::TOUCH_MOVE, id, point, target.get());
        }
    }
    if (id != 1) return;
    mouseTo(target.get(), point);
    send(events::MOUSE_MOVE, 0, point, target.get());
}

void Stage::touchEnd(int id, Point point) {
    const Finger* const f = finger(id);
    if (!f) return;
    // Everything needed from f is copied here, since the erase below makes it invalid. Erasing
    // ahead of the events means that handlers no longer find the finger pressed.
    const Ref<DisplayObject> target(objectUnder(point)), began = f->began.lock(), over = f->over.lock();
    std::erase_if(fingers_, [id](const Finger& other) { return other.id == id; });
    if (touchSupported) {
        // What was under the finger went away by itself: its press has to end, too.
        if (over && over != target) send(events::TOUCH_OUT, id, point, over.get());
        send(events::TOUCH_END, id, point, target.get());
        if (began == target) send(events::TOUCH_TAP, id, point, target.get());
    }
    if (id != 1) return;
    mouseTo(target.get(), point);
    send(events::MOUSE_UP, 0, point, target.get());
    // The target is never null, so a press whose first object is gone or was reset by touchesLost
    // makes no click.
    if (began != target) return;
    send(events::CLICK, 0, point, target.get());
    const int64_t now = clock().now();
    // Clicks on one object at 0, 400 and 700 ms give a double click at 400. That forgets the
    // object, so the click at 700 counts as a first one again.
    if (lastClicked_ == target.get() && now - lastClickTime_ <= doubleClickTime) {
        lastClicked_ = nullptr;
        send(events::DOUBLE_CLICK, 0, point, target.get());
    } else {
        lastClicked_ = target;
        lastClickTime_ = now;
    }
}

void Stage::touchesLost() {
    losingTouches_ = true;
    while (!fingers_.empty()) {
        Finger& f = fingers_.back();
        f.began = nullptr; // so it is no tap
        // Removes the finger from the list, which is what ends the loop.
        touchEnd(f.id, f.point);
    }
    losingTouches_ = false;
}

void Stage::wheel(Point point, int delta) {
    PointerEvent event(events::MOUSE_WHEEL, 0, point);
    event.delta = delta;
    Ref<DisplayObject>(objectUnder(point))->dispatch(event);
}

// Falls back to the stage itself, so callers use the result without a check for null.
DisplayObject* Stage::objectUnder(Point point) {
    DisplayObject* const target = touched(point).target;
    return target ? target : this;
}

// The search begins at the children, so the stage itself is not in the result.
std::vector<DisplayObject*> Stage::objectsUnder(Point point) {
    std::vector<DisplayObject*> found;
    for (const auto& child : children()) collect(*child, point, found);
    return found;
}

void Stage::setFocus(DisplayObject* object) {
    const Ref<DisplayObject> before = focus_.lock(), now(object);
    if (before == now) return;
    // Changed before either event, so both handlers already find the new focus.
    focus_ = object;
    if (before) before->dispatch(events::FOCUS_OUT);
    if (now) now->dispatch(events::FOCUS_IN);
}

// Goes to the focused object, or to the stage without one. The result is false when a handler
// prevented the default action.
bool Stage::key(std::string_view type, int key, bool shift, bool control) {
    KeyEvent event(type, key);
    event.shift = shift;
    event.control = control;
    const Ref<DisplayObject> target(focus() ? focus() : this);
    target->dispatch(event);
    return !event.defaultPrevented;
}

void Stage::textInput(std::string_view text) {
    if (!focus()) return;
    TextEvent event(events::TEXT_INPUT, text);
    Ref<DisplayObject>(focus())->dispatch(event);
}

} // namespace platform
