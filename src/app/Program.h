// The program from its start options to its exit status.
#pragma once

#include <functional>
#include <string>
#include <vector>

namespace app {

// `prepare` runs once the options are read and the clock and the folders are settled, before the game is
// made.
int runProgram(const std::vector<std::string>& arguments, const std::function<void()>& prepare = nullptr);

} // namespace app
