// Server time, countdowns and throttles. Server times are whole seconds since 1970; the game's own copy of
// the server's clock is CommonData::systemDate.
#pragma once

#include "config/FeatureRecords.h"
#include "platform/utils/TimerUtils.h"

namespace config {

struct UtcUtil {
    // Seconds left until a server time, 0 once it is over.
    static uint32_t getSeconds(uint32_t time);
    // The local date of a server time, written as the pattern says: "YY", "MM", "DD", "hh", "mm", "ss", each
    // once.
    static std::string getDateStr(uint32_t time, std::string_view pattern = "YY年MM月DD日hh:mm:ss",
                                  bool padded = true);
    // The one-character name of a weekday; 0 is Sunday.
    static std::string_view getDay(int32_t weekday);
};

// Compares moments with the clock times of the server's zone, wherever the device is. Dates are milliseconds
// since 1970.
struct TimeZoneUtil {
    static constexpr int32_t TIMEZONE = 8; // hours east of Greenwich

    static int64_t getUTCByDevelop(int64_t date) { return date - TIMEZONE * 3'600'000; }
    static int64_t getUTCByCurZone(int64_t date);
    static int64_t getCurTimeByDevelop(int64_t date) { return getCurTimeByUTC(getUTCByDevelop(date)); }
    static int64_t getCurTimeByUTC(int64_t date);
};

// Named tasks that count seconds down or up, and tell their views.
class TimerTaskUtil {
public:
    static TimerTaskUtil& getInstance();

    // Replaces a task of that name silently. What counts down begins with the seconds in its `time`.
    void addTask(const std::string& name, Ref<TimeVo> task);
    void removeTask(const std::string& name); // calls its finishFun
    void removeAll() { tasks_.clear(); }      // calls nothing

    // The game's one-second tick. Tasks measure the clock, so that a tick may be left out.
    void timeUpdate();

private:
    std::map<std::string, Ref<TimeVo>> tasks_;
};

// Refuses operations that come again too soon.
class CoolDownUtil {
public:
    static CoolDownUtil& getIntance();

    void addEventListener(const std::string& key, int32_t delay = 1000 /* milliseconds */);
    // Whether to refuse it now. The first one is always let through, and so is everything under an unknown
    // key.
    bool operate(const std::string& key);
    void remove(const std::string& key) { records_.erase(key); }

private:
    struct CoolDown {
        bool isFrist = true;
        int64_t nearTimer = 0; // the last one let through
        int32_t delay = 0;
    };
    std::map<std::string, CoolDown> records_;
};

// A frame divider that knows whether what it paces is running.
class AdvanceTimerUtils : public platform::TimerUtils {
public:
    using TimerUtils::TimerUtils;
    bool running = false;

    void reset() {
        TimerUtils::reset();
        running = false;
    }
};

} // namespace config
