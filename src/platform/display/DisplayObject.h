// Something that can be on the screen: it has a place in a container, a look and a say in who gets a touch.
#pragma once

#include "platform/core/EventDispatcher.h"
#include "platform/display/Geometry.h"

#include <SDL_rect.h>

#include <string>
#include <vector>

namespace platform {

class Container;
class Painter;
class Stage;

// A change of looks that holds for an object and all that is in it.
struct Filter {
    enum Kind { glow, grey } kind = glow;
    // Of a glow: an outline around texts; pictures show none.
    uint32_t colour = 0;
    double alpha = 1;
    bool operator==(const Filter&) const = default;
};

class DisplayObject : public EventDispatcher {
public:
    // Place and scale in the container. Widgets give the virtual setters a meaning of their own.
    double x() const { return x_; }
    double y() const { return y_; }
    virtual void setX(double x) { change(x_, x); }
    virtual void setY(double y) { change(y_, y); }
    void moveTo(double x, double y) { setX(x), setY(y); }
    double scaleX() const { return scaleX_; }
    double scaleY() const { return scaleY_; }
    void setScaleX(double scale) { change(scaleX_, scale); }
    void setScaleY(double scale) { change(scaleY_, scale); }
    double rotation() const { return rotation_; } // degrees, clockwise
    void setRotation(double degrees) { change(rotation_, degrees); }

    // The extent of the content in the container's coordinates; hidden children count, masks do not cut it.
    // Writing it scales the object; an object without extent stays as it is.
    virtual double width() const { return bounds().width; }
    virtual double height() const { return bounds().height; }
    virtual void setWidth(double width);
    virtual void setHeight(double height);

    double alpha() const { return alpha_; }
    void setAlpha(double alpha) { change(alpha_, std::clamp(alpha, 0.0, 1.0)); }
    bool visible() const { return visible_; }
    virtual void setVisible(bool visible);
    const std::string& name() const { return name_; }
    void setName(std::string name) { name_ = std::move(name); }

    // Only what lies within the mask's shape is shown and touched. A mask is not drawn itself and works
    // whatever its alpha; it may be a child of the masked object or stand beside it. Null takes the mask
    // away.
    void setMask(Ref<DisplayObject> mask);
    DisplayObject* mask() const { return mask_.get(); }
    void setFilters(std::vector<Filter> filters);
    const std::vector<Filter>& filters() const { return filters_; }

    Container* parent() const { return parent_; }
    // The stage while the object is on it, else null.
    Stage* stage() const { return stage_; }
    void removeFromParent();
    bool isInside(const DisplayObject* ancestor) const; // or is the ancestor itself

    // Whether the object takes touches itself. Pictures and shapes never do.
    bool touchable() const { return touchable_; }
    void setTouchable(bool touchable) { touchable_ = touchable; }

    // From the own coordinates to the container's and to the stage's.
    Matrix matrix() const;
    Matrix stageMatrix() const;
    Point toStage(Point own) const { return stageMatrix().apply(own); }
    Point fromStage(Point stage) const { return stageMatrix().inverted().apply(stage); }
    // The extent of the content in the own coordinates, in the container's, in another object's.
    virtual Rect contentBounds() const = 0;
    Rect bounds() const { return matrix().apply(contentBounds()); }
    Rect boundsIn(const DisplayObject& other) const;
    // Around what can be seen of it on the stage: empty when it is hidden, masked or beside the screen. What
    // stands in front of it does not count.
    Rect shownArea() const;

    // Draws the object and all that is in it.
    void render(Painter& painter);
    // The same at the painter's current place, whatever the object's own place, mask and visibility.
    void renderContent(Painter& painter);

    // The look changed: the next frame is drawn.
    void redraw();

    // Whether something is drawn at a point of the own coordinates, transparent areas included.
    virtual bool hits(Point own) const { return contentBounds().contains(own); }

protected:
    DisplayObject() = default;
    ~DisplayObject() override;

    virtual void draw(Painter& painter) = 0;
    // Called when the object came on the stage or is about to leave it, before the events.
    virtual void onStageChanged(bool /*onStage*/) {}
    EventDispatcher* eventParent() const override;
    // The outline that a glow filter on this object or around it asks for, or null.
    const Filter* glow() const;

    // What a touch finds here: the object that takes it, and whether it fell on something that takes none.
    struct Touched {
        DisplayObject* target = nullptr;
        bool passed = false;
    };
    virtual Touched touched(Point stage);
    bool masks(Point stage) const; // the mask leaves the point out
    // Adds the areas of the target that the object covers as a mask.
    virtual void coverage(const Matrix& matrix, std::vector<SDL_Rect>& areas) const;

private:
    friend class Container;
    friend class Stage;

    void change(double& slot, double value) {
        if (slot == value) return;
        slot = value;
        redraw();
    }
    virtual void enterStage(Stage* stage); // null: leaves it
    Matrix maskMatrix() const;

    double x_ = 0, y_ = 0, scaleX_ = 1, scaleY_ = 1, rotation_ = 0, alpha_ = 1;
    bool visible_ = true;
    bool touchable_ = false;
    int maskOf_ = 0; // how many objects it masks
    Container* parent_ = nullptr;
    Stage* stage_ = nullptr;
    Ref<DisplayObject> mask_;
    std::vector<Filter> filters_;
    std::string name_;
};

} // namespace platform
