#include "platform/display/Painter.h"

#include "platform/core/Log.h"
#include "platform/display/DisplayObject.h"

#include <SDL.h>

namespace platform {

namespace {

SDL_Renderer* current = nullptr;
SDL_Renderer* inMemory = nullptr; // the current one, when it is our own
bool software = false;
uint32_t generation = 1;

int nearest(double v) {
    return static_cast<int>(std::floor(v + 0.5));
}

// A part of a picture, as it is to look.
PixelData copyOf(const PixelData& data, const SDL_Rect& part, bool grey, bool mirrored) {
    PixelData copy{part.w, part.h, std::vector<uint32_t>(size_t(part.w) * part.h)};
    for (int y = 0; y < part.h; ++y) {
        const auto from = data.pixels.begin() + ptrdiff_t(part.y + y) * data.width + part.x;
        const auto to = copy.pixels.begin() + ptrdiff_t(y) * part.w;
        if (mirrored)
            std::reverse_copy(from, from + part.w, to);
        else
            std::copy(from, from + part.w, to);
    }
    if (grey)
        for (uint32_t& p : copy.pixels) p = greyOf(p);
    return copy;
}

bool isOpaque(const PixelData& data, const SDL_Rect& part) {
    for (int y = 0; y < part.h; ++y) {
        const auto line = data.pixels.begin() + ptrdiff_t(part.y + y) * data.width + part.x;
        if (std::any_of(line, line + part.w, [](uint32_t p) { return p < 0xff000000u; })) return false;
    }
    return true;
}

} // namespace

uint32_t greyOf(uint32_t argb) {
    const double grey = 0.2225 * ((argb >> 16) & 255) + 0.7169 * ((argb >> 8) & 255) + 0.0606 * (argb & 255);
    const uint32_t g = static_cast<uint32_t>(grey + 0.5);
    return (argb & 0xff000000u) | g << 16 | g << 8 | g;
}

SDL_Renderer* Painter::renderer() {
    if (!current) {
        static SDL_Surface* memory = SDL_CreateRGBSurfaceWithFormat(0, 64, 64, 32, SDL_PIXELFORMAT_ARGB8888);
        setRenderer(SDL_CreateSoftwareRenderer(memory));
        inMemory = current;
    }
    return current;
}

void Painter::setRenderer(SDL_Renderer* renderer) {
    if (inMemory) SDL_DestroyRenderer(std::exchange(inMemory, nullptr));
    current = renderer;
    texturesLost();
    SDL_RendererInfo info{};
    software = renderer && SDL_GetRendererInfo(renderer, &info) == 0 && (info.flags & SDL_RENDERER_SOFTWARE);
}

bool Painter::accelerated() {
    return renderer() && !software;
}

void Painter::texturesLost() {
    ++generation;
}

void Painter::release(PixelStore::Copy& copy) {
    if (copy.texture && copy.generation == generation) SDL_DestroyTexture(copy.texture);
    copy = {};
}

Painter::Painter(const Matrix& base, int width, int height) {
    state.matrix = base;
    state.clip = {0, 0, width, height};
}

PixelStore::Copy* Painter::copy(PixelStore& store, const SDL_Rect& part, bool mirrored) const {
    const uint64_t key = uint64_t(part.x) << 47 | uint64_t(part.y) << 32 | uint64_t(part.w) << 17 |
                         uint64_t(part.h) << 2 | (state.grey ? 2 : 0) | (mirrored ? 1 : 0);
    PixelStore::Copy& copy = store.copies[key];
    if (copy.texture && copy.generation == generation && copy.version == store.version) return &copy;
    if (!copy.texture || copy.generation != generation) {
        copy.texture =
            SDL_CreateTexture(renderer(), SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC, part.w, part.h);
        copy.generation = generation;
        if (!copy.texture) {
            logError(std::string("no texture: ") + SDL_GetError());
            return nullptr;
        }
        SDL_SetTextureScaleMode(copy.texture, store.smooth ? SDL_ScaleModeLinear : SDL_ScaleModeNearest);
    }
    if (state.grey || mirrored) {
        const PixelData pixels = copyOf(store.data, part, state.grey, mirrored);
        SDL_UpdateTexture(copy.texture, nullptr, pixels.pixels.data(), part.w * 4);
    } else {
        const uint32_t* const first = store.data.pixels.data() + size_t(part.y) * store.data.width + part.x;
        SDL_UpdateTexture(copy.texture, nullptr, first, store.data.width * 4);
    }
    copy.opaque = isOpaque(store.data, part);
    copy.version = store.version;
    return &copy;
}

void Painter::applyClip() {
    if (SDL_RectEquals(&appliedClip_, &state.clip)) return;
    appliedClip_ = state.clip;
    SDL_RenderSetClipRect(current, &appliedClip_);
}

SDL_Rect wholePixels(const Rect& area) {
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
    const int alpha = nearest(state.alpha * 255);
    const SDL_Rect target = pixels(to);
    if (alpha <= 0 || !SDL_HasIntersection(&target, &state.clip)) return;
    const Matrix& m = state.matrix;
    const bool upright = m.upright();
    const bool mirrored = upright && m.a < 0;
    const bool ownCopy = mirrored && software; // a flip costs the software renderer far more than a copy
    PixelStore& store = bitmap.store();
    const SDL_Rect part = software
                              ? SDL_Rect{bitmap.storeX(), bitmap.storeY(), bitmap.width(), bitmap.height()}
                              : SDL_Rect{0, 0, store.data.width, store.data.height};
    const PixelStore::Copy* const shown = copy(store, part, ownCopy);
    if (!shown) return;
    SDL_Texture* const pixels = shown->texture;
    applyClip();
    SDL_SetTextureAlphaMod(pixels, static_cast<uint8_t>(std::min(alpha, 255)));
    // Copying without blending is several times faster where the processor draws.
    SDL_SetTextureBlendMode(pixels, shown->opaque && alpha >= 255 ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND);
    SDL_Rect source{bitmap.storeX() - part.x + int(from.x), bitmap.storeY() - part.y + int(from.y),
                    int(from.width), int(from.height)};
    if (ownCopy) source.x = part.w - source.x - source.w;
    if (upright) {
        int flip = SDL_FLIP_NONE;
        if (mirrored && !ownCopy) flip |= SDL_FLIP_HORIZONTAL;
        if (m.d < 0) flip |= SDL_FLIP_VERTICAL;
        if (flip == SDL_FLIP_NONE)
            SDL_RenderCopy(current, pixels, &source, &target);
        else
            SDL_RenderCopyEx(current, pixels, &source, &target, 0, nullptr,
                             static_cast<SDL_RendererFlip>(flip));
        return;
    }
    const Point middle = m.apply(Point{to.x + to.width / 2, to.y + to.height / 2});
    const double width = to.width * m.scaleX(), height = to.height * m.scaleY();
    const SDL_FRect turned{float(middle.x - width / 2), float(middle.y - height / 2), float(width),
                           float(height)};
    const bool reflected = m.a * m.d - m.b * m.c < 0;
    SDL_RenderCopyExF(current, pixels, &source, &turned, std::atan2(m.b, m.a) * 180 / M_PI, nullptr,
                      reflected ? SDL_FLIP_VERTICAL : SDL_FLIP_NONE);
}

void Painter::fill(const Rect& area, uint32_t rgb, double alpha) {
    const int opacity = nearest(alpha * state.alpha * 255);
    const SDL_Rect target = pixels(area);
    if (opacity <= 0 || !SDL_HasIntersection(&target, &state.clip)) return;
    if (state.grey) rgb = greyOf(rgb);
    if (!state.matrix.upright()) {
        static const Ref<Bitmap> white = Bitmap::create(1, 1, 0xffffffffu);
        const PixelStore::Copy* const dot = copy(white->store(), {0, 0, 1, 1}, false);
        if (!dot) return;
        SDL_Texture* const pixels = dot->texture;
        SDL_SetTextureColorMod(pixels, uint8_t(rgb >> 16), uint8_t(rgb >> 8), uint8_t(rgb));
        const double whole = std::exchange(state.alpha, opacity / 255.0);
        image(*white, {0, 0, 1, 1}, area);
        state.alpha = whole;
        SDL_SetTextureColorMod(pixels, 255, 255, 255);
        return;
    }
    applyClip();
    SDL_SetRenderDrawBlendMode(current, opacity >= 255 ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND);
    SDL_SetRenderDrawColor(current, uint8_t(rgb >> 16), uint8_t(rgb >> 8), uint8_t(rgb), uint8_t(opacity));
    SDL_RenderFillRect(current, &target);
}

PixelData Painter::snapshot(DisplayObject& object, const Matrix& matrix, int width, int height) {
    SDL_Renderer* const r = renderer();
    SDL_Texture* const target =
        SDL_CreateTexture(r, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_TARGET, width, height);
    SDL_Texture* const before = SDL_GetRenderTarget(r);
    if (!target || SDL_SetRenderTarget(r, target) != 0) {
        logError(std::string("no picture of an object: ") + SDL_GetError());
        SDL_DestroyTexture(target);
        return {};
    }
    SDL_RenderSetClipRect(r, nullptr);
    SDL_SetRenderDrawColor(r, 0, 0, 0, 0);
    SDL_RenderClear(r);
    Painter painter(matrix, width, height);
    painter.exact = true;
    object.renderContent(painter);
    PixelData data{width, height, std::vector<uint32_t>(size_t(width) * height)};
    SDL_RenderReadPixels(r, nullptr, SDL_PIXELFORMAT_ARGB8888, data.pixels.data(), width * 4);
    SDL_SetRenderTarget(r, before);
    SDL_DestroyTexture(target);
    unmultiplyAlpha(data.pixels);
    return data;
}

} // namespace platform
