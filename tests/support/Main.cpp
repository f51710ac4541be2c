// The main function of the test programs. It turns logged errors into failures, and shows the log of a test
// only when the test fails.
#include "platform/core/Log.h"
#include "support/ExpectedError.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <iostream>
#include <vector>

namespace support {

namespace {

// The living expectations, not owned. The constructor enters its object and the destructor takes
// it out, so a pointer is valid as long as it is listed.
std::vector<ExpectedError*> expectations;

class LogWatch final : public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override {
        log_.clear();
        // The sink captures this object, so OnTestEnd puts the earlier sink back. A line is stored
        // before it is judged, which brings a failing line into the log that is shown.
        before_ = platform::setLogSink([this](platform::LogLevel level, std::string_view line) {
            (log_ += line) += '\n';
            if (level == platform::LogLevel::error && !ExpectedError::accept(line))
                ADD_FAILURE() << "An error was logged: " << line;
        });
    }
    void OnTestEnd(const testing::TestInfo& test) override {
        platform::setLogSink(before_);
        if (test.result()->Failed() && !log_.empty()) std::cout << "The test's log:\n" << log_;
    }

    platform::LogSink before_;
    std::string log_;
};

} // namespace

ExpectedError::ExpectedError(std::string text, Need need)
    : text_(std::move(text)), satisfied_(need == optional) {
    expectations.push_back(this);
}

ExpectedError::~ExpectedError() {
    std::erase(expectations, this);
    if (!satisfied_) ADD_FAILURE() << "An expected error was not logged: " << text_;
}

bool ExpectedError::accept(std::string_view line) {
    bool accepted = false;
    // There is no stop at the first match: one line satisfies each living expectation whose text
    // it contains.
    for (ExpectedError* expected : expectations)
        if (line.find(expected->text_) != line.npos) accepted = expected->satisfied_ = true;
    return accepted;
}

} // namespace support

int main(int argc, char** argv) {
    testing::InitGoogleMock(&argc, argv);
    testing::UnitTest::GetInstance()->listeners().Append(new support::LogWatch);
    // Each run has a temporary folder of its own.
    std::string folder = std::filesystem::temp_directory_path() / "tests-XXXXXX";
    // mkdtemp writes the real name over the X's in place, so `folder` names the new folder from
    // here on. TMPDIR then leads later calls of temp_directory_path there.
    if (!mkdtemp(folder.data())) return 2;
    setenv("TMPDIR", folder.c_str(), 1);
    const int status = RUN_ALL_TESTS();
    std::filesystem::remove_all(folder);
    return status;
}
