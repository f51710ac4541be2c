/*
 * Funnels each kind of entry through printCustom or print into append, which hands type, class
 * name and message to the current appender. The default, traceAppender, turns them into one line
 * of the program's log.
 */
#include "engine/debug/Logger.h"

#include "platform/core/Log.h"

#include <boost/core/demangle.hpp>

namespace engine {

std::string Logger::Reporter::name() const {
    // Type names may be mangled by the compiler, so they are made readable first.
    return type_ ? boost::core::demangle(type_->name()) : "null";
}

static void append(std::string_view type, const Logger::Reporter& reporter, std::string_view message) {
    // An empty appender silences the logger just as isRun does. The views last only for the call,
    // so an appender that keeps them must copy.
    if (Logger::isRun && Logger::logAppender) Logger::logAppender(type, reporter.name(), message);
}

void Logger::print(Reporter reporter, Text text) {
    append(LogEntry::MESSAGE, reporter, text);
}

void Logger::printCustom(Reporter reporter, Text method, Text text, Text type) {
    append(type, reporter, std::string(method) + " - " + std::string(text));
}

void Logger::info(Reporter reporter, Text method, Text text) {
    printCustom(reporter, method, text, LogEntry::INFO);
}

void Logger::debug(Reporter reporter, Text method, Text text) {
    printCustom(reporter, method, text, LogEntry::DEBUG_);
}

void Logger::warn(Reporter reporter, Text method, Text text) {
    printCustom(reporter, method, text, LogEntry::WARNING);
}

void Logger::error(Reporter reporter, Text method, Text text) {
    printCustom(reporter, method, text, LogEntry::ERROR_);
}

void Logger::traceAppender(Text type, Text className, Text message) {
    using platform::LogLevel;
    // INFO, MESSAGE and custom types all fall through to the info level.
    const LogLevel level = type == LogEntry::ERROR_    ? LogLevel::error
                           : type == LogEntry::WARNING ? LogLevel::warn
                           : type == LogEntry::DEBUG_  ? LogLevel::debug
                                                       : LogLevel::info;
    std::string line(type);
    ((((line += ": ") += className) += " - ") += message);
    platform::log(level, line);
}

} // namespace engine
