/*
 * Starts a title with a blank bitmap of the size given for the layout, so that its room is kept,
 * and asks for the file of the current style on construction.
 */
#include "widgets/PictureTitles.h"

#include "config/UiConfig.h"

namespace widgets {

using namespace platform;
using config::UiConfig;

static Ref<Bitmap> blank(Point size) {
    return Bitmap::create(int(size.x), int(size.y));
}

PictureTitle::PictureTitle(std::string path, Point smallSize, Point largeSize)
    : Image(blank(UiConfig::isLarge() ? largeSize : smallSize)), path_(std::move(path)) {}

void PictureTitle::construct() {
    Image::construct();
    setUrl(imageUrl(path_ + UiConfig::getStyle()));
}

} // namespace widgets
