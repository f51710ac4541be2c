/*
 * Turns PNG, JPEG and GIF bytes into plain ARGB pixels and works on them through windows on a
 * shared store. Encoded bytes have their stated size checked first, then go to SDL_image or, for a
 * GIF, to giflib; a failure comes out as empty pixel data, which Bitmap::decode turns into null.
 * Bitmaps reach their pixels through row(), which checks no bounds, so setPixel, fill and
 * copyPixels clip first and raise the store's version after writing.
 */
#include "platform/display/Bitmap.h"

#include "platform/data/Bytes.h"
#include "platform/display/Painter.h"
#include "platform/display/PixelCache.h"

#include <SDL_image.h>

#include <cstring>
#include <gif_lib.h>

namespace platform {

namespace {

constexpr int largestSide = 16384;
// 67,108,864 pixels, such as 8192 x 8192: 256 MiB at four bytes each.
constexpr size_t mostPixels = size_t(1) << 26;

// Who decodes a picture, and how many pixels it will have by its header. That is checked before anything is
// decoded: a few bytes can stand for gigabytes.
struct Header {
    SDL_Surface* (*load)(SDL_RWops*) = nullptr; // null when it is no PNG or JPEG
    size_t pixels = 0;
};

// Reads just far enough to learn the size. Bytes that end too early surface as the reader's
// DataError, which decodePicture takes as no picture.
Header readHeader(std::span<const uint8_t> bytes) {
    using namespace std::string_view_literals;
    const std::string_view text(reinterpret_cast<const char*>(bytes.data()), bytes.size());
    ByteReader in(bytes, std::endian::big);
    // The sv suffix keeps the zero bytes inside the literal; a plain C string would end at the
    // first. The 16 bytes matched are the signature and the length and name of the first chunk, so
    // width and height come next.
    if (text.starts_with("\x89PNG\r\n\x1a\n\0\0\0\rIHDR"sv)) {
        in.skip(16);
        const size_t width = in.u32();
        return {IMG_LoadPNG_RW, width * in.u32()};
    }
    if (text.starts_with("\xff\xd8")) {
        in.skip(2);
        while (true) {
            while (in.u8() != 0xff) {
            }
            uint8_t marker = in.u8();
            while (marker == 0xff) marker = in.u8();
            if (marker < 0xc0 || (marker >= 0xd0 && marker <= 0xd8)) continue; // has no length
            const uint16_t size = in.u16();
            // 0xc4, 0xc8 and 0xcc lie among the frame markers but start no frame. In a frame
            // header one byte of precision comes before height and width.
            if (marker <= 0xcf && marker != 0xc4 && marker != 0xc8 && marker != 0xcc) {
                in.skip(1);
                const size_t height = in.u16();
                return {IMG_LoadJPG_RW, height * in.u16()};
            }
            // The length counts its own two bytes, which are already read: 16 leaves 14 to skip. A
            // length below 2 skips nothing instead of going negative.
            in.skip(size - std::min<uint16_t>(size, 2));
        }
    }
    return {};
}

// The read callback for giflib. UserData points at a span that shrinks from the front with every
// call, so it holds what is still unread; at the end fewer bytes than asked for are returned.
int readGif(GifFileType* file, GifByteType* to, int size) {
    auto& left = *static_cast<std::span<const uint8_t>*>(file->UserData);
    const size_t count = std::min(left.size(), size_t(size));
    std::copy_n(left.begin(), count, to);
    left = left.subspan(count);
    return int(count);
}

// The first image of a GIF. SDL's decoder is not used: when that image is damaged, it looks for another one
// in the rest of the file, of whatever size.
PixelData decodeGif(std::span<const uint8_t> bytes) {
    const auto close = [](GifFileType* file) { DGifCloseFile(file, nullptr); };
    const std::unique_ptr<GifFileType, decltype(close)> file(DGifOpen(&bytes, readGif, nullptr), close);
    GraphicsControlBlock control{0, false, 0, NO_TRANSPARENT_COLOR};
    GifRecordType record = UNDEFINED_RECORD_TYPE;
    // Extensions are walked block by block up to the first other record; only a graphics control
    // block matters, for its transparent colour.
    while (file && DGifGetRecordType(file.get(), &record) && record == EXTENSION_RECORD_TYPE) {
        int kind = 0;
        GifByteType* block = nullptr; // begins with its length
        for (int read = DGifGetExtension(file.get(), &kind, &block); read && block;
             read = DGifGetExtensionNext(file.get(), &block))
            if (kind == GRAPHICS_EXT_FUNC_CODE) DGifExtensionToGCB(block[0], block + 1, &control);
    }
    // When the file could not be opened, record is still undefined, so this returns before file is
    // used.
    if (record != IMAGE_DESC_RECORD_TYPE || !DGifGetImageDesc(file.get())) return {};

    const GifImageDesc& image = file->Image;
    const size_t width = size_t(image.Width), height = size_t(image.Height);
    if (width * height > mostPixels) return {};
    std::array<uint32_t, 256> colours;
    // A pixel may name a colour beyond the map. With all 256 entries filled, every one-byte index
    // finds a value.
    colours.fill(0xffffffff);
    if (const ColorMapObject* const map = image.ColorMap ? image.ColorMap : file->SColorMap)
        std::transform(map->Colors, map->Colors + map->ColorCount, colours.begin(), [](GifColorType c) {
            return 0xff000000 | uint32_t(c.Red) << 16 | uint32_t(c.Green) << 8 | c.Blue;
        });
    if (control.TransparentColor >= 0) colours[size_t(control.TransparentColor)] &= 0xffffff;

    PixelData data{image.Width, image.Height, std::vector<uint32_t>(width * height)};
    std::vector<GifPixelType> line(width);
    const auto readLines = [&](size_t first, size_t step) {
        for (size_t y = first; y < height; y += step) {
            if (!DGifGetLine(file.get(), line.data(), image.Width)) return false;
            std::ranges::transform(line, data.pixels.begin() + ptrdiff_t(y * width),
                                   [&](GifPixelType pixel) { return colours[pixel]; });
        }
        return true;
    };
    // An interlaced image stores its rows in four passes. With 10 rows the order is 0 8, then 4,
    // then 2 6, then 1 3 5 7 9. The first row that fails ends the reading.
    const bool whole = image.Interlace
                           ? readLines(0, 8) && readLines(4, 8) && readLines(2, 4) && readLines(1, 2)
                           : readLines(0, 1);
    if (!whole) data = {};
    return data;
}

// Neither colour is multiplied by its alpha, so each is weighted by its share and the sum divided
// by the joint alpha. Alpha 128 with channel 200 over an opaque 100: rest is 127, alpha 255, the
// channel (200 * 128 + 100 * 127) / 255 = 150.
uint32_t over(uint32_t top, uint32_t below) {
    const uint32_t ta = top >> 24, ba = below >> 24;
    if (ta == 255 || ba == 0) return ta ? top : below;
    // From here on ta is above 0, so alpha cannot be a zero divisor.
    if (ta == 0) return below;
    const uint32_t rest = ba * (255 - ta) / 255, alpha = ta + rest;
    uint32_t result = alpha << 24;
    for (int shift = 0; shift < 24; shift += 8) {
        const uint32_t t = (top >> shift) & 255, b = (below >> shift) & 255;
        result |= ((t * ta + b * rest) / alpha) << shift;
    }
    return result;
}

} // namespace

PixelData decodePicture(std::span<const uint8_t> bytes) {
    if (bytes.size() > 3 && std::memcmp(bytes.data(), "GIF", 3) == 0) return decodeGif(bytes);
    PixelData data;
    // Keeps its null loader when reading the header throws, and the check below then returns empty
    // data.
    Header header;
    try {
        header = readHeader(bytes);
    } catch (const DataError&) {
    }
    if (!header.load || header.pixels > mostPixels) return data;
    SDL_RWops* stream = SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
    if (!stream) return data;
    SDL_Surface* read = header.load(stream);
    SDL_RWclose(stream);
    SDL_Surface* surface = read ? SDL_ConvertSurfaceFormat(read, SDL_PIXELFORMAT_ARGB8888, 0) : nullptr;
    SDL_FreeSurface(read);
    if (!surface) return data;
    // The header only promised a size; what the decoder made is measured again before memory is
    // taken for the copy.
    if (surface->w > 0 && surface->h > 0 && size_t(surface->w) * size_t(surface->h) <= mostPixels) {
        data.width = surface->w;
        data.height = surface->h;
        data.pixels.resize(size_t(surface->w) * surface->h);
        // Row by row, because a surface's pitch may be longer than width * 4.
        for (int y = 0; y < surface->h; ++y)
            std::memcpy(data.pixels.data() + size_t(y) * surface->w,
                        static_cast<const uint8_t*>(surface->pixels) + size_t(y) * surface->pitch,
                        size_t(surface->w) * 4);
    }
    SDL_FreeSurface(surface);
    return data;
}

std::vector<uint8_t> encodePng(const PixelData& picture) {
    // The surface borrows the pixels without copying them, so picture has to stay alive until it
    // is freed. Saving only reads them, hence the const_cast.
    SDL_Surface* surface =
        SDL_CreateRGBSurfaceWithFormatFrom(const_cast<uint32_t*>(picture.pixels.data()), picture.width,
                                           picture.height, 32, picture.width * 4, SDL_PIXELFORMAT_ARGB8888);
    // Noise may need a little more than its own size.
    std::vector<uint8_t> bytes(picture.pixels.size() * 5 + 65536);
    SDL_RWops* stream = SDL_RWFromMem(bytes.data(), static_cast<int>(bytes.size()));
    const bool written = surface && IMG_SavePNG_RW(surface, stream, 0) == 0;
    bytes.resize(written ? static_cast<size_t>(SDL_RWtell(stream)) : 0);
    SDL_RWclose(stream);
    SDL_FreeSurface(surface);
    return bytes;
}

// Divides each channel by alpha: 64 at alpha 128 becomes 64 * 255 / 128 = 127. A channel above its
// alpha would pass 255 and is capped, or it would spill into its neighbour. Alpha 0 is left out,
// as it cannot divide.
void unmultiplyAlpha(std::span<uint32_t> pixels) {
    for (uint32_t& p : pixels) {
        const uint32_t a = p >> 24;
        if (a == 0 || a == 255) continue;
        uint32_t plain = a << 24;
        for (int shift = 0; shift < 24; shift += 8)
            plain |= std::min<uint32_t>(((p >> shift) & 255) * 255 / a, 255) << shift;
        p = plain;
    }
}

PixelStore::PixelStore(PixelData data) : data(std::move(data)) {}

// Defined here because the header only declares PixelCache, and destroying the unique_ptr needs
// the whole type.
PixelStore::~PixelStore() = default;

PixelCache& PixelStore::cache() {
    if (!cache_) cache_ = std::make_unique<PixelCache>(*this);
    return *cache_;
}

Bitmap::Bitmap(Ref<PixelStore> store, int x, int y, int width, int height)
    : store_(std::move(store)), x_(x), y_(y), width_(width), height_(height) {}

Ref<Bitmap> Bitmap::of(PixelData data) {
    // Read before data is moved into the store.
    const int width = data.width, height = data.height;
    return make<Bitmap>(make<PixelStore>(std::move(data)), 0, 0, width, height);
}

Ref<Bitmap> Bitmap::create(int width, int height, uint32_t argb) {
    width = std::clamp(width, 1, largestSide);
    height = std::clamp(height, 1, largestSide);
    return of({width, height, std::vector<uint32_t>(size_t(width) * height, argb)});
}

Ref<Bitmap> Bitmap::decode(std::span<const uint8_t> bytes) {
    PixelData data = decodePicture(bytes);
    return data.empty() ? nullptr : of(std::move(data));
}

uint32_t Bitmap::pixel(int x, int y) const {
    return x >= 0 && y >= 0 && x < width_ && y < height_ ? row(y)[x] : 0;
}

void Bitmap::setPixel(int x, int y, uint32_t argb) {
    if (x < 0 || y < 0 || x >= width_ || y >= height_) return;
    row(y)[x] = argb;
    store_->changed();
}

// Cuts both ends to this bitmap: 100 wide, x -10 and width 30 give columns 0 to 19. The sum is
// made in 64 bits so that a huge width cannot overflow, and a negative one gives an empty region.
// The offsets are added to the own ones, so a region of a region still points straight into the
// store.
Ref<Bitmap> Bitmap::region(int x, int y, int width, int height) const {
    const int left = std::clamp(x, 0, width_), top = std::clamp(y, 0, height_);
    const auto end = [](int from, int size, int first, int last) {
        return int(std::clamp<int64_t>(int64_t(from) + size, first, last));
    };
    const int right = end(x, width, left, width_), bottom = end(y, height, top, height_);
    return make<Bitmap>(store_, x_ + left, y_ + top, right - left, bottom - top);
}

Ref<Bitmap> Bitmap::clone() const {
    auto copy = create(width_, height_);
    copy->copyPixels(*this, {0, 0, double(width_), double(height_)}, 0, 0);
    return copy;
}

Ref<Bitmap> Bitmap::flipped(bool horizontally, bool vertically) const {
    auto copy = clone();
    // Rows are read from this bitmap, not from the copy, whose upper rows are already overwritten
    // when the lower ones are due.
    for (int y = 0; y < height_; ++y) {
        uint32_t* line = copy->row(y);
        std::memcpy(line, row(vertically ? height_ - 1 - y : y), size_t(width_) * 4);
        if (horizontally) std::reverse(line, line + width_);
    }
    return copy;
}

void Bitmap::fill(const Rect& area, uint32_t argb) {
    const Rect r = area.intersected({0, 0, double(width_), double(height_)});
    for (int y = int(r.y); y < int(r.bottom()); ++y)
        std::fill(row(y) + int(r.x), row(y) + int(r.right()), argb);
    store_->changed();
}

// All limits are offsets from the area's corner, so one range serves source and target. With area
// x 10 and width 30, a source 20 wide, x -4 and a target 100 wide, left is 4 and right is min(30,
// 10, 104) = 10: source columns 14 to 19 land in 0 to 5.
void Bitmap::copyPixels(const Bitmap& source, const Rect& area, int x, int y, bool layOver) {
    const int sx = int(area.x), sy = int(area.y);
    const int left = std::max({0, -sx, -x}), top = std::max({0, -sy, -y});
    const int right = std::min({int(area.width), source.width_ - sx, width_ - x});
    const int bottom = std::min({int(area.height), source.height_ - sy, height_ - y});
    // A negative width would turn into a huge size in the memmove; a negative height just runs no
    // loop.
    if (right <= left) return;
    for (int j = top; j < bottom; ++j) {
        const uint32_t* from = source.row(sy + j) + sx;
        uint32_t* to = row(y + j) + x;
        if (layOver)
            for (int i = left; i < right; ++i) to[i] = over(from[i], to[i]);
        else
            std::memmove(to + left, from + left, size_t(right - left) * 4);
    }
    store_->changed();
}

// The object is painted into a separate picture of this bitmap's size and only then laid over the
// pixels. An empty snapshot leaves the bitmap as it was.
void Bitmap::draw(DisplayObject& object, const Matrix& matrix) {
    const PixelData drawn = Painter::snapshot(object, matrix, width_, height_);
    if (drawn.empty()) return;
    const auto picture = of(drawn);
    copyPixels(*picture, {0, 0, double(width_), double(height_)}, 0, 0, true);
}

} // namespace platform
