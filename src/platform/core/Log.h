// Where every part of the program leaves its log lines. The sinks are set by the program; the default one
// writes to standard error.
#pragma once

#include <exception>
#include <functional>
#include <string_view>

namespace platform {

enum class LogLevel { debug, info, warn, error };

using LogSink = std::function<void(LogLevel, std::string_view line)>;

void log(LogLevel level, std::string_view line);
inline void logDebug(std::string_view line) {
    log(LogLevel::debug, line);
}
inline void logInfo(std::string_view line) {
    log(LogLevel::info, line);
}
inline void logWarn(std::string_view line) {
    log(LogLevel::warn, line);
}
inline void logError(std::string_view line) {
    log(LogLevel::error, line);
}

// Replaces the sink and returns the old one.
LogSink setLogSink(LogSink sink);

// An error that a handler let escape. The program goes on; the hook (dump log) is told, then the log.
void reportUncaught(std::exception_ptr error, std::string_view where);
void setUncaughtHook(std::function<void(std::string_view text)> hook);
int uncaughtErrors(); // how many there were

// Runs a call-out so that nothing it throws reaches the caller.
template <class F>
void guarded(std::string_view where, F&& call) {
    try {
        call();
    } catch (...) {
        reportUncaught(std::current_exception(), where);
    }
}

} // namespace platform
