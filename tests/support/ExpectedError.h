// A test fails when the program logs an error, which includes an exception that escapes from a handler. A
// test that provokes an error says so first:
//
//     const support::ExpectedError error("cannot be read");
#pragma once

#include <string>
#include <string_view>

namespace support {

// While it lives, errors that contain the text are accepted.
class ExpectedError {
public:
    // With `required`, the test fails if no such error was logged.
    enum Need { required, optional };
    explicit ExpectedError(std::string text, Need need = required);
    ExpectedError(const ExpectedError&) = delete;
    ~ExpectedError();

    // Whether a living expectation accepts this line of the log.
    static bool accept(std::string_view line);

private:
    std::string text_;
    bool satisfied_;
};

// For tests that show figures or icons without giving them picture files.
struct MissingFilesAccepted {
    ExpectedError missing{"文件找不到", ExpectedError::optional};
    ExpectedError askedAgain{"failed before", ExpectedError::optional};
};

} // namespace support
