// Counting frames and writing times: a divider that lets every n-th frame through, and the texts of durations
// and clock times.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace platform {

class TimerUtils {
public:
    explicit TimerUtils(int rate = 1) : rate_(rate) {}

    // True on every rate-th call; never, and without counting, while `stop` is set.
    bool hasArrival();
    void setRate(int rate) { rate_ = rate; }
    void reset() { count_ = rate_; } // the next call answers true
    void clear() { count_ = 1; }     // counts from the start again
    bool stop = false;

    // A duration in milliseconds. Of the format only counts which of "hh", "mm" and "ss" it names; the
    // largest one named may run beyond its usual range.
    static std::string showTime(int64_t milliseconds, std::string_view format = "hh:mm:ss");
    // The local clock time of a moment in milliseconds since 1970; 0 is now.
    static std::string getSystemTime(double epoch = 0, std::string_view format = "hh:mm:ss");
    static std::string getDateTime(double epoch);     // 3月7日15时
    static std::string getFullDateTime(double epoch); // 2015-03-07 15:04:05

private:
    int rate_;
    int count_ = 1;
};

} // namespace platform
