// The state of the martial tournament, and the signals for its views.
#pragma once

#include "net/messages/SmallActionMessages.h"
#include "platform/core/Signal.h"
#include "stores/Store.h"

namespace stores {

struct WarfareCommon {
    static WarfareCommon& getInstance() { return theStore<WarfareCommon>(); }

    enum Phase : int32_t { SIGN_UP = 2, VOTE, GROUPING, FIGHTS, PRIZES };

    platform::Ref<net::PlayerSmallActionReceiveVo> activityVo; // parameter 1 is the seconds left

    bool isGroupShowTarget = false;              // the stored pairings are the hero's own
    int32_t maxGroupCount = 0, maxRankCount = 0; // the lengths of the two lists on the server

    // The reminders to sign up that were given since midnight.
    struct Quick {
        int32_t count = 0;
        int64_t oldTime = 0; // of the last one, in the server's milliseconds
    } quick;
    int32_t dayOfLastTick = 0; // of the month

    // These survive a logout.
    inline static int32_t warfareStatus = 0; // a Phase
    inline static int32_t statusTime = 0;    // the seconds left in that phase when it was reported
    inline static int32_t roundCount = 0;
    inline static int32_t kingId = 0; // the champion, whom the chat gives a title
};

struct WarfareStatusManager {
    // The tournament's status has changed.
    inline static platform::Signal<> updateData;
};

struct WarfareLinkManage {
    inline static platform::Signal<> updateWarfareInfo;
    // A page, counted from 1, is in the store.
    inline static platform::Signal<int32_t> updateGroupList, updateRankList;
    // The hero's vote was accepted, or the round has changed: the pairings have to be loaded again.
    inline static platform::Signal<> updateVoteRes;
};

} // namespace stores
