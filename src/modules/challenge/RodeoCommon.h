// The countdowns of the ranking challenge, and the signal for its views.
#pragma once

#include "config/FeatureRecords.h"
#include "platform/core/Signal.h"
#include "stores/Store.h"

namespace modules::challenge {

struct RodeoCommon {
    static RodeoCommon& getInstance() { return stores::theStore<RodeoCommon>(); }

    // The seconds until the hero may attack again, and until he can claim the award.
    platform::Ref<config::TimeVo> attackTimeVo = platform::make<config::TimeVo>();
    platform::Ref<config::TimeVo> awardTimeVo = platform::make<config::TimeVo>();
};

struct RodeoLinkManage {
    inline static platform::Signal<> updateRedeo;    // the ladder or the hero's counters have changed
    inline static platform::Signal<> updateRedeoLog; // a battle log has arrived
};

} // namespace modules::challenge
