// Stores the server's answers about ranking activities, and tells their page.
#pragma once

#include "platform/core/Signal.h"

namespace framework {
class Application;
}

namespace modules::activity {

struct RankActivityLinkManage {
    inline static platform::Signal<> updateList;
    inline static platform::Signal<int32_t> updateDetail; // the leaders of this activity have arrived
};

void addRankActivityCommands(framework::Application& application);

} // namespace modules::activity
