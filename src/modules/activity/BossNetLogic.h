// The requests about world bosses, and the commands for their answers.
#pragma once

#include <cstdint>

namespace framework {
class Application;
}

namespace modules::activity::BossNetLogic {

// Asks when the bosses of a page can be fought. Pages count from 0; for one without a boss nothing is sent.
void getBossTime(int32_t page, int32_t count);
void getBossDetail(int32_t bossId);

void addCommands(framework::Application& application);

} // namespace modules::activity::BossNetLogic
