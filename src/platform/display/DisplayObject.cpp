/*
 * Holds what all shown objects share: placement, visibility, masks, filters, touch and the way on
 * and off the stage. Matrices are chained from the object outwards to the stage, and inverted for
 * the way back. In render the painter's state is narrowed for this object, draw is called, and the
 * state is put back for the next one. An object that serves as a mask counts its users in maskOf_
 * and is neither drawn nor touched itself while there are any.
 */
#include "platform/display/DisplayObject.h"

#include "platform/display/Container.h"
#include "platform/display/Painter.h"
#include "platform/display/Stage.h"

#include <numbers>

namespace platform {

DisplayObject::~DisplayObject() {
    if (mask_) --mask_->maskOf_;
}

// Asks for a frame only when none is due yet and the object and all its ancestors are visible.
void DisplayObject::redraw() {
    if (!stage_ || stage_->needsDrawing()) return;
    for (const DisplayObject* o = this; o; o = o->parent_)
        if (!o->visible_) return;
    stage_->requestFrame();
}

void DisplayObject::setVisible(bool visible) {
    if (visible_ == visible) return;
    // redraw ignores hidden objects, so the object counts as visible for the call. Otherwise
    // hiding it would bring no frame, and it would stay on the screen.
    visible_ = true;
    redraw();
    visible_ = visible;
}

void DisplayObject::setWidth(double width) {
    const double own = contentBounds().width;
    // Keeps the sign of the scale, so a mirrored object stays mirrored: content 100 wide at scale
    // -1 set to 50 gives -0.5. Content without width leaves the scale alone.
    if (own > 0) setScaleX(std::copysign(width / own, scaleX_));
}

void DisplayObject::setHeight(double height) {
    const double own = contentBounds().height;
    if (own > 0) setScaleY(std::copysign(height / own, scaleY_));
}

void DisplayObject::setMask(Ref<DisplayObject> mask) {
    if (mask_ == mask) return;
    if (mask) ++mask->maskOf_;
    // Counted down before the assignment below, which may let go of the last reference to the old
    // mask.
    if (mask_) --mask_->maskOf_;
    mask_ = std::move(mask);
    redraw();
}

void DisplayObject::setFilters(std::vector<Filter> filters) {
    if (filters_ == filters) return;
    filters_ = std::move(filters);
    redraw();
}

// The nearest glow wins, from the object upwards. The pointer leads into that object's filters and
// is valid only until they are replaced.
const Filter* DisplayObject::glow() const {
    for (const DisplayObject* o = this; o; o = o->parent_)
        for (const Filter& f : o->filters_)
            if (f.kind == Filter::glow) return &f;
    return nullptr;
}

void DisplayObject::removeFromParent() {
    if (parent_) parent_->removeChild(this);
}

// An object counts as inside itself; nothing is inside null.
bool DisplayObject::isInside(const DisplayObject* ancestor) const {
    const DisplayObject* o = this;
    while (o && o != ancestor) o = o->parent_;
    return o != nullptr;
}

EventDispatcher* DisplayObject::eventParent() const {
    return parent_;
}

Matrix DisplayObject::matrix() const {
    // Scales first, then turns, then moves.
    if (rotation_ == 0) return {scaleX_, 0, 0, scaleY_, x_, y_};
    const double angle = rotation_ * std::numbers::pi / 180;
    // A half turn is used to mirror pictures and has to be exact.
    const bool half = std::fmod(std::fabs(rotation_), 360) == 180;
    const double cosine = half ? -1 : std::cos(angle), sine = half ? 0 : std::sin(angle);
    return {scaleX_ * cosine, scaleX_ * sine, -scaleY_ * sine, scaleY_ * cosine, x_, y_};
}

Matrix DisplayObject::stageMatrix() const {
    Matrix m = matrix();
    for (const DisplayObject* o = parent_; o; o = o->parent_) m = m.then(o->matrix());
    return m;
}

Rect DisplayObject::boundsIn(const DisplayObject& other) const {
    return stageMatrix().then(other.stageMatrix().inverted()).apply(contentBounds());
}

// A box in stage coordinates, empty when the object or an ancestor is hidden, fully transparent or
// used as a mask. Each mask on the way up cuts it by the box around its content.
Rect DisplayObject::shownArea() const {
    if (!stage_) return {};
    Rect area = stageMatrix().apply(contentBounds());
    area = area.intersected({0, 0, double(stage_->stageWidth()), double(stage_->stageHeight())});
    for (const DisplayObject* o = this; o; o = o->parent_) {
        if (!o->visible_ || o->alpha_ <= 0 || o->maskOf_) return {};
        if (o->mask_)
            area = area.intersected(o->maskMatrix().then(o->stageMatrix()).apply(o->mask_->contentBounds()));
    }
    return area;
}

// From the mask's coordinates to the own ones.
Matrix DisplayObject::maskMatrix() const {
    // The chain stops below this object, so a mask within it moves along with it.
    if (mask_->isInside(this)) {
        Matrix m;
        for (const DisplayObject* o = mask_.get(); o != this; o = o->parent_) m = m.then(o->matrix());
        return m;
    }
    // Beside the object, or in no container at all: then it lies in the object's container.
    if (mask_->parent_) return mask_->stageMatrix().then(stageMatrix().inverted());
    // For a mask at x 5 and an object at x 20, neither scaled nor turned, the mask begins at -15
    // in the object's coordinates.
    return mask_->matrix().then(matrix().inverted());
}

void DisplayObject::coverage(const Matrix& matrix, std::vector<SDL_Rect>& areas) const {
    const SDL_Rect area = wholePixels(matrix.apply(contentBounds()));
    if (area.w > 0 && area.h > 0) areas.push_back(area);
}

void DisplayObject::render(Painter& painter) {
    if (!visible_ || alpha_ <= 0 || maskOf_) return;
    const Painter::State outer = painter.state;
    painter.state.matrix = matrix().then(outer.matrix);
    painter.state.alpha *= alpha_;
    if (!mask_) {
        renderContent(painter);
    } else {
        // Masks lie within each other; all their areas share one stack.
        static std::vector<SDL_Rect> areas;
        // Kept as an index: masked objects drawn below add to the same vector, which may move its
        // storage. They shrink it back to where they began, so these entries stay.
        const size_t begin = areas.size();
        mask_->coverage(maskMatrix().then(painter.state.matrix), areas);
        const size_t end = areas.size();
        // The content is drawn once for each area of the mask, each time clipped to that area
        // within the outer clip. Areas wholly outside are skipped.
        for (size_t i = begin; i < end; ++i)
            if (SDL_IntersectRect(&areas[i], &outer.clip, &painter.state.clip)) renderContent(painter);
        areas.resize(begin);
    }
    painter.state = outer;
}

void DisplayObject::renderContent(Painter& painter) {
    const bool before = painter.state.grey;
    // Grey is handed down: an object below a grey one cannot switch it off. The old value is put
    // back so that siblings keep their colours.
    for (const Filter& f : filters_) painter.state.grey = painter.state.grey || f.kind == Filter::grey;
    draw(painter);
    painter.state.grey = before;
}

// True when the point falls outside the mask, so that the object cannot be hit there.
bool DisplayObject::masks(Point stage) const {
    return mask_ && !mask_->hits(maskMatrix().then(stageMatrix()).inverted().apply(stage));
}

DisplayObject::Touched DisplayObject::touched(Point stage) {
    if (!visible_ || maskOf_ || masks(stage) || !hits(fromStage(stage))) return {};
    return touchable_ ? Touched{this, false} : Touched{nullptr, true};
}

// On the way in stage_ is set before anyone is told; on the way out it is cleared last. So
// onStageChanged and the listeners find a stage both times, which Clip needs to take off its
// listener. The reference keeps the object alive if a listener drops it.
void DisplayObject::enterStage(Stage* stage) {
    if (stage_ == stage) return;
    const Ref<DisplayObject> alive(this);
    if (stage) {
        stage_ = stage;
        onStageChanged(true);
        dispatch(events::ADDED_TO_STAGE);
    } else {
        onStageChanged(false);
        dispatch(events::REMOVED_FROM_STAGE);
        stage_ = nullptr;
    }
}

} // namespace platform
