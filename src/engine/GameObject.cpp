/*
 * Keeps two views of an object's parts: the display children, which set the drawing order, and the
 * list of units, which get one update a tick. Adding or removing a child through this class keeps
 * both in step, and a removed unit is disposed of at once. The object's own data stays in the role
 * store and is looked up by id at each use, so it can be absent at any time.
 */
#include "engine/GameObject.h"

#include "config/Pools.h"
#include "engine/ImageUnit.h"
#include "engine/MapConfig.h"
#include "platform/animation/Juggler.h"
#include "platform/core/Numbers.h"

namespace engine {

using namespace platform;
using config::Pools;

void GameObject::construct() {
    Container::construct();
    setTouchChildren(false);
    shadow_ = make<Shadow>();
    addElementAt(shadow_, 0);
    ring_ = make<SimpleEffect>(SELECTED_EFFECT);
    addElementAt(ring_, 1);
}

config::BaseVo* GameObject::data() const {
    return Pools::roles ? Pools::roles->getObject(id_) : nullptr;
}

void GameObject::updateData(std::string_view field, const Value& value) {
    if (Pools::roles) Pools::roles->update(id_, field, value);
}

void GameObject::onStageChanged(bool onStage) {
    // Joins the juggler on the first arrival only. Leaving the stage does not take it off, and
    // coming back does not add it twice; dispose() ends the ticking.
    if (onStage && !std::exchange(joined_, true)) juggler().add(this);
}

void GameObject::advanceTime(double) {
    // A part's end may add others or end the object.
    for (size_t i = 0; i < units_.size() && !disposed(); ++i) {
        // The reference keeps the unit alive while its update may remove it from the list. The
        // size is read anew in each round for the same reason.
        const Ref<GameUnit> unit = units_[i];
        updateUnit(*unit);
    }
}

void GameObject::sort(int offset) {
    for (const auto& child : children()) {
        auto* unit = dynamic_cast<GameUnit*>(child.get());
        if (child == ring_) continue;
        // Plain children and image units move by the offset, so -40 and a later 40 cancel out. For
        // other units the depth is set, not added: -40 on mounting, min(40, 0) = 0 on dismounting.
        // Calls must therefore come in pairs.
        if (!unit || dynamic_cast<ImageUnit*>(unit))
            child->setY(child->y() + offset);
        else
            unit->addDepth(std::min(offset, 0));
    }
}

void GameObject::putOnItsCell() {
    const auto* const record = dynamic_cast<config::RoleVo*>(data());
    // Without a record or a map the object stays where it is.
    if (!record || !MapConfig::instance) return;
    const Point at = MapConfig::instance->pointOf({record->tileX, record->tileY});
    moveTo(at.x, at.y);
}

void GameObject::setX(double x) {
    Container::setX(toInt(x));
}

void GameObject::setY(double y) {
    Container::setY(toInt(y));
}

void GameObject::selected(bool flag) {
    selected_ = flag;
    // The ring is gone once the object has been disposed of.
    if (!ring_) return;
    flag ? ring_->show() : ring_->hide();
}

void GameObject::addElement(Ref<DisplayObject> child) {
    if (Ref<GameUnit> unit{dynamic_cast<GameUnit*>(child.get())}) units_.push_back(unit);
    Container::addChildAt(std::move(child), numChildren());
}

void GameObject::addElementAt(Ref<DisplayObject> child, int index) {
    if (Ref<GameUnit> unit{dynamic_cast<GameUnit*>(child.get())}) {
        unit->index = index;
        units_.push_back(unit);
    }
    Container::addChildAt(std::move(child), index);
}

void GameObject::removeChild(DisplayObject* child) {
    // Holds the child through its removal from both lists, since either may own the last
    // reference.
    const Ref<DisplayObject> alive(child);
    Container::removeChild(child);
    const auto unit = std::ranges::find(units_, child, [](const auto& u) { return u.get(); });
    if (unit == units_.end()) return;
    units_.erase(unit);
    child->dispose(); // a part has no use without its object
}

Ref<DisplayObject> GameObject::removeChildAt(int index) {
    Ref<DisplayObject> child(getChildAt(index));
    // Goes through removeChild(), so a unit that is returned has already been disposed of.
    removeChild(child.get());
    return child;
}

void GameObject::removeChildren(int begin, int end) {
    // Runs from the top down, so that a removal does not shift the children still to come. The
    // second test covers a removal that takes further children with it.
    for (int i = std::min(end, numChildren() - 1); i >= std::max(begin, 0); --i)
        if (i < numChildren()) removeChildAt(i);
}

void GameObject::dispose(bool flag) {
    if (disposed()) return;
    Container::dispose(flag);
    juggler().remove(this);
    // Ends the units too, by way of removeChild(). The two references are let go only afterwards.
    removeChildren();
    shadow_ = nullptr;
    ring_ = nullptr;
}

} // namespace engine
