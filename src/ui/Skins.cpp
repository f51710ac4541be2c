/*
 * Looks a key up through a replaceable source and falls back to a striped placeholder. One map
 * holds both the decoded pictures and the placeholders, so a key is decoded, or warned about,
 * once.
 */
#include "ui/Skins.h"

#include "embedded/Embedded.h"
#include "platform/core/Log.h"
#include "platform/text/TextField.h"

#include <map>

namespace ui {

using namespace platform;

namespace {

// Pictures that were made here, kept: they are asked for again and again.
std::map<std::string, Ref<Bitmap>, std::less<>>& made() {
    static std::map<std::string, Ref<Bitmap>, std::less<>> pictures;
    return pictures;
}

Ref<Bitmap> compiledIn(std::string_view key) {
    if (const auto known = made().find(key); known != made().end()) return known->second;
    const auto bytes = embedded::file(key);
    const Ref<Bitmap> picture = bytes.empty() ? nullptr : Bitmap::decode(bytes);
    // A failure must not be stored: get() would find the entry and return null.
    if (picture) made().emplace(key, picture);
    return picture;
}

Skins::Source& source() {
    static Skins::Source current = compiledIn;
    return current;
}

} // namespace

void Skins::setSource(Source found) {
    // An empty function brings back the compiled-in pictures, as calling it would throw.
    source() = found ? std::move(found) : compiledIn;
}

Ref<Bitmap> Skins::get(std::string_view key) {
    if (const Ref<Bitmap> found = source()(key)) return found;
    // The source is asked first, so a picture that the store gets later takes the place of a
    // placeholder made before.
    if (const auto known = made().find(key); known != made().end()) return known->second;
    logWarn("no picture " + std::string(key));
    return made().emplace(key, placeholder(key)).first->second;
}

Ref<Bitmap> Skins::placeholder(std::string_view key, int width, int height) {
    const Ref<Bitmap> picture = Bitmap::create(width, height);
    for (int y = 0; y < picture->height(); ++y)
        for (int x = 0; x < picture->width(); ++x)
            picture->setPixel(x, y, (x + y) / 6 % 2 ? 0xffb03080u : 0xff702050u);
    const auto name = make<TextField>(TextFormat{{12, 0xffffff}});
    name->setText(key);
    // At the default width of 96 a key 188 wide is halved to fit 94; longer ones are cut at the
    // right.
    const double scale = std::clamp((width - 2) / name->width(), 0.5, 1.0);
    picture->draw(*name, {scale, 0, 0, scale, std::max(0.0, (width - name->width() * scale) / 2),
                          (height - name->height() * scale) / 2});
    return picture;
}

} // namespace ui
