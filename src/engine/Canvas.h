// A layer of the world that knows its objects by the ids of their records.
#pragma once

#include "engine/Interfaces.h"
#include "platform/display/Container.h"

#include <unordered_map>

namespace engine {

class Canvas : public platform::Container, public IMove {
public:
    using DisplayObject = platform::DisplayObject;

    Canvas() { setTouchable(false); }

    DisplayObject* addChild(platform::Ref<DisplayObject> child) override;
    DisplayObject* addChildAt(platform::Ref<DisplayObject> child, int index) override;
    void removeChild(DisplayObject* child) override;
    platform::Ref<DisplayObject> removeChildAt(int index) override;
    void removeChildren(int begin = 0, int end = INT32_MAX) override;
    // Disposes all children and takes them out.
    void clearAll();
    void allVisible(bool flag);

    // The objects on the layer, by the id that each had when it came.
    const std::unordered_map<int, DisplayObject*>& objects() const { return objects_; }
    // The object of that id, or null when there is none or it is of another class.
    template <class T>
    T* getObject(int id) const {
        const auto found = objects_.find(id);
        return found == objects_.end() ? nullptr : dynamic_cast<T*>(found->second);
    }

    void move(int x, int y) override { moveTo(x, y); }
    platform::Point place() const override { return {x(), y()}; }

private:
    void enter(DisplayObject* child);
    void forget(const DisplayObject* child);

    std::unordered_map<int, DisplayObject*> objects_;
};

} // namespace engine
