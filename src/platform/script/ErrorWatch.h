// Listens to the log while a script is played, and tells the errors that the script expects from all others.
#pragma once

#include "platform/core/Log.h"

#include <string>
#include <vector>

namespace platform::script {

class ErrorWatch {
public:
    ErrorWatch();
    ErrorWatch(const ErrorWatch&) = delete;
    ~ErrorWatch();

    // From now on errors that contain the text are allowed, and at least one has to come.
    void expect(std::string part);
    void acceptAll() { expected_.push_back({"", true}); }
    // Each throws a Failure: when another error was logged; when an expected one has not come.
    void checkUnexpected() const;
    void checkMissing() const;
    void forgetUnexpected() { unexpected_.clear(); }

private:
    struct Expected {
        std::string part;
        bool came = false;
    };
    void note(std::string_view error);

    LogSink outer_;
    std::vector<Expected> expected_;
    std::vector<std::string> unexpected_;
};

} // namespace platform::script
