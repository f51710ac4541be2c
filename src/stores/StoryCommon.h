// The state of the story dungeons that other features ask about.
#pragma once

#include "config/FeatureRecords.h"
#include "net/Pending.h"
#include "stores/Store.h"

namespace net {
struct StoryScoreReceiveVo;
}

namespace stores {

class StoryCommon : public Store {
public:
    static StoryCommon& getInstance() { return theStore<StoryCommon>(); }

    // The countdown SysTimeType::STORY_SWEEP_TIME. A sweep is under way while its time is above 0.
    const platform::Ref<config::TimeVo> sweepTimeVo = platform::make<config::TimeVo>();
    bool ifSweeping = false;                                // the page of a running sweep exists
    net::Pending stopping;                                  // a sweep has been stopped
    platform::Ref<net::StoryScoreReceiveVo> storyPassAward; // until a card is picked

    StoryCommon();
    ~StoryCommon() override;
    void endSweep(); // ends the countdown
    void dispose() override;
};

} // namespace stores
