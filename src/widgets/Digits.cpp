/*
 * Turns numbers into digit bitmaps that are looked up by skin name, and shows them either one per
 * slot or copied side by side into a single bitmap.
 */
#include "widgets/Digits.h"

#include "widgets/Background.h"

namespace widgets {

using namespace platform;

static std::vector<Ref<Bitmap>> digitPictures(const std::string& digitSet, std::string_view digits) {
    std::vector<Ref<Bitmap>> pictures;
    for (const char digit : digits) pictures.push_back(skin(digitSet + digit));
    return pictures;
}

Numb::Numb(uint32_t length, std::string digitSet)
    : PictureRow(length, skin(digitSet + '0')), digitSet_(std::move(digitSet)) {}

void Numb::setValue(uint32_t value) {
    value_ = value;
    // With 3 slots, 12345 is shown as 123, while value() still returns 12345.
    show(digitPictures(digitSet_, std::to_string(value).substr(0, length())));
}

// Measures all digits first, because the target bitmap needs their summed width and greatest
// height before anything can be copied into it.
void SmallNumb::showNum(int32_t number) {
    const auto digits = digitPictures("SmallNum", std::to_string(number));
    int width = 0, height = 0;
    for (const auto& digit : digits) {
        width += digit->width();
        height = std::max(height, digit->height());
    }
    const auto composed = Bitmap::create(width, height);
    int x = 0;
    for (const auto& digit : digits) {
        composed->copyPixels(*digit, {0, 0, double(digit->width()), double(digit->height())}, x, 0);
        x += digit->width();
    }
    setBitmap(composed);
}

} // namespace widgets
