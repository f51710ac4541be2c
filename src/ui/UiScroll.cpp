#include "ui/UiScroll.h"

#include "ui/AssetsManager.h"
#include "ui/Input.h"
#include "ui/UiButton.h"
#include "ui/UiUtils.h"

namespace ui {

using namespace platform;

namespace {

constexpr double barThickness = 5, barInset = 2, shortestBar = 20;

bool isPicture(const DisplayObject& object) {
    return dynamic_cast<const Picture*>(&object) || dynamic_cast<const NineSlice*>(&object);
}

// The cell or page that something belongs to, also when it is only grouped there with other things.
UiPage* pageOf(const DisplayObject& object) {
    Container* holder = object.parent();
    while (holder && !dynamic_cast<UiPage*>(holder)) holder = holder->parent();
    return static_cast<UiPage*>(holder);
}

// Whether a point of the parent's coordinates lies on an object, or nearly so.
bool inBounds(const DisplayObject& object, Point at) {
    double width = object.width(), height = object.height();
    if (const auto* const container = dynamic_cast<const Container*>(&object))
        for (const auto& child : container->children()) {
            width = std::max(width, child->x() + child->width());
            height = std::max(height, child->y() + child->height());
        }
    const double margin = UiScroll::MARGIN;
    return at.x > object.x() - margin && at.y > object.y() - margin && at.x < object.x() + width + margin &&
           at.y < object.y() + height + margin;
}

} // namespace

UiScroll::UiScroll(Ref<UiPage> content, double width, double height, bool vertical)
    : slider_(std::move(content)),
      width_(width),
      height_(height),
      vertical_(vertical),
      ground_(UiUtils::getShapeRect(width, height, 0, 0)),
      mask_(UiUtils::getSpriteRect(width, height)) {}

void UiScroll::construct() {
    UiPage::construct();
    slider_->setTouchChildren(false);
    addChild(ground_);
    addChild(mask_);
    addChild(slider_);
    slider_->setMask(mask_);
    scrollBar_ =
        make<NineSlice>(AssetsManager::getInstane().getEmbedInstance(vertical_ ? "Scroller1" : "Scroller2"),
                        vertical_ ? Rect{0, 2, 5, 99} : Rect{2, 0, 99, 5});
    scrollBar_->setVisible(false);
    addChild(scrollBar_);
    slider_->on(events::CHANGE, this, &UiScroll::adjustMaximumSlide);
    slider_->on(events::ADDED, this, &UiScroll::adjustMaximumSlide);
    adjustMaximumSlide();
    on(Input::press(), this, &UiScroll::press);
    platform::clock().after(100, this, [this] {
        if (slider_->getWidth() > 0 && slider_->getHeight() > 0) showScrollBar();
    });
}

Point UiScroll::pointer() const {
    return stage() ? fromStage(stage()->pointer()) : Point{};
}

void UiScroll::setMaskSize(double width, double height) {
    width_ = width;
    height_ = height;
    for (Graphics* const area : {&mask_->graphics(), &ground_->graphics()}) {
        area->clear();
        area->beginFill(0, 0);
        area->drawRect(0, 0, width, height);
    }
    sliderMoved();
}

void UiScroll::moveContent(double position) {
    if (vertical_)
        slider_->setY(position);
    else
        slider_->setX(position);
    sliderMoved();
}

void UiScroll::setSliderPos(double position) {
    if (vertical_ && !scrollable_) return;
    if (std::abs(position - sliderPos()) < MAXIMUM_DY) moveContent(position);
}

void UiScroll::adjustMaximumSlide() {
    length_ = vertical_ ? slider_->getHeight() : slider_->getWidth();
    maximumSlide_ = std::max(length_ - viewLength(), 0.0);
    if (sliderPos() < -maximumSlide_) moveContent(-maximumSlide_);
    if (vertical_ && isAutoScroll) {
        if (rest_) rest_ = -maximumSlide_;
        setSliderPos(-maximumSlide_);
    }
    scrollBar_->setVisible(false); // unless there is still something to scroll
    showScrollBar();
}

void UiScroll::toTop() {
    platform::clock().cancel(moving_); // it would carry the content away again
    pressPos_ -= sliderPos();          // and so would a finger that lies on it
    moveContent(0);
}

void UiScroll::toBottom() {
    platform::clock().cancel(moving_);
    // A list learns the sizes of its last rows only when they come into view.
    for (double range = -1; range != maximumSlide_;) {
        range = maximumSlide_;
        moveContent(-toInt(range));
    }
}

void UiScroll::showScrollBar() {
    const double view = viewLength();
    if (!scrollable_ || length_ <= view) return;
    scrollBar_->setVisible(true);
    double length = view / length_ * view, begin = -sliderPos() / length_ * view + 2 * barInset;
    if (begin < barInset) {
        length += begin;
        begin = barInset;
    }
    const double end = view - 4 * barInset;
    if (begin + length > end) length = end - begin;
    // However long the content is, the bar can be seen.
    if (length < shortestBar) {
        length = std::min(shortestBar, end - barInset);
        begin = std::clamp(begin, barInset, std::max(barInset, end - length));
    }
    if (length <= 0) return;
    if (vertical_) {
        scrollBar_->moveTo(width_ - barThickness - barInset, begin);
        scrollBar_->setHeight(length);
    } else {
        scrollBar_->moveTo(begin, height_ - barThickness - barInset);
        scrollBar_->setWidth(length);
    }
}

void UiScroll::press(PointerEvent& event) {
    const Point at = event.in(*this);
    if (pressed_ || event.id > 1 || !stage()) return; // the first finger scrolls
    pressed_ = true;
    pressPoint_ = at;
    pressPos_ = sliderPos();
    platform::clock().cancel(moving_);
    lookedAt_ = platform::clock().now();
    looking_ = platform::clock().every(DELTA_TOUCH, this, [this] { mouseMoveHandler(); });
    setTouchChildren(false);
    stage()->on(Input::release(), this, &UiScroll::release);
}

void UiScroll::mouseMoveHandler() {
    lookedAt_ = platform::clock().now();
    const Point at = pointer();
    const double before = sliderPos();
    setSliderPos(pressPos_ + (vertical_ ? at.y - pressPoint_.y : at.x - pressPoint_.x));
    delta_ = sliderPos() - before;
    const double aside = vertical_ ? at.x - pressPoint_.x : at.y - pressPoint_.y;
    distance_ = std::max({distance_, std::abs(sliderPos() - pressPos_), std::abs(aside)});
    if (isMove()) {
        giveUpTarget();
        showScrollBar();
    } else if (!target_) {
        target_ = pressButton();
    }
}

DisplayObject* UiScroll::searchHit(Container& container) {
    if (!container.stage()) return nullptr;
    const Point at = container.fromStage(container.stage()->pointer());
    for (int i = container.numChildren() - 1; i >= 0; --i) {
        DisplayObject* const child = container.getChildAt(i);
        if (!child->visible() || dynamic_cast<UiLabel*>(child) || !inBounds(*child, at)) continue;
        auto* const inner = dynamic_cast<Container*>(child);
        if (inner && !dynamic_cast<UiButton*>(child)) {
            DisplayObject* const hit = child->touchable() ? searchHit(*inner) : nullptr;
            if (hit) return hit;
        } else if (child->touchable() || !(inner || dynamic_cast<TextField*>(child))) {
            return child;
        }
    }
    return nullptr;
}

DisplayObject* UiScroll::pressButton() {
    DisplayObject* const hit = searchHit(*slider_);
    if (!hit || dynamic_cast<UiInput*>(hit)) return nullptr;
    const Ref<DisplayObject> alive(hit);
    if (dynamic_cast<UiButton*>(hit)) {
        PointerEvent press(Input::press(), 1, stage()->pointer(), false);
        hit->dispatch(press);
        hit->dispatch(UiItem::SELECTED);
    } else {
        (isPicture(*hit) ? pageOf(*hit) : hit)->dispatch(UiItem::SELECTED);
    }
    return hit;
}

// The press was no tap after all: what it pressed looks as before.
void UiScroll::giveUpTarget() {
    const Ref<DisplayObject> target = std::move(target_);
    if (!target) return;
    if (auto* const cell = dynamic_cast<UiItem*>(pageOf(*target))) cell->setIsSelected(cell->isSelected());
    if (dynamic_cast<UiButton*>(target.get())) target->dispatch(UiItem::CANCEL_SELECTED);
}

void UiScroll::forgetPress(const UiPage& cell) {
    const DisplayObject* part = target_.get();
    while (part && part != &cell) part = part->parent();
    if (!part) return;
    giveUpTarget();
    distance_ = THRESHOLD + 1;
}

void UiScroll::endPress() {
    if (!pressed_) return;
    pressed_ = false;
    setTouchChildren(true);
    platform::clock().cancel(looking_);
    if (stage()) stage()->off(Input::release(), this, &UiScroll::release);
}

void UiScroll::release(PointerEvent& event) {
    if (event.id > 1) return;
    if (Input::lost()) return giveUpPress();
    // Fingers are heard before timers are: a quick tap would end before the look that was due.
    if (platform::clock().now() - lookedAt_ >= DELTA_TOUCH) mouseMoveHandler();
    endPress();
    startMovement();
    distance_ = 0;
    const Ref<DisplayObject> target = std::move(target_);
    if (!target) return;
    UiPage* const page = pageOf(*target);
    const Ref<DisplayObject> told(isPicture(*target) || dynamic_cast<UiItem*>(page) ? page : target.get());
    if (told) told->dispatch(UiItem::CANCEL_SELECTED);
    if (auto* const text = dynamic_cast<TextField*>(target.get())) text->followLink(event.in(*text));
    if (!dynamic_cast<UiButton*>(target.get())) return;
    PointerEvent end(Input::release(), 1, {event.stageX, event.stageY}, false);
    target->dispatch(end);
}

void UiScroll::startMovement() {
    findRest();
    platform::clock().cancel(moving_);
    moving_ = platform::clock().every(DELTA, this, [this] { move(); });
}

// Whether the content stands beyond an end, from where it springs back.
bool UiScroll::findRest() {
    rest_.reset();
    if (sliderPos() > 0) rest_ = 0;
    if (sliderPos() < -maximumSlide_) rest_ = -maximumSlide_;
    return rest_.has_value();
}

void UiScroll::move() {
    if (rest_) {
        const double rest = std::clamp(*rest_, -maximumSlide_, 0.0); // the content may have become shorter
        delta_ = (rest - sliderPos()) * BOUNCE;
        setSliderPos(sliderPos() + delta_);
        if (std::abs(delta_) < 1) {
            stopMovement();
            if (disposed()) return;
            setSliderPos(rest);
        }
    } else {
        delta_ *= decay_;
        setSliderPos(sliderPos() + delta_);
        if (std::abs(delta_) < deltaThreshold_ || sliderPos() > 0 || sliderPos() < -maximumSlide_)
            if (!findRest()) stopMovement();
        if (disposed()) return;
    }
    showScrollBar();
}

void UiScroll::stopMovement() {
    platform::clock().cancel(moving_);
    dispatch(STOPPED);
}

void UiScroll::onStageChanged(bool onStage) {
    if (!onStage && pressed_) giveUpPress();
}

void UiScroll::giveUpPress() {
    endPress();
    giveUpTarget();
    distance_ = 0;
    startMovement();
}

void UiScroll::dispose(bool flag) {
    if (disposed()) return;
    endPress();
    platform::clock().cancel(moving_);
    target_ = nullptr;
    UiPage::dispose(flag);
    slider_->dispose();
}

} // namespace ui
