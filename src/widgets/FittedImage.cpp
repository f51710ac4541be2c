#include "widgets/FittedImage.h"

#include "ui/Place.h"

namespace widgets {

void FittedImage::construct() {
    UiPage::construct();
    setTouchable(false);
    image_ = add<Image>();
    image_->completeFun = [this] { fit(); };
    if (!firstName_.empty()) show(firstName_);
    if (mode_ != cover) return;
    const auto window = add<platform::Shape>();
    window->graphics().beginFill(0);
    window->graphics().drawRect(0, 0, getWidth(), getHeight());
    image_->setMask(window);
}

void FittedImage::show(std::string_view folder, int32_t id) {
    show(std::string(folder) + "/" + std::to_string(id));
}

void FittedImage::show(std::string_view name) {
    const std::string url = imageUrl(name);
    if (std::exchange(url_, url) != url) image_->setUrl(url);
}

void FittedImage::fit() {
    const platform::Rect own = image_->contentBounds();
    if (own.width <= 0 || own.height <= 0) return;
    const double scaleX = getWidth() / own.width, scaleY = getHeight() / own.height;
    const double scale = mode_ == cover ? std::max(scaleX, scaleY) : std::min(scaleX, scaleY);
    ui::place(image_).fill(mode_ == stretch ? area() : area().centred(own.width * scale, own.height * scale));
    if (loaded) loaded();
}

} // namespace widgets
