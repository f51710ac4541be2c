/*
 * Shows a counter's value on the parent widget and follows its changes. A new key from setNumId
 * and the refresh signal both lead to numUpdate, which reads the count, makes or drops the circle,
 * writes the number and has place() set the position. The circle is made at the first positive
 * count and reused until the count is 0.
 */
#include "widgets/Badge.h"

#include "config/UiConfig.h"
#include "stores/MsgInfoItems.h"
#include "ui/UiUtils.h"
#include "widgets/Background.h"

namespace widgets {

using namespace platform;
using stores::MsgInfoItems;

void NumInfoCircle::construct() {
    Container::construct();
    setTouchable(false);
    setTouchChildren(false);
    circle_ = make<Picture>(skin("Circle"));
    label_ = make<ui::UiLabel>("", 0xffffff, config::UiConfig::isLarge() ? 18 : 12);
    addChild(circle_);
    addChild(label_);
}

void NumInfoCircle::setNum(int32_t count) {
    // The text goes first because the centring below reads the label's new size.
    label_->setText(std::to_string(count));
    label_->moveTo(ui::halved(circle_->width() - label_->width()),
                   ui::halved(circle_->height() - label_->height()));
}

void Badge::construct() {
    Container::construct();
    setTouchable(false);
    setTouchChildren(false);
    NumInfoManager::refresh.on(this, &Badge::numUpdate);
}

void Badge::setNumId(int32_t key) {
    key_ = key;
    numUpdate(key);
}

void Badge::numUpdate(int32_t key) {
    // The signal carries the key of one counter, so a badge skips those of others. The test for
    // key <= 0 is needed too, as a badge without a counter has key_ 0 and would match a key of 0.
    if (key <= 0 || key != key_) return;
    const int32_t count = MsgInfoItems::getInstance().getMsgNum(key);
    if (count == 0) ui::drop(circle_);
    if (count <= 0) return;
    if (!circle_) {
        circle_ = make<NumInfoCircle>();
        addChild(circle_);
        if (parent()) parent()->addChild(this); // above what came after it
    }
    circle_->setNum(count);
    place();
}

void Badge::place() {
    if (!parent() || !circle_) return;
    setX(0); // the widget's width includes the badge, which must not widen it
    const double whole = parent()->width();
    // On a parent 200 wide, along 0.7 gives x = 140, while END gives 200 less the badge's own
    // width, so that the right edges meet.
    moveTo(along_ == END ? whole - width() : whole * along_, y_);
}

} // namespace widgets
