/*
 * Keeps an index from record id to child beside the container's own list. The overrides that add
 * or remove children update objects_ before they call the base class. The index holds plain
 * pointers, so a child must not leave without forget().
 */
#include "engine/Canvas.h"

#include "config/BaseVo.h"

namespace engine {

using platform::Ref;

void Canvas::enter(DisplayObject* child) {
    if (!child || child->parent() == this) return;
    auto* object = dynamic_cast<IObject*>(child);
    // A later object with the same id takes over the entry.
    if (const config::BaseVo* data = object ? object->data() : nullptr) objects_[data->id] = child;
}

// By the object and not by its record, which may be gone, or belong to a newer object of the same id.
void Canvas::forget(const DisplayObject* child) {
    std::erase_if(objects_, [child](const auto& entry) { return entry.second == child; });
}

platform::DisplayObject* Canvas::addChild(Ref<DisplayObject> child) {
    // Must come first: afterwards the reference is moved from and the child's parent is already
    // this canvas.
    enter(child.get());
    return Container::addChild(std::move(child));
}

platform::DisplayObject* Canvas::addChildAt(Ref<DisplayObject> child, int index) {
    enter(child.get());
    return Container::addChildAt(std::move(child), index);
}

void Canvas::removeChild(DisplayObject* child) {
    forget(child);
    Container::removeChild(child);
}

Ref<platform::DisplayObject> Canvas::removeChildAt(int index) {
    forget(getChildAt(index));
    return Container::removeChildAt(index);
}

void Canvas::removeChildren(int begin, int end) {
    // Goes from the back, so that the indexes still to come stay valid; end is included. The count
    // is asked again because a removal may take out others as well.
    for (int i = std::min(end, numChildren() - 1); i >= std::max(begin, 0); --i)
        if (i < numChildren()) removeChildAt(i);
}

void Canvas::clearAll() {
    while (numChildren() > 0) {
        // The reference keeps the child alive through dispose() until it has been taken out.
        const Ref<DisplayObject> child(getChildAt(0));
        child->dispose();
        removeChild(child.get());
    }
}

void Canvas::allVisible(bool flag) {
    for (const auto& child : children()) child->setVisible(flag);
}

} // namespace engine
