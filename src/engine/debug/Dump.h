// Log files for developers in the documents folder, one for each day.
#pragma once

#include <string_view>

namespace engine {

struct Dump {
    Dump() = delete;

    // From now on errors that nobody caught go to the dump log while Config::DUMP is set, and every line of
    // the program's log to the debug log while Config::DEBUG_ is.
    static void install();

    static void write(std::string_view text); // to the dump log
};

} // namespace engine
