// The signals through which the card dream's answers reach its views.
#pragma once

#include "platform/core/Signal.h"

namespace stores {

struct DreamLinkManage {
    inline static platform::Signal<> updateInvite; // a list of possible helpers is complete, also for a kalpa
    inline static platform::Signal<> updateDream; // a fight's result, the badges, the event or the challenges
    inline static platform::Signal<> updateDreamFight;
    inline static platform::Signal<> updateDreamAward;
    inline static platform::Signal<> updateDreamExplain;
    inline static platform::Signal<int32_t> updateDreamRank; // this page of a ranking has arrived
    inline static platform::Signal<> updateDreamRankRoot;    // the hero's own score has arrived
};

} // namespace stores
