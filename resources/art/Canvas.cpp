#include "art/Canvas.h"

#include <SDL_image.h>

namespace art {

Canvas::Canvas(int width, int height)
    : surface_(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, std::max(width, 1), std::max(height, 1))) {
    if (cairo_surface_status(surface_.get()) != CAIRO_STATUS_SUCCESS)
        throw std::runtime_error("a picture of " + std::to_string(width) + " x " + std::to_string(height) +
                                 " pixels is too large to draw");
}

Canvas Canvas::load(const std::filesystem::path& png) {
    Canvas file;
    file.surface_.reset(cairo_image_surface_create_from_png(png.c_str()));
    if (cairo_surface_status(file.surface_.get()) != CAIRO_STATUS_SUCCESS) return {};
    // Files without transparency come in another layout.
    if (cairo_image_surface_get_format(file.surface_.get()) == CAIRO_FORMAT_ARGB32) return file;
    Canvas canvas(file.width(), file.height());
    canvas.put(file);
    return canvas;
}

cairo_t* Canvas::pen() {
    if (!pen_) pen_.reset(cairo_create(surface_.get()));
    return pen_.get();
}

const uint32_t* Canvas::row(int y) const {
    return reinterpret_cast<const uint32_t*>(cairo_image_surface_get_data(surface_.get()) +
                                             ptrdiff_t(y) * cairo_image_surface_get_stride(surface_.get()));
}

uint32_t* Canvas::row(int y) {
    cairo_surface_flush(surface_.get());
    cairo_surface_mark_dirty(surface_.get());
    return const_cast<uint32_t*>(std::as_const(*this).row(y));
}

void Canvas::put(const Canvas& picture, const Rect& part, double x, double y, double scale, double alpha) {
    cairo_t* c = pen();
    cairo_save(c);
    cairo_translate(c, x, y);
    cairo_scale(c, scale, scale);
    // A surface of its own, so that enlarging does not mix in what lies beside the part.
    cairo_surface_t* source =
        cairo_surface_create_for_rectangle(picture.surface_.get(), part.x, part.y, part.width, part.height);
    cairo_set_source_surface(c, source, 0, 0);
    cairo_pattern_set_filter(cairo_get_source(c), scale == 1 ? CAIRO_FILTER_NEAREST : CAIRO_FILTER_BEST);
    cairo_paint_with_alpha(c, alpha);
    cairo_surface_destroy(source);
    cairo_restore(c);
}

Canvas Canvas::cut(const Rect& part) const {
    Canvas piece(int(part.width), int(part.height));
    piece.put(*this, part, 0, 0);
    return piece;
}

Canvas Canvas::scaled(double scale) const {
    Canvas result(int(std::ceil(width() * scale)), int(std::ceil(height() * scale)));
    result.put(*this, 0, 0, scale);
    return result;
}

void Canvas::tone(double light, uint32_t dye) {
    uint8_t curve[256];
    for (int i = 0; i < 256; ++i) curve[i] = uint8_t(std::lround(255 * std::pow(i / 255.0, light)));
    for (int y = 0; y < height(); ++y) {
        uint32_t* line = row(y);
        for (int x = 0, end = width(); x < end; ++x) {
            const uint32_t p = line[x], a = p >> 24;
            if ((p & 0xffffff) == 0) continue;
            uint32_t c[3];
            for (int i = 0; i < 3; ++i) c[i] = std::min<uint32_t>(((p >> 8 * i) & 255) * 255 / a, 255);
            // All three grow alike, which keeps the hue.
            const uint32_t most = std::max({c[0], c[1], c[2]});
            for (uint32_t& v : c) v = v * curve[most] / most;
            if (dye) {
                const uint32_t grey = (c[0] + 5 * c[1] + 2 * c[2]) / 8;
                // Bright parts keep a little of their own light.
                for (int i = 0; i < 3; ++i)
                    c[i] = std::min<uint32_t>(grey * ((dye >> 8 * i) & 255) / 130 + grey * grey / 1500, 255);
            }
            line[x] = a << 24 | (c[2] * a / 255) << 16 | (c[1] * a / 255) << 8 | c[0] * a / 255;
        }
    }
}

void Canvas::dropShadow() {
    for (int y = 0; y < height(); ++y) {
        uint32_t* line = row(y);
        for (int x = 0, end = width(); x < end; ++x)
            if ((line[x] & 0xffffff) == 0 && line[x] >> 24 < 200) line[x] = 0;
    }
}

Rect Canvas::visible() const {
    int left = width(), top = height(), right = 0, bottom = 0;
    for (int y = 0; y < height(); ++y) {
        const uint32_t* line = row(y);
        for (int x = 0, end = width(); x < end; ++x)
            if (line[x] >> 24)
                left = std::min(left, x), right = std::max(right, x + 1), top = std::min(top, y),
                bottom = y + 1;
    }
    if (right == 0) return {0, 0, 1, 1};
    return {double(left), double(top), double(right - left), double(bottom - top)};
}

platform::PixelData Canvas::pixels() const {
    platform::PixelData data{width(), height(), {}};
    data.pixels.reserve(size_t(width()) * height());
    for (int y = 0; y < height(); ++y) data.pixels.insert(data.pixels.end(), row(y), row(y) + width());
    platform::unmultiplyAlpha(data.pixels);
    return data;
}

std::vector<uint8_t> Canvas::jpeg(int quality) const {
    auto* surface = SDL_CreateRGBSurfaceWithFormatFrom(const_cast<uint32_t*>(row(0)), width(), height(), 32,
                                                       cairo_image_surface_get_stride(surface_.get()),
                                                       SDL_PIXELFORMAT_XRGB8888);
    std::vector<uint8_t> bytes(size_t(width()) * height() * 3 + 65536);
    SDL_RWops* stream = SDL_RWFromMem(bytes.data(), int(bytes.size()));
    const bool written = surface && IMG_SaveJPG_RW(surface, stream, 0, quality) == 0;
    bytes.resize(written ? size_t(SDL_RWtell(stream)) : 0);
    SDL_RWclose(stream);
    SDL_FreeSurface(surface);
    return bytes;
}

} // namespace art
