// What drawing keeps for a store of pixels: its textures, and which of its parts are empty or opaque.
#pragma once

#include "platform/display/Bitmap.h"

#include <SDL_rect.h>

#include <unordered_map>

struct SDL_Texture;

namespace platform {

class PixelCache {
public:
    // What a rectangle of the store holds.
    struct Content {
        SDL_Rect ink{}; // around all pixels that are not fully transparent
        bool opaque = false;
    };

    explicit PixelCache(const PixelStore& store) : store_(store) {}
    PixelCache(const PixelCache&) = delete;
    ~PixelCache();

    // A number that stands for the present pixels. No other store has it, nor this one after a change.
    uint64_t stamp();
    const Content& content(const SDL_Rect& part);
    // Null, with a log line, when the device has no room for it.
    SDL_Texture* texture(const SDL_Rect& part, bool grey, bool mirrored);

    // The renderer is gone or has lost its textures: they are made anew when next drawn.
    static void texturesLost();

private:
    struct KnownContent {
        Content content;
        uint32_t version = 0; // of the store
    };
    struct Texture {
        SDL_Texture* texture = nullptr;
        uint32_t version = 0;    // of the store
        uint32_t generation = 0; // of the renderer that made it
    };

    const PixelStore& store_;
    uint64_t stamp_ = 0;
    uint32_t stampedVersion_ = 0;
    std::unordered_map<uint64_t, KnownContent> contents_;
    std::unordered_map<uint64_t, Texture> textures_;
};

} // namespace platform
