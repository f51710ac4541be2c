// Dungeons: the player's standing in the stories, what sweeps and cleared stories bring, and the simple
// dungeon that is fought wave after wave. Most requests are small actions and scripts.
#pragma once

#include "config/FeatureRecords.h"
#include "net/Message.h"
#include "net/Protocol.h"

namespace net {

struct StoryFbVo : platform::Object {
    uint32_t id = 0; // key of the story in its static table
    uint32_t normalCount = 0, normalDate = 0;
    uint32_t hardCount = 0, hardDate = 0;
    uint32_t state = 0;              // modes cleared: 0 none, 1 normal, 2 hard, 3 both
    uint32_t param1 = 0, param2 = 0; // stars won in normal and in hard mode
};
struct StoryFbReceiveVo : ReceiveVo {
    static constexpr uint32_t MSG_STORYFB_INFO = 1;
    static constexpr uint32_t MSG_STORYFB_REFRESH = 2; // show it
    static constexpr uint32_t MSG_STORYFB_UPDATE = 3;  // both

    uint32_t action = 0;
    uint32_t id = 0;
    uint32_t param1 = 0; // entries a day
    uint32_t param2 = 0; // left today
    uint32_t param3 = 0; // bought today
    uint32_t param4 = 0; // when the next spent one comes back, in seconds since 1970
    std::vector<platform::Ref<StoryFbVo>> storyFbs;

    void layout(Wire& w) override;
};

// What a run brought that the server played out for the player.
struct SweepVo : platform::Object {
    uint32_t money = 0, exp = 0;
    uint32_t type1 = 0, num1 = 0, kidnap1 = 0; // an item, 0 for none
    int32_t randomMoney = 0, randomExp = 0;    // on top
};
struct SweepReceiveVo : ReceiveVo {
    static constexpr uint32_t MSG_SWEEP_INFO = 1;
    static constexpr uint32_t MSG_SWEEP_REFRESH = 2; // the runs told before are complete
    static constexpr uint32_t MSG_SWEEP_UPDATE = 3;  // a further run

    uint32_t action = 0;
    uint32_t id = 0, mode = 0;
    uint32_t param1 = 0, param2 = 0, param3 = 0;
    std::vector<platform::Ref<SweepVo>> sweepVos;

    void layout(Wire& w) override;
};

// After a cleared story the player turns one of several cards, and claims what it shows.
struct StoryScoreSendVo : SendVo {
    static constexpr int32_t STORY_SCORE_REQUEST = 2;

    StoryScoreSendVo(int32_t fbType = 0, int32_t fbMode = 0, int32_t index = 0)
        : SendVo(Protocol::STORY_PASS_AWARD), fbType(fbType), fbMode(fbMode), index(index) {}
    int32_t action = STORY_SCORE_REQUEST;
    int32_t fbType; // the story
    int32_t fbMode; // 1 normal, 2 hard
    int32_t index;  // the card's

    void layout(Wire& w) override;
};
struct StoryScoreCardVo : platform::Object {
    // In `awardType`.
    static constexpr int32_t COINS = 1, EXP = 2, ITEM = 3;

    int32_t itemType = 0; // of coins and experience, the amount
    int32_t count = 0, isBind = 0;
    int32_t index = 0;
    int32_t awardType = 0;
};
struct StoryScoreReceiveVo : ReceiveVo {
    static constexpr int32_t STORY_SCORE_AWARD = 1;
    static constexpr int32_t STORY_SCORE_AWARD_SUCCESS = 3; // the card's award was given
    static constexpr int32_t STORY_SCORE_AWARD_FAIL = 4;

    int32_t action = 0;
    // Told by the first action only.
    int32_t type = 0, mode = 0; // as of the request
    int32_t star = 0;           // the rating
    int32_t money = 0, exp = 0;
    std::vector<platform::Ref<StoryScoreCardVo>> awardVec;

    void layout(Wire& w) override;
};

// Requests: 1 the list, without records; 3 enters a dungeon (`id`; `time` 1 from the list, 0 for the next
// wave; `passNum` the wave, from 1).
struct SimpleFbSendVo : SendVo {
    explicit SimpleFbSendVo(int32_t action = 0) : SendVo(Protocol::SIMPLE_FB), action(action) {}
    int32_t action, result = 0;
    std::vector<platform::Ref<config::SimpleFbVo>> params;

    void layout(Wire& w) override;
};
// Answers: 2 the list (`time` resets used today, `passNum` the best wave, `nowPassNum` that of a run under
// way); 4 a wave is cleared (`passNum`, and `time` 1 with the last); 5 monsters of the wave by kind (`time`
// in all, `passNum` left).
struct SimpleFbReceVo : ReceiveVo {
    int32_t action = 0;
    int32_t result = 0; // 0 is success
    Checked<platform::Ref<config::SimpleFbVo>> infos;

    void layout(Wire& w) override;
};

} // namespace net
