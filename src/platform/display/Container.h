// A display object that holds others, from the lowest to the topmost, and may draw below them itself.
#pragma once

#include "platform/display/DisplayObject.h"
#include "platform/display/Graphics.h"

#include <memory>

namespace platform {

class Container : public DisplayObject {
public:
    Container() { setTouchable(true); }
    ~Container() override;

    // Puts a child on top; one that is here already is lifted there. Returns the child.
    virtual DisplayObject* addChild(Ref<DisplayObject> child);
    // At an index from 0 (lowest) to the number of children; another one is an error.
    virtual DisplayObject* addChildAt(Ref<DisplayObject> child, int index);
    virtual void removeChild(DisplayObject* child); // nothing happens when it is not here
    virtual Ref<DisplayObject> removeChildAt(int index);
    virtual void removeChildren(int begin = 0, int end = INT32_MAX); // both included

    int numChildren() const { return static_cast<int>(children_.size()); }
    DisplayObject* getChildAt(int index) const;                 // an index that is not there is an error
    DisplayObject* getChildByName(std::string_view name) const; // null when there is none
    int getChildIndex(const DisplayObject* child) const;        // -1 when it is not here
    void setChildIndex(DisplayObject* child, int index);
    void swapChildren(DisplayObject* a, DisplayObject* b);
    // Puts the children in a new order: all of them, each once.
    void reorder(std::vector<Ref<DisplayObject>> children);
    bool contains(const DisplayObject* object) const { return object && object->isInside(this); }
    const std::vector<Ref<DisplayObject>>& children() const { return children_; }

    // Whether children take touches for themselves; otherwise the container stands for all that is in it.
    bool touchChildren() const { return touchChildren_; }
    void setTouchChildren(bool flag) { touchChildren_ = flag; }

    // What the container draws below its children.
    Graphics& graphics();

    Rect contentBounds() const override;
    bool hits(Point own) const override;

protected:
    void draw(Painter& painter) override;
    Touched touched(Point stage) override;
    void coverage(const Matrix& matrix, std::vector<SDL_Rect>& areas) const override;

private:
    friend class DisplayObject;
    void enterStage(Stage* stage) override;
    void insert(Ref<DisplayObject> child, int index);
    void detach(DisplayObject* child);

    std::vector<Ref<DisplayObject>> children_;
    std::unique_ptr<Graphics> graphics_;
    bool touchChildren_ = true;
};

} // namespace platform
