/*
 * Turns taps and handle drags into a fraction of the bar's length, shown by the handle's place and
 * the bar's progress. Both reach goTo(), which works in bar coordinates, and from there setPos(),
 * which clamps, moves the parts and raises CHANGE. A drag listens on the stage, not on the handle,
 * and endDrag() removes those listeners on release, on leaving the stage and on disposal.
 */
#include "ui/UiSlider.h"

#include "ui/Input.h"
#include "ui/Resize.h"

namespace ui {

using namespace platform;

UiSlider::UiSlider(Ref<NineSlice> background, Ref<UiProgressBar> bar, Ref<UiButton> handle, double width,
                   double height, int32_t direction)
    : background_(std::move(background)),
      bar_(std::move(bar)),
      handle_(std::move(handle)),
      direction_(direction),
      firstWidth_(width),
      firstHeight_(height) {}

void UiSlider::construct() {
    UiPage::construct();
    addChild(background_);
    addChild(bar_);
    addChild(handle_);
    bar_->moveTo(inset, inset);
    bar_->setTouchable(false);
    bar_->setTouchChildren(false);
    // Size comes before position, because setPos() places the handle from the bar's length.
    setSize(firstWidth_, firstHeight_);
    setPos(1);
    on(events::CLICK, this, &UiSlider::tap);
    handle_->on(Input::press(), this, &UiSlider::press);
}

void UiSlider::setSize(double width, double height) {
    background_->setWidth(width);
    background_->setHeight(height);
    bar_->setWidth(std::max(width - 2 * inset, 0.0));
    bar_->setHeight(std::max(height - 2 * inset, 0.0));
    // The pad is half the difference across the track: a handle 40 high on a background 20 high
    // gives 10, and one 10 high gives -5.
    setPad(toInt(horizontal() ? (handle_->height() - background_->height()) / 2
                              : (handle_->width() - background_->width()) / 2));
}

void UiSlider::setPad(int32_t pad) {
    pad_ = pad;
    if ((horizontal() ? background_->height() : background_->width()) == 0) return;
    lowest_ = inset - pad;
    if (horizontal()) {
        background_->setY(pad);
        bar_->setY(pad + inset);
    } else {
        background_->setX(pad);
        bar_->setX(pad + inset);
    }
}

void UiSlider::setPosRange(double min, double max) {
    if (!(min >= 0 && min <= 1 && max >= 0 && max <= 1)) return;
    min_ = min;
    max_ = max;
    if (pos_ < min)
        setPos(min);
    else if (pos() > max)
        setPos(max);
}

double UiSlider::pos() const {
    return roundHalfUp(pos_ * 100) / 100.0;
}

void UiSlider::setPos(double position) {
    pos_ = position < min_ ? min_ : position > max_ ? max_ : position;
    // Centres the handle on the position: with a bar of 200 and a handle of 40, position 0.5 gives
    // 100 + 5 - 20 = 85.
    const double place = trackLength() * pos_ + inset - handleLength() / 2;
    if (horizontal())
        handle_->setX(place);
    else
        handle_->setY(place);
    bar_->setProgress(pos_);
    dispatch(events::CHANGE);
}

void UiSlider::goTo(double onTrack) {
    const double length = trackLength();
    if (length <= 0) return; // never sized
    setPos(onTrack < lowest_ ? 0 : onTrack > length ? 1 : onTrack / length);
}

void UiSlider::tap(PointerEvent& event) {
    if (static_cast<DisplayObject*>(event.target)->isInside(handle_.get())) return;
    // A CHANGE listener may drop the last reference to the slider, and COMPLETE still has to be
    // raised after it.
    const Ref<Object> alive(this);
    const Point at = event.in(*this);
    goTo((horizontal() ? at.x : at.y) - inset);
    dispatch(events::COMPLETE);
}

double UiSlider::pointer(const PointerEvent& event) const {
    return horizontal() ? Resize::getStageX(event.stageX) : Resize::getStageY(event.stageY);
}

void UiSlider::press(PointerEvent& event) {
    if (dragging_ || event.id > 1 || !stage()) return; // the stage reports the first finger's moves
    dragging_ = true;
    previous_ = pointer(event);
    stage()->on(events::MOUSE_MOVE, this, &UiSlider::drag);
    stage()->on(events::MOUSE_UP, this, &UiSlider::release);
}

void UiSlider::drag(PointerEvent& event) {
    const double now = pointer(event), place = horizontal() ? handle_->x() : handle_->y();
    const double moved = now - std::exchange(previous_, now);
    // Undoes the sum in setPos(): a handle of 40 at 85, moved by 10, gives 85 + 10 + 20 - 5 = 110,
    // which is 0.55 of a bar of 200.
    goTo(place + moved + handleLength() / 2 - inset);
}

void UiSlider::endDrag() {
    if (!dragging_) return;
    dragging_ = false;
    if (!stage()) return;
    stage()->off(events::MOUSE_MOVE, this, &UiSlider::drag);
    stage()->off(events::MOUSE_UP, this, &UiSlider::release);
}

void UiSlider::release() {
    endDrag();
    dispatch(events::COMPLETE);
}

void UiSlider::onStageChanged(bool onStage) {
    if (!onStage) endDrag();
}

void UiSlider::dispose(bool flag) {
    if (disposed()) return;
    // Comes before the base's disposal, while stage() may still give the stage that holds the
    // listeners.
    endDrag();
    UiPage::dispose(flag);
    background_->setBitmap(nullptr);
    bar_->dispose();
    handle_->dispose();
}

} // namespace ui
