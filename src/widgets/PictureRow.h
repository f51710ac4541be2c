// A row or column of pictures, aligned in a box of fixed size: the base of digit displays and star rows.
#pragma once

#include "platform/display/Container.h"
#include "platform/display/Picture.h"

namespace widgets {

class PictureRow : public platform::Container {
public:
    enum Direction { HORIZONTAL, VERTICAL };
    enum LayoutType { LEFT_OR_TOP, CENTER, RIGHT_OR_BOTTOM };

    void construct() override;

    Direction direction() const { return direction_; }
    void setDirection(Direction direction);
    LayoutType layoutType() const { return layoutType_; }
    void setLayoutType(LayoutType type);
    // The width of the pictures that are shown; width() is that of the box.
    double getContentWidth() const { return row_->width(); }

protected:
    // The box has room for `slots` pictures of the sample's size, and starts filled with them.
    PictureRow(uint32_t slots, platform::Ref<platform::Bitmap> sample);

    uint32_t slots() const { return slots_; }
    void show(const std::vector<platform::Ref<platform::Bitmap>>& pictures);

private:
    void layOut();

    uint32_t slots_;
    platform::Ref<platform::Bitmap> sample_;
    Direction direction_ = HORIZONTAL;
    LayoutType layoutType_ = LEFT_OR_TOP;
    platform::Ref<platform::Container> row_ = platform::make<platform::Container>();
};

} // namespace widgets
