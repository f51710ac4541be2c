// The clips that are cut from a sprite sheet: for each direction of an action its pictures, in order. They
// show parts of the sheet's one picture, mirrored for the directions that the sheet leaves out.
#pragma once

#include "platform/display/Bitmap.h"

#include <map>
#include <string>

namespace engine {

struct SheetContent;

struct Frame {
    platform::Ref<platform::Bitmap> bitmapData;
    platform::Rect rect; // where it lies, from the point on which the object stands
    bool mirrored = false;
};

struct AnimationClip final : platform::Object {
    int rate = 0;  // ticks for each frame
    int loop = -1; // passes; 0 or less: for ever
    std::vector<Frame> frames;

    int length() const { return int(frames.size()); }
    const Frame* getFrame(int index) const { // null when there is none
        return index >= 0 && index < length() ? &frames[size_t(index)] : nullptr;
    }
};

struct AnimationCacheVo {
    std::string action;
    std::map<std::string, platform::Ref<AnimationClip>, std::less<>>
        animation; // by name: action and direction
};

// Cuts a sheet as the frame table says. Throws DataError when the sheet names no entry of the table, or lacks
// frames that its entry asks for.
AnimationCacheVo buildClips(const SheetContent& sheet);

} // namespace engine
