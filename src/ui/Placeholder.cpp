/*
 * Paints a striped picture with a key on it and notes its pixel store beside the key, so that
 * placeholderKey() recognises it by those pixels.
 */
#include "ui/Placeholder.h"

#include "platform/text/TextField.h"

#include <algorithm>

namespace ui {

using namespace platform;

namespace {

struct Made {
    Weak<PixelStore> pixels;
    std::string key;
};
std::vector<Made> made;

} // namespace

Ref<Bitmap> placeholder(std::string_view key) {
    constexpr int width = 64, height = 24;
    const Ref<Bitmap> picture = Bitmap::create(width, height);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) picture->setPixel(x, y, (x + y) / 6 % 2 ? 0xffb03080u : 0xff702050u);
    const auto name = make<TextField>(TextFormat{{12, 0xffffff}});
    name->setText(key);
    // A key 100 wide is shrunk to 0.62; beyond 124 the scale stays at 0.5 and the text begins at
    // the left edge, cut at the right.
    const double scale = std::clamp((width - 2) / name->width(), 0.5, 1.0);
    picture->draw(*name, {scale, 0, 0, scale, std::max(0.0, (width - name->width() * scale) / 2),
                          (height - name->height() * scale) / 2});
    // The weak handles keep no picture alive; entries of vanished ones go here.
    std::erase_if(made, [](const Made& entry) { return !entry.pixels.get(); });
    made.push_back({&picture->store(), std::string(key)});
    return picture;
}

std::optional<std::string> placeholderKey(const Bitmap& picture) {
    for (const Made& entry : made)
        if (entry.pixels.get() == &picture.store()) return entry.key;
    return {};
}

} // namespace ui
