// A picture that is drawn on with Cairo and written as a file of the game.
#pragma once

#include "platform/display/Bitmap.h"
#include "platform/display/Geometry.h"

#include <cairo/cairo.h>

#include <filesystem>

namespace art {

using platform::Rect;

class Canvas {
public:
    Canvas() = default;
    Canvas(int width, int height);
    // An empty canvas when there is no such picture.
    static Canvas load(const std::filesystem::path& png);

    int width() const { return surface_ ? cairo_image_surface_get_width(surface_.get()) : 0; }
    int height() const { return surface_ ? cairo_image_surface_get_height(surface_.get()) : 0; }
    explicit operator bool() const { return surface_ != nullptr; }

    // For everything that Cairo can draw.
    cairo_t* pen();
    // Colours multiplied by alpha, 0xAARRGGBB. Cairo notices changes made through it.
    uint32_t* row(int y);
    const uint32_t* row(int y) const;

    // Lays a part of a picture over this one, enlarged by `scale`.
    void put(const Canvas& picture, const Rect& part, double x, double y, double scale = 1, double alpha = 1);
    void put(const Canvas& picture, double x = 0, double y = 0, double scale = 1, double alpha = 1) {
        put(picture, {0, 0, double(picture.width()), double(picture.height())}, x, y, scale, alpha);
    }
    Canvas cut(const Rect& part) const;
    Canvas scaled(double scale) const;
    // Brightens dark colours (light below 1) and, when a colour is given, dyes everything with it.
    void tone(double light, uint32_t dye = 0);
    // Takes half-transparent black away, which is how figures bring their shadow along.
    void dropShadow();
    // The smallest rectangle around all that is visible; at least one pixel.
    Rect visible() const;

    platform::PixelData pixels() const;
    std::vector<uint8_t> png() const { return platform::encodePng(pixels()); }
    std::vector<uint8_t> jpeg(int quality = 88) const;

private:
    struct Release {
        void operator()(cairo_surface_t* s) const { cairo_surface_destroy(s); }
        void operator()(cairo_t* c) const { cairo_destroy(c); }
    };
    std::unique_ptr<cairo_surface_t, Release> surface_;
    std::unique_ptr<cairo_t, Release> pen_;
};

} // namespace art
