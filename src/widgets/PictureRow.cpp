/*
 * Puts pictures end to end in an inner container and shifts that container within a box of fixed
 * size; a change of pictures, direction or alignment lays out everything again.
 */
#include "widgets/PictureRow.h"

namespace widgets {

using namespace platform;

PictureRow::PictureRow(uint32_t slots, Ref<Bitmap> sample) : slots_(slots), sample_(std::move(sample)) {}

void PictureRow::construct() {
    Container::construct();
    setTouchChildren(false);
    addChild(row_);
    show(std::vector(slots_, sample_));
}

void PictureRow::setDirection(Direction direction) {
    direction_ = direction;
    layOut();
}

void PictureRow::setLayoutType(LayoutType type) {
    layoutType_ = type;
    layOut();
}

void PictureRow::show(const std::vector<Ref<Bitmap>>& pictures) {
    row_->removeChildren();
    for (const auto& picture : pictures) row_->addChild(make<Picture>(picture));
    layOut();
}

void PictureRow::layOut() {
    const bool horizontal = direction_ == HORIZONTAL;
    const auto moveAlong = [horizontal](DisplayObject& object, double offset) {
        object.moveTo(horizontal ? offset : 0, horizontal ? 0 : offset);
    };
    double used = 0;
    for (const auto& picture : row_->children()) {
        moveAlong(*picture, used);
        used += horizontal ? picture->width() : picture->height();
    }

    const double boxWidth = double(sample_->width()) * (horizontal ? slots_ : 1);
    const double boxHeight = double(sample_->height()) * (horizontal ? 1 : slots_);
    graphics().clear();
    // Invisible, but it gives the container the size of the whole box when fewer pictures are
    // shown.
    graphics().beginFill(0, 0);
    graphics().drawRect(0, 0, boxWidth, boxHeight);
    graphics().endFill();

    // With 5 slots of width 20 and three such pictures, 100 - 60 leaves 40: the row starts at 0,
    // 20 or 40 by its alignment. More pictures than slots make this negative.
    const double spare = (horizontal ? boxWidth : boxHeight) - used;
    moveAlong(*row_, layoutType_ == LEFT_OR_TOP ? 0 : layoutType_ == CENTER ? spare / 2 : spare);
}

} // namespace widgets
