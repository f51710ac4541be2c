/*
 * Cuts the frames of one action to their visible part, packs them into one picture and writes it
 * behind an XML text that tells where each frame lies. The frame table counts frames by their
 * position, so add has to be called in its order, and for all frames before file is called. What
 * add cuts off is not lost: file turns the stored distances into offsets by which a frame is put
 * back in its place.
 */
#include "Sheet.h"

#include "engine/FrameConfig.h"
#include "platform/data/Bytes.h"

#include <algorithm>
#include <numeric>
#include <stdexcept>

namespace art {

// Fills rows from left to right, the tallest pictures first, and returns the places in the order
// of the input. With a width of 100, the sizes 60x10, 50x30 and 30x20 get the places (0, 31), (0,
// 0) and (51, 0), and 82 by 42 pixels in all.
Packed pack(const std::vector<std::pair<int, int>>& sizes, int width) {
    std::vector<size_t> order(sizes.size());
    std::iota(order.begin(), order.end(), 0);
    std::stable_sort(order.begin(), order.end(),
                     [&](size_t a, size_t b) { return sizes[a].second > sizes[b].second; });
    Packed result;
    result.places.resize(sizes.size());
    int x = 0, y = 0, below = 0;
    for (size_t i : order) {
        const auto [w, h] = sizes[i];
        // A picture wider than the limit still gets a row of its own and makes the result wider.
        if (x > 0 && x + w > width) x = 0, y = below;
        result.places[i] = {x, y};
        // One empty pixel keeps neighbours out when a picture is drawn enlarged.
        x += w + 1;
        below = std::max(below, y + h + 1);
        result.width = std::max(result.width, x);
    }
    result.height = below;
    return result;
}

Sheet::Sheet(std::string kind, std::string action) : kind_(std::move(kind)), action_(std::move(action)) {}

void Sheet::add(const Canvas& frame, double x, double y) {
    const Rect seen = frame.visible();
    frames_.push_back({frame.cut(seen), int(std::lround(seen.x - x)), int(std::lround(seen.y - y))});
}

std::vector<uint8_t> Sheet::file() const {
    const auto* kind = engine::FrameConfig::kind(kind_);
    const auto* entry = kind ? kind->entry(action_) : nullptr;
    if (!entry) throw std::runtime_error("the frame table knows no " + kind_ + " " + action_);
    // A direction that begins at frame 8 and has 8 frames needs 16 in the sheet.
    for (const auto& direction : entry->directions)
        if (size_t(direction.firstFrame + entry->frameCount) > frames_.size())
            throw std::runtime_error("too few frames for " + kind_ + " " + action_);
    // Where the figure's feet are in the uncut frame.
    const auto anchor = engine::FrameConfig::offset(kind->id);
    std::vector<std::pair<int, int>> sizes;
    for (const Frame& f : frames_) sizes.push_back({f.picture.width(), f.picture.height()});
    const Packed packed = pack(sizes, 1024);
    Canvas all(packed.width, packed.height);
    std::string text = "<TextureAtlas type=\"" + kind_ + "\" imagePath=\"" + action_ + ".png\">\n";
    for (size_t i = 0; i < frames_.size(); ++i) {
        const Frame& f = frames_[i];
        const auto [x, y] = packed.places[i];
        all.put(f.picture, x, y);
        const auto attribute = [&](const char* name, int value) {
            text += std::string(" ") + name + "=\"" + std::to_string(value) + "\"";
        };
        text += "<SubTexture";
        attribute("x", x), attribute("y", y);
        attribute("width", f.picture.width()), attribute("height", f.picture.height());
        // With the anchor at 150 and a picture that begins 30 to the left of the feet, frameX is
        // -120.
        attribute("frameX", -(int(anchor.x) + f.left)), attribute("frameY", -(int(anchor.y) + f.top));
        text += "/>\n";
    }
    text += "</TextureAtlas>\n";

    platform::ByteWriter file(std::endian::big);
    const auto picture = all.png();
    file.u32(uint32_t(text.size()));
    file.text(text);
    file.u32(uint32_t(picture.size()));
    file.bytes(picture);
    return file.take();
}

} // namespace art
