// The rectangles of one frame, from the lowest to the topmost. They are collected before any is drawn, so
// that those which cannot be seen are left out, and so that a frame can be compared with the one before it.
#pragma once

#include "platform/display/Bitmap.h"

#include <SDL_rect.h>

#include <optional>
#include <vector>

inline bool operator==(const SDL_Rect& a, const SDL_Rect& b) {
    return SDL_RectEquals(&a, &b);
}

namespace platform {

class DrawList {
public:
    // The place of a picture that is not upright.
    struct Turn {
        Point middle;
        double width, height, degrees;
        bool operator==(const Turn&) const = default;
    };
    // A plain area or a part of a picture.
    struct Quad {
        SDL_Rect target;    // of a turned picture: the box around it
        SDL_Rect clip;      // nothing is drawn outside of it
        uint32_t colour;    // 0xAARRGGBB; a picture is multiplied by it
        SDL_Rect source{};  // in the store of pixels
        SDL_Rect texture{}; // the part of the store that becomes one texture
        bool grey = false, mirrored = false, upsideDown = false;
        std::optional<Turn> turn{};
        bool operator==(const Quad&) const = default;
    };

    // Empties the list. The background, 0xAARRGGBB, shows where nothing is drawn.
    void begin(int width, int height, uint32_t background);
    const SDL_Rect& area() const { return area_; }
    // Without pixels the quad is a plain area.
    void add(const Quad& quad, PixelStore* pixels = nullptr);
    // Drops what lies behind opaque quads. To be called after the last add().
    void removeHidden();
    bool looksLike(const DrawList& other) const;
    // Draws to the present target of the program's renderer.
    void draw() const;
    // Afterwards the list keeps no picture alive, and only serves for comparing.
    void releasePixels();

private:
    struct Entry {
        Quad quad;
        Ref<PixelStore> pixels;
        uint64_t stamp = 0; // of the pixels; 0 for a plain area
        bool opaque = false;
    };

    static void drawPicture(const Entry& entry);
    SDL_Rect uncoveredPart(const SDL_Rect& rect) const;
    void cover(const SDL_Rect& rect);

    SDL_Rect area_{};
    uint32_t background_ = 0;
    std::vector<Entry> entries_;
    std::vector<SDL_Rect> uncovered_; // what no opaque quad covers, in rectangles that do not overlap
};

} // namespace platform
