#include "platform/core/Log.h"

#include "platform/text/Utf8.h"

#include <iostream>
#include <string>
#include <utility>

namespace platform {

namespace {

void toStandardError(LogLevel level, std::string_view line) {
    static constexpr std::string_view names[] = {"debug", "info", "warn", "error"};
    std::cerr << names[static_cast<int>(level)] << ": " << line << '\n';
}

LogSink& sink() {
    static LogSink current = toStandardError;
    return current;
}

std::function<void(std::string_view)>& uncaughtHook() {
    static std::function<void(std::string_view)> hook;
    return hook;
}

int uncaught = 0;

// Texts from outside cannot pass for lines of the log: all but the first are indented. Other control
// characters become blanks.
std::string oneEntry(std::string_view text) {
    std::string entry;
    for (size_t at = 0; at < text.size();) {
        const uint32_t c = nextCharacter(text, at);
        const bool control = c < ' ' || (c >= 0x7f && c < 0xa0);
        if (entry.ends_with('\n') && c != ' ') entry += "  ";
        appendCharacter(entry, control && c != '\n' && c != '\t' ? ' ' : c);
    }
    return entry;
}

} // namespace

void log(LogLevel level, std::string_view line) {
    if (sink()) sink()(level, oneEntry(line));
}

LogSink setLogSink(LogSink newSink) {
    return std::exchange(sink(), std::move(newSink));
}

void setUncaughtHook(std::function<void(std::string_view)> hook) {
    uncaughtHook() = std::move(hook);
}

int uncaughtErrors() {
    return uncaught;
}

void reportUncaught(std::exception_ptr error, std::string_view where) {
    ++uncaught;
    std::string text;
    try {
        std::rethrow_exception(error);
    } catch (const std::exception& e) {
        text = e.what();
    } catch (...) {
        text = "unknown error";
    }
    // The hook may write files; what it throws must not come back here.
    try {
        if (uncaughtHook()) uncaughtHook()(text);
    } catch (...) {
        log(LogLevel::error, "the hook for uncaught errors failed itself");
    }
    log(LogLevel::error, std::string(where) + ": " + text);
}

} // namespace platform
