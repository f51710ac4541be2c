// Clips for cut-scenes: title cards whose layers slide in one after the other and fade out together.

#include "Makers.h"
#include "art/Looks.h"
#include "art/Noise.h"
#include "platform/display/Clip.h"

namespace art {

namespace {

// A layer starts 10 frames after the one before it but needs 16 to arrive, so neighbours overlap
// for 6 frames.
constexpr int fadeFrames = 16, framesBetweenLayers = 10, slideDistance = 60;

// Layer 2 starts at frame 20, invisible and 60 pixels to the left, and rests at 0 from frame 36.
// The way out does not depend on the index, so all layers are gone together at the last frame.
platform::ClipData::Layer layerAt(int index, int frame, int frames) {
    const int start = index * framesBetweenLayers;
    const double arrived = smooth(start, start + fadeFrames, frame);
    const double left = smooth(frames - 1 - fadeFrames, frames - 1, frame);
    return {.picture = uint16_t(index),
            .x = int16_t((arrived - 1) * slideDistance),
            .opacity = uint8_t(255 * arrived * (1 - left))};
}

// The words are the clip's name, its size, the number of frames and then one look for each layer.
Files drawMovie(const Line& line) {
    platform::ClipData clip;
    std::tie(clip.width, clip.height) = sizeOf(line.words[1]);
    for (size_t i = 3; i < line.words.size(); ++i) {
        Canvas canvas(clip.width, clip.height);
        drawLooks(canvas, {line.words[i]}, {});
        clip.pictures.push_back(canvas.png());
    }
    const int frames = int(numberOf(line.words[2]));
    for (int frame = 0; frame < frames; ++frame) {
        auto& layers = clip.frames.emplace_back();
        for (int i = 0; i < std::ssize(clip.pictures); ++i) layers.push_back(layerAt(i, frame, frames));
    }
    return {{"movie/" + line.words[0] + ".swf", platform::encodeClip(clip)}};
}

} // namespace

void makeMovies(Tree& tree) {
    for (const Line& line : featureLines("movies.txt", 4))
        tree.plan(line.origin, "movie " + recipeOfLooks(line.words), [line] { return drawMovie(line); });
}

} // namespace art
