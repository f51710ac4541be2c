// The signals through which the activity hall's data reach its open pages.
#pragma once

#include "platform/core/Signal.h"

namespace modules::hall {

struct SignInManage {
    inline static platform::Signal<> updateData; // the month's sign-ins have changed
};

struct NewCardManage {
    inline static platform::Signal<> updateData; // the rewards of the gift codes have arrived
};

struct OnlineManage {
    inline static platform::Signal<> updateData; // the time online has been reported
};

struct AwardManage {
    inline static platform::Signal<> updateData; // the prizes for the time online have changed
};

// The top-up rewards. A list is named by the action that requests it.
struct OtherRechManage {
    inline static platform::Signal<int32_t, int32_t> updatePageData;      // a page, and its list
    inline static platform::Signal<int32_t> updateGetCount;               // an entry of this list was claimed
    inline static platform::Signal<std::vector<int32_t>> updateTipsCount; // the tabs' badge counts
    inline static platform::Signal<> updateIntegralInfo;                  // the consumption points
};

} // namespace modules::hall
