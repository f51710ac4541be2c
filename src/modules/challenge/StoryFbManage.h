// The signals through which changes of the story dungeons and the demon record reach the open views.
#pragma once

#include "platform/core/Signal.h"

namespace modules::challenge {

struct StoryFbManage {
    inline static platform::Signal<> updateStoryFbStatic; // the dungeon to sweep, or its sweep, has changed
    inline static platform::Signal<> updateLevy;          // the meditation's record has arrived
    // 0: the entries left have changed; 1: several clearings have come at once; 2: one has finished.
    inline static platform::Signal<int32_t> updateSweep;
};

} // namespace modules::challenge
