/*
 * Puts itself in front of the current log sink for as long as it lives, sorts the logged errors
 * into expected and unexpected ones, and passes every line on to the sink it replaced, if there
 * was one.
 */
#include "platform/script/ErrorWatch.h"

#include "platform/script/Line.h"

namespace platform::script {

ErrorWatch::ErrorWatch() {
    outer_ = setLogSink([this](LogLevel level, std::string_view line) {
        if (level == LogLevel::error) note(line);
        if (outer_) outer_(level, line);
    });
}

ErrorWatch::~ErrorWatch() {
    setLogSink(std::move(outer_));
}

void ErrorWatch::expect(std::string part) {
    expected_.push_back({std::move(part)});
}

void ErrorWatch::note(std::string_view error) {
    bool allowed = false;
    // Goes on after a match, so one error marks all expectations whose text it contains.
    for (Expected& expected : expected_)
        if (error.find(expected.part) != error.npos) allowed = expected.came = true;
    if (!allowed) unexpected_.emplace_back(error);
}

void ErrorWatch::checkUnexpected() const {
    if (!unexpected_.empty()) throw Failure("the program logged an error: " + unexpected_.front());
}

void ErrorWatch::checkMissing() const {
    for (const Expected& expected : expected_)
        if (!expected.came) throw Failure("the expected error \"" + expected.part + "\" was not logged");
}

} // namespace platform::script
