/*
 * Appends lines stamped with the local time to a file named after the day. Both the hook for
 * uncaught errors and the log sink end in appendToDay. The shared flag `writing` keeps lines that
 * are logged during a write out of the debug file, as they would start another write without end.
 */
#include "engine/debug/Dump.h"

#include "config/Config.h"
#include "platform/core/Clock.h"
#include "platform/core/Log.h"
#include "platform/io/Folder.h"

#include <cstdio>

namespace engine {

using namespace platform;
using config::Config;

namespace {

// "Sat Dec 26 2015 09:05:07 GMT+0800"
std::string momentText(int64_t epoch, const LocalDate& date) {
    static constexpr const char* days[] = {"Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"};
    static constexpr const char* months[] = {"Jan", "Feb", "Mar", "Apr", "May", "Jun",
                                             "Jul", "Aug", "Sep", "Oct", "Nov", "Dec"};
    // The offset counts minutes with the opposite sign: -480 becomes 480 and prints as GMT+0800.
    const int east = -zoneOffset(epoch);
    char text[64];
    std::snprintf(text, sizeof text, "%s %s %d %d %02d:%02d:%02d GMT%c%02d%02d", days[date.weekday % 7],
                  months[date.month % 12], date.day, date.year, date.hours, date.minutes, date.seconds,
                  east < 0 ? '-' : '+', std::abs(east) / 60, std::abs(east) % 60);
    return text;
}

bool appendToDay(std::string_view prefix, std::string_view text) {
    const int64_t now = platform::clock().epoch();
    const LocalDate date = localDate(now);
    // Months count from 0, hence the 1. Neither month nor day is padded, as in "2015-1-5".
    const std::string name = Config::FILEROOTNAME + std::string(prefix) + std::to_string(date.year) + '-' +
                             std::to_string(date.month + 1) + '-' + std::to_string(date.day) + ".log";
    const Folder& folder = folders().documents;
    // A new file begins with its own name as the first line.
    std::string lines = folder.exists(name) ? "" : name + "\r\n";
    ((lines += momentText(now, date) + " - ") += text) += "\r\n";
    return folder.append(name, {reinterpret_cast<const uint8_t*>(lines.data()), lines.size()});
}

// Writing a file may log something itself.
bool writing = false;

} // namespace

void Dump::write(std::string_view text) {
    const bool outer = std::exchange(writing, true);
    const bool written = appendToDay("dump_", text);
    // Restores the former value, not false, so a nested write leaves the flag set for the outer
    // one. It precedes the warning, which can then reach the debug log.
    writing = outer;
    if (!written) logWarn("the dump log cannot be written");
}

void Dump::install() {
    setUncaughtHook([](std::string_view text) {
        if (Config::DUMP) write("GobalHandler = " + std::string(text));
    });
    // The new sink needs the old one, which setLogSink returns only after the lambda exists, so
    // both share this holder. Installing twice would chain two sinks and write each line twice.
    const auto console = std::make_shared<LogSink>();
    *console = setLogSink([console](LogLevel level, std::string_view line) {
        if (*console) (*console)(level, line);
        if (!Config::DEBUG_ || writing) return;
        writing = true;
        if (!appendToDay("", line) && *console) (*console)(LogLevel::warn, "打开日志文件报I/0错误");
        writing = false;
    });
}

} // namespace engine
