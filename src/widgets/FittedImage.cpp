#include "widgets/FittedImage.h"

#include "ui/Place.h"

namespace widgets {

void FittedImage::construct() {
    UiPage::construct();
    setTouchable(false);
    image_ = add<Image>();
    image_->completeFun = [this] { fit(); };
}

void FittedImage::show(std::string_view folder, int32_t id) {
    const std::string url = imageUrl(std::string(folder) + "/" + std::to_string(id));
    if (std::exchange(url_, url) != url) image_->setUrl(url);
}

void FittedImage::fit() {
    const platform::Rect own = image_->contentBounds();
    if (own.width <= 0 || own.height <= 0) return;
    const double scale = std::min(getWidth() / own.width, getHeight() / own.height);
    ui::place(image_).fill(mode_ == stretch ? area() : area().centred(own.width * scale, own.height * scale));
}

} // namespace widgets
