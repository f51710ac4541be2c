/*
 * Turns pictures and plain areas into quads of a DrawList and holds the one renderer that the
 * program draws with. Callers set matrix, alpha, clip and grey in state, and image and fill read
 * them at the moment of the call. Both lead to add, except that fill under an upright matrix puts
 * its quad into the list directly. Targets become whole pixels on the way. A snapshot takes the
 * same path with a list of its own, draws it into a texture and reads the pixels back.
 */
#include "platform/display/Painter.h"

#include "platform/core/Log.h"
#include "platform/display/DisplayObject.h"
#include "platform/display/PixelCache.h"

#include <SDL.h>

namespace platform {

namespace {

SDL_Renderer* current = nullptr;
SDL_Renderer* inMemory = nullptr; // the current one, when it is our own
bool software = false;

// Halves go up below zero as well: 1.5 becomes 2 and -1.5 becomes -1, so moving something by whole
// pixels does not change how it is rounded.
int nearest(double v) {
    return static_cast<int>(std::floor(v + 0.5));
}

// A colour with an opacity from 0 to 1, as 0xAARRGGBB.
uint32_t withAlpha(uint32_t rgb, double alpha) {
    // An alpha of 0.5 gives 127.5, then 128, or 0x80. Without the clamp, 256 would lose its only
    // bit in the shift and come out transparent.
    return uint32_t(std::clamp(nearest(alpha * 255), 0, 255)) << 24 | (rgb & 0xffffff);
}

} // namespace

uint32_t greyOf(uint32_t argb) {
    // The weights add up to 1, so white stays 255 and needs no clamp.
    const double grey = 0.2225 * ((argb >> 16) & 255) + 0.7169 * ((argb >> 8) & 255) + 0.0606 * (argb & 255);
    const uint32_t g = static_cast<uint32_t>(grey + 0.5);
    return (argb & 0xff000000u) | g << 16 | g << 8 | g;
}

SDL_Renderer* Painter::renderer() {
    if (!current) {
        static SDL_Surface* memory = SDL_CreateRGBSurfaceWithFormat(0, 64, 64, 32, SDL_PIXELFORMAT_ARGB8888);
        setRenderer(SDL_CreateSoftwareRenderer(memory));
        // Set after setRenderer, which destroys whatever inMemory holds and would otherwise take
        // the new renderer with it.
        inMemory = current;
    }
    return current;
}

void Painter::setRenderer(SDL_Renderer* renderer) {
    if (inMemory) SDL_DestroyRenderer(std::exchange(inMemory, nullptr));
    current = renderer;
    // Destroying a renderer frees its textures, so the cache must stop using the handles it has
    // kept.
    PixelCache::texturesLost();
    SDL_RendererInfo info{};
    software = renderer && SDL_GetRendererInfo(renderer, &info) == 0 && (info.flags & SDL_RENDERER_SOFTWARE);
}

bool Painter::accelerated() {
    // renderer() has to come first: it may create the renderer, and that is what sets the software
    // flag.
    return renderer() && !software;
}

Painter::Painter(DrawList& list, const Matrix& base) : list_(list) {
    state.matrix = base;
    state.clip = list.area();
}

SDL_Rect wholePixels(const Rect& area) {
    // The edges are rounded, not the size. An area from 0.4 with width 10.2 covers 0 to 11, and a
    // neighbour that begins at 10.6 starts at 11, without gap or overlap.
    const int left = nearest(area.x), top = nearest(area.y);
    return {left, top, nearest(area.right()) - left, nearest(area.bottom()) - top};
}

SDL_Rect Painter::pixels(const Rect& area) const {
    return wholePixels(state.matrix.apply(area));
}

bool Painter::sees(const Rect& area) const {
    const SDL_Rect target = pixels(area);
    return SDL_HasIntersection(&target, &state.clip);
}

void Painter::image(const Bitmap& bitmap, const Rect& from, const Rect& to) {
    add(bitmap, from, to, withAlpha(0xffffff, state.alpha));
}

void Painter::add(const Bitmap& bitmap, const Rect& from, const Rect& to, uint32_t tint) {
    DrawList::Quad quad{.target = pixels(to), .clip = state.clip, .colour = tint, .grey = state.grey};
    if (tint >> 24 == 0 || !SDL_HasIntersection(&quad.target, &state.clip)) return;
    const SDL_Rect whole{bitmap.storeX(), bitmap.storeY(), bitmap.width(), bitmap.height()};
    // The source is counted from the bitmap's place in its store, and fractions of a pixel are cut
    // off.
    quad.source = {whole.x + int(from.x), whole.y + int(from.y), int(from.width), int(from.height)};
    PixelStore& store = bitmap.store();
    // Where the processor draws, each bitmap has a texture of its own, so that no frame has to wait for the
    // copy of a large sheet.
    quad.texture = accelerated() ? SDL_Rect{0, 0, store.data.width, store.data.height} : whole;
    const Matrix& m = state.matrix;
    if (m.upright()) {
        quad.mirrored = m.a < 0;
        quad.upsideDown = m.d < 0;
    } else {
        quad.turn = DrawList::Turn{.middle = m.apply(Point{to.x + to.width / 2, to.y + to.height / 2}),
                                   .width = to.width * m.scaleX(),
                                   .height = to.height * m.scaleY(),
                                   .degrees = std::atan2(m.b, m.a) * 180 / M_PI};
        // The angle follows the x axis alone, so a mirrored matrix shows in its negative
        // determinant. With a = 0, b = 1, c = 1, d = 0 that is -1: turned by 90 degrees and upside
        // down.
        quad.upsideDown = m.a * m.d - m.b * m.c < 0;
    }
    list_.add(quad, &store);
}

void Painter::fill(const Rect& area, uint32_t rgb, double alpha) {
    // The grey is worked out here because the upright quad below carries no grey flag.
    const uint32_t colour = withAlpha(state.grey ? greyOf(rgb) : rgb, alpha * state.alpha);
    if (colour >> 24 == 0) return;
    if (state.matrix.upright())
        return list_.add({.target = pixels(area), .clip = state.clip, .colour = colour});
    // A turned area is one white pixel stretched over it and tinted, so it needs no code of its
    // own.
    static const Ref<Bitmap> white = Bitmap::create(1, 1, 0xffffffffu);
    add(*white, {0, 0, 1, 1}, area, colour);
}

PixelData Painter::snapshot(DisplayObject& object, const Matrix& matrix, int width, int height) {
    DrawList list;
    list.begin(width, height, 0);
    Painter painter(list, matrix);
    painter.exact = true;
    object.renderContent(painter);
    list.removeHidden();

    SDL_Renderer* const r = renderer();
    SDL_Texture* const target =
        SDL_CreateTexture(r, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_TARGET, width, height);
    SDL_Texture* const before = SDL_GetRenderTarget(r);
    if (!target || SDL_SetRenderTarget(r, target) != 0) {
        logError(std::string("no picture of an object: ") + SDL_GetError());
        SDL_DestroyTexture(target);
        return {};
    }
    list.draw();
    PixelData data{width, height, std::vector<uint32_t>(size_t(width) * height)};
    // Reads from the current target, so it has to come before the old one is set again.
    SDL_RenderReadPixels(r, nullptr, SDL_PIXELFORMAT_ARGB8888, data.pixels.data(), width * 4);
    SDL_SetRenderTarget(r, before);
    SDL_DestroyTexture(target);
    unmultiplyAlpha(data.pixels);
    return data;
}

} // namespace platform
