/*
 * Loads a picture by name and, once it has arrived, scales and centres it in a fixed area.
 */
#include "widgets/ImgIcon.h"

#include "ui/Place.h"

namespace widgets {

void ImgIcon::construct() {
    Container::construct();
    addChild(image_);
    image_->completeFun = [this] { fitPicture(); };
}

void ImgIcon::setIcon(const std::string& name) {
    image_->setUrl(imageUrl(name));
}

// The smaller ratio wins, so neither side overflows: 200 x 80 in an area of 100 x 60 gives
// min(0.5, 0.75), hence 100 x 40.
void ImgIcon::fitPicture() {
    const double width = image_->bitmap()->width(), height = image_->bitmap()->height();
    const double scale = std::min(area_.width / width, area_.height / height);
    ui::place(image_).size(std::round(width * scale), std::round(height * scale)).centre(area_);
}

} // namespace widgets
