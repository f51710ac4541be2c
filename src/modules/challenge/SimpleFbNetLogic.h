// The requests of the demon record, and the command for their answers.
#pragma once

#include <cstdint>

namespace framework {
class Application;
}

namespace modules::challenge::SimpleFbNetLogic {

inline constexpr int32_t RESET_SCRIPT = 1034;
// Where a request to enter comes from.
inline constexpr int32_t NEXT_WAVE = 0, FROM_WINDOW = 1;

void requestData();
// A wave below 1 is sent as 1.
void enter(int32_t id, int32_t from, int32_t wave);
void resetCard(int32_t id);

void addCommands(framework::Application& application);

} // namespace modules::challenge::SimpleFbNetLogic
