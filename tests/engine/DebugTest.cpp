/*
 * Checks log lines, the dump files of each day and the debugging console by calling their static
 * entry points and reading back what came out. The tests swap process-wide state: the log sink,
 * the documents folder, the clock and the flags of Logger and Config. Each one puts back the sink
 * it replaced.
 */
#include "config/Config.h"
#include "engine/debug/Debugger.h"
#include "engine/debug/Dump.h"
#include "engine/debug/Logger.h"
#include "platform/core/Clock.h"
#include "platform/core/Log.h"
#include "platform/io/Folder.h"

#include <gtest/gtest.h>

#include <filesystem>

using namespace engine;
using config::Config;

namespace {

struct Reporter {};

TEST(LoggerTest, LinesNameTheirClassAndOperation) {
    std::string lines;
    // The sink refers to a local string, so the old one must be back before this test returns.
    auto sink =
        platform::setLogSink([&](platform::LogLevel, std::string_view line) { (lines += line) += '\n'; });
    const Reporter self;
    Logger::error(&self, "load", "gone");
    Logger::print(nullptr, "start");
    Logger::isRun = false;
    Logger::warn(&self, "load", "unheard");
    Logger::isRun = true;
    platform::setLogSink(sink);
    EXPECT_EQ(lines, "ERROR: (anonymous namespace)::Reporter - load - gone\nMESSAGE: null - start\n");
}

TEST(DumpTest, EachDayHasItsFile) {
    const auto place = std::filesystem::temp_directory_path() / ("dump" + std::to_string(getpid()));
    auto& documents = platform::folders().documents;
    const auto before = std::exchange(documents, platform::Folder(place));
    auto sink = platform::setLogSink(nullptr);
    const auto textOf = [&](std::string_view name) {
        const auto bytes = documents.read(name);
        return bytes ? std::string(bytes->begin(), bytes->end()) : "missing";
    };
    // Months count from zero: the 2 here becomes March in the file names, and 9, 5, 7 become
    // 09:05:07.
    platform::clock().driveByHand(0, platform::epochOf({2015, 2, 7, 0, 9, 5, 7, 0}));
    Dump::install();
    Dump::write("first");
    Config::DUMP = Config::DEBUG_ = true;
    // One exception reaches two files: the dump notes it under GobalHandler, the day's log under
    // the name given here.
    platform::guarded("here", [] { throw std::runtime_error("second"); });
    platform::clock().advance(24 * 3600 * 1000);
    platform::logInfo("next day");
    Config::DUMP = Config::DEBUG_ = false;
    platform::logInfo("unheard");

    const std::string dump = textOf("qlm_resource/dump_2015-3-7.log");
    EXPECT_TRUE(dump.starts_with("qlm_resource/dump_2015-3-7.log\r\nSat Mar 7 2015 09:05:07 GMT")) << dump;
    EXPECT_NE(dump.find(" - first\r\n"), dump.npos);
    EXPECT_TRUE(dump.ends_with(" - GobalHandler = second\r\n")) << dump;
    EXPECT_TRUE(textOf("qlm_resource/2015-3-7.log").ends_with(" - here: second\r\n"));
    EXPECT_TRUE(textOf("qlm_resource/2015-3-8.log").ends_with(" - next day\r\n"));

    platform::setUncaughtHook(nullptr);
    platform::setLogSink(sink);
    documents = before;
    std::filesystem::remove_all(place);
}

TEST(DebuggerTest, BeginsAnewWhenItIsFull) {
    auto sink = platform::setLogSink(nullptr);
    auto& console = Debugger::getInstance();
    for (int i = 0; i < 501; ++i) Debugger::log("<line>", Debugger::NOTICE);
    EXPECT_EQ(console.logs().size(), 501u);
    EXPECT_EQ(console.logs().front(), "<font color='#ff0000'>&lt;line&gt;</font><br>");
    // The console already holds 501 lines, so this call empties it. One empty string is left and
    // "new" itself does not appear.
    Debugger::log("new", 3);
    EXPECT_EQ(console.logs(), std::vector<std::string>{""});
    platform::setLogSink(sink);
}

} // namespace
