// Whether the hero is alive, and what the server said about his latest death.
#pragma once

#include "config/RoleRecords.h"
#include "platform/core/Signal.h"
#include "stores/Store.h"

#include <optional>
#include <vector>

namespace modules::playerRelife {

struct RelifeCommon {
    static RelifeCommon& getInstance() { return stores::theStore<RelifeCommon>(); }

    bool isLife = true;
    platform::Ref<config::DeadVo> deadVo;
    // The parameters of the latest advice: a flag for each way of getting stronger.
    std::optional<std::vector<int32_t>> strongVo;
};

struct ReliveManage {
    // The hero has died.
    inline static platform::Signal<> updateData;
};

} // namespace modules::playerRelife
