// What display objects draw with: it turns their pictures and plain areas into the entries of a DrawList.
#pragma once

#include "platform/display/DrawList.h"

#include <SDL_rect.h>

struct SDL_Renderer;

namespace platform {

// The whole pixels nearest to an area. Areas that touch stay together.
SDL_Rect wholePixels(const Rect& area);

class Painter {
public:
    // What holds for everything that is drawn now.
    struct State {
        Matrix matrix;
        double alpha = 1;
        SDL_Rect clip{};
        bool grey = false;
    };

    Painter(DrawList& list, const Matrix& base);

    // Draws a part of a bitmap (in its own pixels) into a rectangle of the current coordinates.
    void image(const Bitmap& bitmap, const Rect& from, const Rect& to);
    void image(const Bitmap& bitmap, double x = 0, double y = 0) {
        const double w = bitmap.width(), h = bitmap.height();
        image(bitmap, {0, 0, w, h}, {x, y, w, h});
    }
    void fill(const Rect& area, uint32_t rgb, double alpha);

    State state;
    bool exact = false;     // everything is drawn as sharp as it can be, whatever that costs
    bool unsettled = false; // something was drawn from a stretched picture and wants another frame
    int newcomers = 0;      // counted by objects that spread their first painting over several frames
    // The pixel rectangle that an upright area covers on the target, rounded as pictures are.
    SDL_Rect pixels(const Rect& area) const;
    // Whether anything drawn there would show.
    bool sees(const Rect& area) const;

    // The renderer of the program. Without a screen, a small one in memory is made when it is first needed.
    static SDL_Renderer* renderer();
    // Set when a screen opens, closes or loses its graphics device; null forgets all textures.
    static void setRenderer(SDL_Renderer* renderer);
    // Whether a graphics device draws, not the processor.
    static bool accelerated();

    // An object as it looks now, on a transparent picture.
    static PixelData snapshot(DisplayObject& object, const Matrix& matrix, int width, int height);

private:
    void add(const Bitmap& bitmap, const Rect& from, const Rect& to, uint32_t tint);

    DrawList& list_;
};

// The weights by which a colour becomes its grey.
uint32_t greyOf(uint32_t argb);

} // namespace platform
