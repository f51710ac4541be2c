// The signals through which changes of the story dungeons and the demon record reach the open views.
#pragma once

#include "platform/core/Signal.h"

namespace modules::challenge {

struct StoryFbManage {
    inline static platform::Signal<> updateStoryFbStatic; // the dungeon to sweep, or its sweep, has changed
    inline static platform::Signal<> updateLevy;          // the meditation's record has arrived
    // 0: the entries left have changed; 1: several clearings have come at once; 2: one has finished.
    inline static platform::Signal<int32_t> updateSweep;
    inline static platform::Signal<> updateStoryFb; // the stages' records are complete
    inline static platform::Signal<> changeFb;      // another stage, or none, is selected

    inline static platform::Signal<> refreshSimpleFb;        // the demon record's list has arrived
    inline static platform::Signal<> refreshSimpleFbProcess; // the monsters of its wave have changed
};

} // namespace modules::challenge
