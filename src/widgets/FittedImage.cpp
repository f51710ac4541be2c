/*
 * Loads a picture by resource name or file path, then scales and centres it in the page's area as
 * the mode demands. Each way of showing ends in load(), which ignores the URL that is already set.
 * The image's completion leads to fit(), which sizes the picture and then calls the listener.
 */
#include "widgets/FittedImage.h"

#include "config/Config.h"
#include "ui/Place.h"

namespace widgets {

void FittedImage::construct() {
    UiPage::construct();
    setTouchable(false);
    image_ = add<Image>();
    // Attached before the first show(), so that the first picture is fitted as well.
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
    load(name.empty() ? "" : imageUrl(name));
}

void FittedImage::showFile(std::string_view file) {
    load(std::string(config::Config::CONTENTROOT) + std::string(file));
}

bool FittedImage::covers(platform::Point place) const {
    const platform::Bitmap* const bitmap = image_->bitmap();
    // From the parent's coordinates into the page's, and below into bitmap pixels: an inner x of
    // 60 on an image at 10 with scale 2 is pixel 25.
    const platform::Point inner{place.x - x(), place.y - y()};
    if (!bitmap || !ui::Area(image_).contains(inner)) return false;
    const uint32_t pixel = bitmap->pixel(int32_t((inner.x - image_->x()) / image_->scaleX()),
                                         int32_t((inner.y - image_->y()) / image_->scaleY()));
    return pixel >> 24 != 0;
}

void FittedImage::load(std::string url) {
    if (url == url_) return;
    url_ = std::move(url);
    url_.empty() ? image_->clear() : image_->setUrl(url_);
}

void FittedImage::fit() {
    const platform::Rect own = image_->contentBounds();
    if (own.width <= 0 || own.height <= 0) return;
    const double scaleX = getWidth() / own.width, scaleY = getHeight() / own.height;
    // A 100 by 50 picture in a 200 by 200 area has the factors 2 and 4. Cover takes 4 and gives
    // 400 by 200, keepShape takes 2 and gives 200 by 100.
    const double scale = mode_ == cover ? std::max(scaleX, scaleY) : std::min(scaleX, scaleY);
    ui::place(image_).fill(mode_ == stretch ? area() : area().centred(own.width * scale, own.height * scale));
    if (loaded) loaded();
}

} // namespace widgets
