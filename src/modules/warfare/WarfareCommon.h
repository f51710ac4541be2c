// The state of the martial tournament, and the signals for its views.
#pragma once

#include "net/messages/SmallActionMessages.h"
#include "platform/core/Signal.h"
#include "stores/Store.h"

namespace modules::warfare {

struct WarfareCommon {
    static WarfareCommon& getInstance() { return stores::theStore<WarfareCommon>(); }

    platform::Ref<net::PlayerSmallActionReceiveVo> activityVo; // parameter 1 is the seconds left
    int32_t warfareStatus = 0; // 2 sign-up, 3 vote, 4 grouping, 5 fights, 6 prize-giving
    int32_t statusTime = 0;    // the seconds left in that phase when it was reported
    int32_t roundCount = 0;
    bool isVotting = false; // a vote waits for its answer

    inline static int32_t kingId = 0; // the champion, whom the chat gives a title; survives a logout
};

struct WarfareLinkManage {
    inline static platform::Signal<> updateVoteRes; // the hero's vote was accepted
};

} // namespace modules::warfare
