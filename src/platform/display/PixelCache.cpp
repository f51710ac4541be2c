/*
 * Keeps textures and facts about the parts of a pixel store and renews them only when they are
 * asked for. The store's version tells whether the pixels have changed since, and the generation
 * shared by all caches tells whether a texture still belongs to the present renderer. Losing the
 * renderer therefore costs one increment, and each texture is replaced at its next use.
 */
#include "platform/display/PixelCache.h"

#include "platform/core/Log.h"
#include "platform/display/Painter.h"

#include <SDL.h>

namespace platform {

namespace {

uint32_t generation = 1;
uint64_t lastStamp = 0;

// Each number of the rectangle has 15 bits, which is enough for the largest bitmap.
uint64_t keyOf(const SDL_Rect& part, bool grey = false, bool mirrored = false) {
    // The fields start at bits 47, 32, 17 and 2, with the flags in the lowest two. A number
    // outside 0 to 32767 would run into its neighbour.
    return uint64_t(part.x) << 47 | uint64_t(part.y) << 32 | uint64_t(part.w) << 17 | uint64_t(part.h) << 2 |
           (grey ? 2 : 0) | (mirrored ? 1 : 0);
}

std::span<const uint32_t> rowOf(const PixelData& data, const SDL_Rect& part, int y) {
    return {data.pixels.data() + size_t(part.y + y) * data.width + part.x, size_t(part.w)};
}

bool isOpaque(const PixelData& data, const SDL_Rect& part) {
    for (int y = 0; y < part.h; ++y)
        if (std::ranges::any_of(rowOf(data, part, y), [](uint32_t p) { return p >> 24 != 255; }))
            return false;
    return true;
}

SDL_Rect inkOf(const PixelData& data, const SDL_Rect& part) {
    const auto shows = [](uint32_t p) { return p >> 24 != 0; };
    SDL_Rect ink{};
    for (int y = 0; y < part.h; ++y) {
        const auto row = rowOf(data, part, y);
        const auto first = std::find_if(row.begin(), row.end(), shows);
        if (first == row.end()) continue;
        // The base of the reverse iterator is one past the last visible pixel. In a part at x 4
        // whose row shows only pixels 1 and 2, the run starts at 5 and is 2 wide.
        const auto end = std::find_if(row.rbegin(), row.rend(), shows).base();
        const SDL_Rect run{part.x + int(first - row.begin()), part.y + y, int(end - first), 1};
        SDL_UnionRect(&ink, &run, &ink);
    }
    return ink;
}

void upload(SDL_Texture* texture, const PixelData& data, const SDL_Rect& part, bool grey, bool mirrored) {
    // Unchanged pixels need no copy: the pitch of the whole store lets SDL step from row to row of
    // the part.
    if (!grey && !mirrored) {
        SDL_UpdateTexture(texture, nullptr, rowOf(data, part, 0).data(), data.width * 4);
        return;
    }
    std::vector<uint32_t> pixels(size_t(part.w) * part.h);
    for (int y = 0; y < part.h; ++y) {
        const auto to = pixels.begin() + ptrdiff_t(y) * part.w;
        if (mirrored)
            std::ranges::reverse_copy(rowOf(data, part, y), to);
        else
            std::ranges::copy(rowOf(data, part, y), to);
    }
    if (grey)
        for (uint32_t& p : pixels) p = greyOf(p);
    SDL_UpdateTexture(texture, nullptr, pixels.data(), part.w * 4);
}

} // namespace

PixelCache::~PixelCache() {
    // Textures of an earlier generation went with their renderer and must not be destroyed again.
    for (const auto& [key, kept] : textures_)
        if (kept.texture && kept.generation == generation) SDL_DestroyTexture(kept.texture);
}

void PixelCache::texturesLost() {
    ++generation;
}

uint64_t PixelCache::stamp() {
    // Several changes between two calls use up only one number.
    if (std::exchange(stampedVersion_, store_.version()) != store_.version()) stamp_ = ++lastStamp;
    return stamp_;
}

const PixelCache::Content& PixelCache::content(const SDL_Rect& part) {
    KnownContent& known = contents_[keyOf(part)];
    if (known.version != store_.version()) {
        const bool opaque = isOpaque(store_.data, part);
        // An opaque part is all ink, so the second scan is left out.
        known = {{opaque ? part : inkOf(store_.data, part), opaque}, store_.version()};
    }
    return known.content;
}

SDL_Texture* PixelCache::texture(const SDL_Rect& part, bool grey, bool mirrored) {
    Texture& kept = textures_[keyOf(part, grey, mirrored)];
    if (!kept.texture || kept.generation != generation) {
        // An old handle is overwritten, not destroyed, as its renderer is gone. The version falls
        // back to 0, so the comparison below sees the new texture as out of date. After a failure
        // the handle stays null and the next call tries again.
        kept = {.texture = SDL_CreateTexture(Painter::renderer(), SDL_PIXELFORMAT_ARGB8888,
                                             SDL_TEXTUREACCESS_STATIC, part.w, part.h),
                .generation = generation};
        if (!kept.texture) {
            logError(std::string("no texture: ") + SDL_GetError());
            return nullptr;
        }
        SDL_SetTextureScaleMode(kept.texture, SDL_ScaleModeLinear);
    }
    if (std::exchange(kept.version, store_.version()) != store_.version())
        upload(kept.texture, store_.data, part, grey, mirrored);
    return kept.texture;
}

} // namespace platform
