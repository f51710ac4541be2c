// Pixels that many objects may show. A bitmap is a window on a store of pixels: the frames of a sheet share
// the sheet's store, and the store lives as long as anybody shows a part of it.
#pragma once

#include "platform/core/Object.h"
#include "platform/display/Geometry.h"

#include <cstdint>
#include <memory>
#include <span>
#include <vector>

namespace platform {

class DisplayObject;
class PixelCache;

// Decoded pixels, 0xAARRGGBB, colour not multiplied by alpha. Plain data: may be made on a worker thread.
struct PixelData {
    int width = 0, height = 0;
    std::vector<uint32_t> pixels;
    bool empty() const { return pixels.empty(); }
};

// Reads PNG, JPEG or GIF. Empty when the bytes are not a sound picture or it is unreasonably large.
PixelData decodePicture(std::span<const uint8_t> bytes);
std::vector<uint8_t> encodePng(const PixelData& picture);

// Turns colours that are multiplied by their alpha, as blending and vector drawing leave them, into plain
// ones.
void unmultiplyAlpha(std::span<uint32_t> pixels);

class PixelStore final : public Object {
public:
    explicit PixelStore(PixelData data);
    ~PixelStore() override;

    PixelData data;
    // To be called after writing to the pixels.
    void changed() { ++version_; }
    uint32_t version() const { return version_; }
    // The textures of these pixels, and what drawing has found out about them.
    PixelCache& cache();

private:
    uint32_t version_ = 1;
    std::unique_ptr<PixelCache> cache_;
};

class Bitmap final : public Object {
public:
    Bitmap(Ref<PixelStore> store, int x, int y, int width, int height);

    static Ref<Bitmap> create(int width, int height, uint32_t argb = 0);
    static Ref<Bitmap> of(PixelData data);
    // Null when the bytes are no picture.
    static Ref<Bitmap> decode(std::span<const uint8_t> bytes);

    int width() const { return width_; }
    int height() const { return height_; }
    uint32_t pixel(int x, int y) const; // 0 outside
    void setPixel(int x, int y, uint32_t argb);

    // A part of this bitmap that shares its pixels; what lies outside is cut off.
    Ref<Bitmap> region(int x, int y, int width, int height) const;
    // A bitmap of its own with the same pixels.
    Ref<Bitmap> clone() const;
    Ref<Bitmap> flipped(bool horizontally, bool vertically) const;

    void fill(const Rect& area, uint32_t argb);
    // Replaces pixels by those of the source's area, or lays them over what is there.
    void copyPixels(const Bitmap& source, const Rect& area, int x, int y, bool over = false);
    // Draws an object as it looks now, placed by the matrix (identity: the object's own origin at 0, 0).
    void draw(DisplayObject& object, const Matrix& matrix = {});

    PixelStore& store() const { return *store_; }
    int storeX() const { return x_; }
    int storeY() const { return y_; }

private:
    uint32_t* row(int y) const {
        return store_->data.pixels.data() + size_t(y_ + y) * store_->data.width + x_;
    }

    Ref<PixelStore> store_;
    int x_, y_, width_, height_;
};

} // namespace platform
