#include "platform/display/DrawList.h"

#include "platform/display/Painter.h"
#include "platform/display/PixelCache.h"

#include <SDL.h>

namespace platform {

namespace {

using Quad = DrawList::Quad;

// Opaque quads of fewer pixels hide too little to be worth the bookkeeping.
constexpr int leastCover = 64 * 64;

bool isEmpty(const SDL_Rect& rect) {
    return rect.w <= 0 || rect.h <= 0;
}

SDL_Rect common(const SDL_Rect& a, const SDL_Rect& b) {
    const int left = std::max(a.x, b.x), top = std::max(a.y, b.y);
    return {left, top, std::min(a.x + a.w, b.x + b.w) - left, std::min(a.y + a.h, b.y + b.h) - top};
}

SDL_Rect grown(const SDL_Rect& rect, int margin) {
    return {rect.x - margin, rect.y - margin, rect.w + 2 * margin, rect.h + 2 * margin};
}

// A plain area, or a picture that is copied pixel for pixel: cutting it leaves the rest as it is.
bool canBeCut(const Quad& quad) {
    if (isEmpty(quad.source)) return true;
    return !quad.turn && !quad.upsideDown && quad.source.w == quad.target.w && quad.source.h == quad.target.h;
}

// Where a part of the source lands, for a picture that can be cut.
SDL_Rect targetOf(const Quad& quad, const SDL_Rect& part) {
    const int left = part.x - quad.source.x, right = quad.source.w - left - part.w;
    return {quad.target.x + (quad.mirrored ? right : left), quad.target.y + part.y - quad.source.y, part.w,
            part.h};
}

// Reduces a quad that can be cut to a part of its target.
void cut(Quad& quad, const SDL_Rect& part) {
    if (!isEmpty(quad.source)) {
        const int left = part.x - quad.target.x, right = quad.target.w - left - part.w;
        quad.source = {quad.source.x + (quad.mirrored ? right : left), quad.source.y + part.y - quad.target.y,
                       part.w, part.h};
    }
    quad.target = part;
}

// The pixels that a quad may change.
SDL_Rect reachOf(const Quad& quad) {
    constexpr int roundingOfTurns = 3;
    return common(quad.turn ? grown(quad.target, roundingOfTurns) : quad.target, quad.clip);
}

void setDrawColour(SDL_Renderer* renderer, uint32_t argb) {
    SDL_SetRenderDrawColor(renderer, uint8_t(argb >> 16), uint8_t(argb >> 8), uint8_t(argb),
                           uint8_t(argb >> 24));
}

// Copying without blending is several times faster where the processor draws.
SDL_BlendMode blendMode(bool opaque) {
    return opaque ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND;
}

} // namespace

void DrawList::begin(int width, int height, uint32_t background) {
    area_ = {0, 0, width, height};
    background_ = background;
    entries_.clear();
    uncovered_.assign(1, area_);
}

void DrawList::add(const Quad& quad, PixelStore* pixels) {
    Entry entry{.quad = quad, .pixels = Ref<PixelStore>(pixels), .opaque = quad.colour >> 24 == 255};
    SDL_Rect shown = common(quad.target, quad.clip);
    if (pixels) {
        const SDL_Rect source = entry.quad.source = common(quad.source, quad.texture);
        if (isEmpty(source)) return;
        const bool exact = canBeCut(entry.quad);
        // Stretching mixes in the pixels around the source.
        const auto& content =
            pixels->cache().content(exact ? source : common(grown(source, 1), quad.texture));
        if (isEmpty(content.ink)) return;
        if (exact) shown = common(shown, targetOf(entry.quad, content.ink));
        entry.opaque = entry.opaque && content.opaque;
        entry.stamp = pixels->cache().stamp();
    }
    if (isEmpty(shown)) return;
    if (canBeCut(entry.quad)) cut(entry.quad, shown);
    // Each change of the clip ends the renderer's batch, so only the quads that need one keep it.
    if (!quad.turn && entry.quad.target == shown) entry.quad.clip = area_;
    entries_.push_back(std::move(entry));
}

// The box around what is left uncovered of a rectangle.
SDL_Rect DrawList::uncoveredPart(const SDL_Rect& rect) const {
    SDL_Rect all{};
    for (const SDL_Rect& open : uncovered_)
        if (const SDL_Rect part = common(open, rect); !isEmpty(part)) SDL_UnionRect(&all, &part, &all);
    return all;
}

void DrawList::cover(const SDL_Rect& rect) {
    for (size_t i = uncovered_.size(); i-- > 0;) {
        const SDL_Rect open = uncovered_[i], hole = common(open, rect);
        if (isEmpty(hole)) continue;
        uncovered_[i] = uncovered_.back();
        uncovered_.pop_back();
        const int right = hole.x + hole.w, bottom = hole.y + hole.h;
        for (const SDL_Rect& rest : {SDL_Rect{open.x, open.y, open.w, hole.y - open.y},
                                     SDL_Rect{open.x, bottom, open.w, open.y + open.h - bottom},
                                     SDL_Rect{open.x, hole.y, hole.x - open.x, hole.h},
                                     SDL_Rect{right, hole.y, open.x + open.w - right, hole.h}})
            if (!isEmpty(rest)) uncovered_.push_back(rest);
    }
}

void DrawList::removeHidden() {
    for (auto entry = entries_.rbegin(); entry != entries_.rend(); ++entry) {
        Quad& quad = entry->quad;
        const SDL_Rect seen = uncoveredPart(reachOf(quad));
        if (isEmpty(seen)) {
            quad.target = {};
            continue;
        }
        if (canBeCut(quad)) cut(quad, seen);
        if (entry->opaque && !quad.turn && seen.w * seen.h >= leastCover) cover(seen);
    }
    std::erase_if(entries_, [](const Entry& entry) { return isEmpty(entry.quad.target); });
}

bool DrawList::looksLike(const DrawList& other) const {
    const auto same = [](const Entry& a, const Entry& b) { return a.stamp == b.stamp && a.quad == b.quad; };
    return area_ == other.area_ && background_ == other.background_ &&
           std::ranges::equal(entries_, other.entries_, same);
}

void DrawList::draw() const {
    SDL_Renderer* const renderer = Painter::renderer();
    SDL_Rect clip = area_;
    // When an iPhone turns a program that has just started, SDL may keep the size of the upright picture.
    SDL_RenderSetViewport(renderer, nullptr);
    SDL_RenderSetClipRect(renderer, &clip);
    if (!uncovered_.empty()) {
        setDrawColour(renderer, background_);
        SDL_RenderClear(renderer);
    }
    for (const Entry& entry : entries_) {
        if (entry.quad.clip != clip) SDL_RenderSetClipRect(renderer, &(clip = entry.quad.clip));
        if (entry.pixels) {
            drawPicture(entry);
        } else {
            SDL_SetRenderDrawBlendMode(renderer, blendMode(entry.opaque));
            setDrawColour(renderer, entry.quad.colour);
            SDL_RenderFillRect(renderer, &entry.quad.target);
        }
    }
}

void DrawList::drawPicture(const Entry& entry) {
    SDL_Renderer* const renderer = Painter::renderer();
    const Quad& quad = entry.quad;
    // A flip costs the software renderer far more than a mirrored texture.
    const bool mirroredTexture = quad.mirrored && !Painter::accelerated();
    SDL_Texture* const texture = entry.pixels->cache().texture(quad.texture, quad.grey, mirroredTexture);
    if (!texture) return;
    SDL_SetTextureColorMod(texture, uint8_t(quad.colour >> 16), uint8_t(quad.colour >> 8),
                           uint8_t(quad.colour));
    SDL_SetTextureAlphaMod(texture, uint8_t(quad.colour >> 24));
    SDL_SetTextureBlendMode(texture, blendMode(entry.opaque));

    SDL_Rect source{quad.source.x - quad.texture.x, quad.source.y - quad.texture.y, quad.source.w,
                    quad.source.h};
    if (mirroredTexture) source.x = quad.texture.w - source.x - source.w;
    const auto flip = SDL_RendererFlip((quad.mirrored && !mirroredTexture ? SDL_FLIP_HORIZONTAL : 0) |
                                       (quad.upsideDown ? SDL_FLIP_VERTICAL : 0));
    if (const auto& turn = quad.turn) {
        const SDL_FRect box{float(turn->middle.x - turn->width / 2), float(turn->middle.y - turn->height / 2),
                            float(turn->width), float(turn->height)};
        SDL_RenderCopyExF(renderer, texture, &source, &box, turn->degrees, nullptr, flip);
    } else if (flip != SDL_FLIP_NONE) {
        SDL_RenderCopyEx(renderer, texture, &source, &quad.target, 0, nullptr, flip);
    } else {
        SDL_RenderCopy(renderer, texture, &source, &quad.target);
    }
}

void DrawList::releasePixels() {
    for (Entry& entry : entries_) entry.pixels = nullptr;
}

} // namespace platform
