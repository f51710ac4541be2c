/*
 * Keeps an ordered list of children and carries drawing, hit tests, touches and stage changes down
 * to them. Adding and removing go through insert and detach, which keep three things in step: the
 * list, each child's parent_ and its stage. Both send events midway, and listeners may change the
 * tree, so positions and parents are looked up again afterwards. Drawing runs from the lowest
 * child up, the search for a touch from the topmost down.
 */
#include "platform/display/Container.h"

#include "platform/display/Painter.h"

#include <stdexcept>

namespace platform {

// Others may still hold a child, whose plain parent pointer would then lead to a destroyed
// container.
Container::~Container() {
    for (const auto& child : children_) child->parent_ = nullptr;
}

Graphics& Container::graphics() {
    if (!graphics_) graphics_ = std::make_unique<Graphics>(*this);
    return *graphics_;
}

DisplayObject* Container::addChild(Ref<DisplayObject> child) {
    DisplayObject* const added = child.get();
    insert(std::move(child), numChildren());
    return added;
}

DisplayObject* Container::addChildAt(Ref<DisplayObject> child, int index) {
    if (index < 0 || index > numChildren()) throw std::out_of_range("no place " + std::to_string(index));
    DisplayObject* const added = child.get();
    insert(std::move(child), index);
    return added;
}

void Container::insert(Ref<DisplayObject> child, int index) {
    // isInside starts at the object itself, so this also refuses adding a container to itself.
    if (!child || isInside(child.get())) throw std::invalid_argument("a container cannot hold what holds it");
    // A child that is here already only changes its place, without events. No place is added, so
    // the last index is one lower.
    if (child->parent_ == this) return setChildIndex(child.get(), std::min(index, numChildren() - 1));
    if (child->parent_) child->parent_->removeChild(child.get());
    // Leaving the old parent has run listeners that may have shortened this list, so the index is
    // limited once more.
    children_.insert(children_.begin() + std::min(index, numChildren()), child);
    child->parent_ = this;
    Event added(events::ADDED, true);
    child->dispatch(added);
    // A listener may have taken it away again.
    if (child->parent_ == this && stage()) child->enterStage(stage());
    child->redraw();
}

// The child is still in the list, with its parent and stage, while the listeners hear of the
// removal. The reference keeps it alive when the list held the last one.
void Container::detach(DisplayObject* child) {
    const Ref<DisplayObject> alive(child);
    // Has to come first: without a stage, redraw does nothing.
    child->redraw();
    Event removed(events::REMOVED, true);
    child->dispatch(removed);
    if (child->stage_) child->enterStage(nullptr);
    // Looked up only now, since a listener may have moved the child or removed it already.
    const int index = getChildIndex(child);
    if (index < 0) return;
    children_.erase(children_.begin() + index);
    child->parent_ = nullptr;
}

void Container::enterStage(Stage* stage) {
    DisplayObject::enterStage(stage);
    // Listeners may add or remove children during the walk, so it runs over a copy. Those that
    // have left, or have reached the stage by themselves, are passed over.
    const auto children = children_;
    for (const auto& child : children)
        if (child->parent_ == this && child->stage_ != stage_) child->enterStage(stage_);
}

void Container::removeChild(DisplayObject* child) {
    if (getChildIndex(child) >= 0) detach(child);
}

Ref<DisplayObject> Container::removeChildAt(int index) {
    Ref<DisplayObject> child(getChildAt(index));
    detach(child.get());
    return child;
}

// Goes from the top down, so that a removal does not shift the places still to come: 1 to 2 of
// four children takes 2, then 1. The check inside is for listeners that remove more.
void Container::removeChildren(int begin, int end) {
    for (int i = std::min(end, numChildren() - 1); i >= std::max(begin, 0); --i)
        if (i < numChildren()) detach(children_[i].get());
}

DisplayObject* Container::getChildAt(int index) const {
    if (index < 0 || index >= numChildren()) throw std::out_of_range("no child " + std::to_string(index));
    return children_[index].get();
}

DisplayObject* Container::getChildByName(std::string_view name) const {
    for (const auto& child : children_)
        if (child->name() == name) return child.get();
    return nullptr;
}

int Container::getChildIndex(const DisplayObject* child) const {
    if (!child || child->parent_ != this) return -1;
    // From the top, where most come and go.
    for (int i = numChildren(); i-- > 0;)
        if (children_[i] == child) return i;
    return -1;
}

void Container::setChildIndex(DisplayObject* child, int index) {
    const int from = getChildIndex(child);
    if (from < 0 || index < 0 || index >= numChildren())
        throw std::out_of_range("no child " + std::to_string(index));
    if (from == index) return;
    const auto begin = children_.begin();
    // Moving B in A B C D from 1 to 3 gives A C D B; moving D from 3 to 1 gives A D B C. The
    // others keep their order.
    if (from < index)
        std::rotate(begin + from, begin + from + 1, begin + index + 1);
    else
        std::rotate(begin + index, begin + from, begin + from + 1);
    redraw();
}

void Container::swapChildren(DisplayObject* a, DisplayObject* b) {
    const int i = getChildIndex(a), j = getChildIndex(b);
    if (i < 0 || j < 0) throw std::out_of_range("no child to swap");
    std::swap(children_[i], children_[j]);
    redraw();
}

void Container::reorder(std::vector<Ref<DisplayObject>> children) {
    if (!std::is_permutation(children.begin(), children.end(), children_.begin(), children_.end()))
        throw std::invalid_argument("not the same children");
    if (children == children_) return;
    children_ = std::move(children);
    redraw();
}

Rect Container::contentBounds() const {
    Rect all = graphics_ ? graphics_->bounds() : Rect{};
    for (const auto& child : children_) all = all.united(child->bounds());
    return all;
}

bool Container::hits(Point own) const {
    if (graphics_ && graphics_->hits(own)) return true;
    // The point is carried back into the child's coordinates: for a child at x 10 with scale 2, x
    // 14 becomes 2.
    for (const auto& child : children_)
        if (child->visible() && child->hits(child->matrix().inverted().apply(own))) return true;
    return false;
}

void Container::draw(Painter& painter) {
    if (graphics_) graphics_->draw(painter);
    // By index: a child's drawing may be the first to measure a text, never to add or remove.
    for (size_t i = 0; i < children_.size(); ++i) children_[i]->render(painter);
}

// Adds the areas of the parts one by one rather than one box around them, so a mask of two
// separate shapes does not uncover the gap between them.
void Container::coverage(const Matrix& matrix, std::vector<SDL_Rect>& areas) const {
    if (graphics_) graphics_->coverage(matrix, areas);
    for (const auto& child : children_) child->coverage(child->matrix().then(matrix), areas);
}

// Passed means that something was hit but takes no touches. The search then goes on to lower
// children, and if none of them gives a target, this container takes the touch when it is
// touchable, or else reports passed to its own parent.
DisplayObject::Touched Container::touched(Point stage) {
    if (!visible() || maskOf_ || masks(stage)) return {};
    bool passed = false;
    for (size_t i = children_.size(); i-- > 0;) {
        const Touched below = children_[i]->touched(stage);
        if (below.target) {
            if (touchChildren_) return below;
            return touchable() ? Touched{this, false} : Touched{nullptr, true};
        }
        passed = passed || below.passed;
    }
    if (!passed && !(graphics_ && graphics_->hits(fromStage(stage)))) return {};
    return touchable() ? Touched{this, false} : Touched{nullptr, true};
}

} // namespace platform
