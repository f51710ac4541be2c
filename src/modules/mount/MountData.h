// What outlives the mount pages: the training countdown and the two automatic loops.
#pragma once

#include "config/FeatureRecords.h"
#include "net/AutoRepeat.h"
#include "stores/Store.h"

namespace modules::mount {

struct MountData {
    static constexpr std::string_view MOUNTTRAIN_CD =
        "mountTrain_cd"; // the countdown's name in TimerTaskUtil

    platform::Ref<config::TimeVo> trainTimeVo = platform::make<config::TimeVo>();
    net::AutoRepeat autoBlessing; // advancing
    net::AutoRepeat autoImmortal; // flying up
};

inline MountData& mountData() {
    return stores::theStore<MountData>();
}

} // namespace modules::mount
