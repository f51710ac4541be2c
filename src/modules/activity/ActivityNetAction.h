// The requests of timed activities and ranking activities.
#pragma once

#include <cstdint>

namespace modules::activity::ActivityNetAction {

void joinActivity(int32_t type);
void leaveActivity(int32_t type);
void queryRankActivity();
void queryRankActivityDetail(int32_t id);

} // namespace modules::activity::ActivityNetAction
