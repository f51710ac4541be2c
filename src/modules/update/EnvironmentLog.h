// What the updater knows of the installed resources from one run to the next: "resversion", "gametype", "log"
// and the like. Each writing leaves the old state or the new one, whole.
#pragma once

#include "platform/io/Store.h"

namespace modules::update {

struct EnvironmentLog {
    EnvironmentLog() = delete;

    // The folder in the documents folder that packages are fetched and unpacked into.
    static platform::Folder root();

    // Sees to it that there is a file. False when the device's storage cannot be written.
    static bool create();
    static void log(std::string_view key, platform::Value value) { log({{key, std::move(value)}}); }
    // Several entries in one go.
    static void log(std::initializer_list<std::pair<std::string_view, platform::Value>> entries);
    // Null for an entry that is missing, false, 0 or empty.
    static platform::Value getLog(std::string_view key);
};

} // namespace modules::update
