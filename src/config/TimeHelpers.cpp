/*
 * Server seconds become time left and date texts, moments are shifted between zones, and two
 * registries keyed by name run on the platform clock. A task is stamped with its start when added;
 * a tick then recomputes its seconds, calls its updateFun and, at the end, takes it out and calls
 * its finishFun. A throttle has to be registered before it refuses anything, and afterwards
 * compares the clock with the last operation let through.
 */
#include "config/TimeHelpers.h"

#include "config/CommonData.h"
#include "platform/core/Clock.h"
#include "platform/utils/StringUtils.h"

namespace config {

uint32_t UtcUtil::getSeconds(uint32_t time) {
    // Before the first word from the server nothing can be told.
    const int64_t now = CommonData::systemDate;
    // A begun second is dropped: with time 100 and a clock of 98,500 ms, 1,500 ms remain and the
    // answer is 1.
    return now ? static_cast<uint32_t>(std::max<int64_t>(0, time * int64_t(1000) - now) / 1000) : 0;
}

std::string_view UtcUtil::getDay(int32_t weekday) {
    constexpr std::string_view names[] = {"日", "一", "二", "三", "四", "五", "六"};
    return weekday >= 0 && weekday < std::ssize(names) ? names[weekday] : "";
}

std::string UtcUtil::getDateStr(uint32_t time, std::string_view pattern, bool padded) {
    const platform::LocalDate date = platform::localDate(time * int64_t(1000));
    // The padded flag reaches only month and day; hours, minutes and seconds are padded
    // regardless, so 9:05 gives "09" and "05".
    const auto number = [](int value, bool pad) {
        return (pad && value < 10 ? "0" : "") + std::to_string(value);
    };
    std::string text(pattern);
    for (const auto& [token, value] : {std::pair{"YY", number(date.year, false)},
                                       {"MM", number(date.month + 1, padded)},
                                       {"DD", number(date.day, padded)},
                                       {"hh", number(date.hours, true)},
                                       {"mm", number(date.minutes, true)},
                                       {"ss", number(date.seconds, true)}})
        platform::StringUtils::fill(text, token, value);
    return text;
}

int64_t TimeZoneUtil::getUTCByCurZone(int64_t date) {
    return date + platform::zoneOffset(date) * int64_t(60'000);
}

// The offset is in minutes. With one of -480, getCurTimeByDevelop takes off eight hours and this
// adds them again, leaving the date unchanged.
int64_t TimeZoneUtil::getCurTimeByUTC(int64_t date) {
    return date - platform::zoneOffset(platform::clock().epoch()) * int64_t(60'000);
}

TimerTaskUtil& TimerTaskUtil::getInstance() {
    static TimerTaskUtil tasks;
    return tasks;
}

void TimerTaskUtil::addTask(const std::string& name, Ref<TimeVo> task) {
    task->startTime = static_cast<int32_t>(platform::clock().now());
    if (task->type == TimeVo::DOWN) task->totalTime = task->time;
    tasks_[name] = std::move(task);
}

void TimerTaskUtil::removeTask(const std::string& name) {
    // The task leaves the map before finishFun runs, so that finishFun may add a new task under
    // the same name. The node keeps it alive meanwhile.
    const auto node = tasks_.extract(name);
    if (node) node.mapped()->finishFun();
}

void TimerTaskUtil::timeUpdate() {
    const auto now = static_cast<int32_t>(platform::clock().now());
    // What is told may add and remove tasks.
    const auto tasks = tasks_;
    for (const auto& [name, task] : tasks) {
        // An earlier callback in this tick may have removed or replaced the task; the copied list
        // would still hold it.
        const auto held = tasks_.find(name);
        if (held == tasks_.end() || held->second != task) continue;

        const int64_t passed = now - task->startTime;
        bool ended = false;
        if (task->type == TimeVo::DOWN) {
            // Counted from the fixed start, not from the last tick: a total of 10 after 3,400 ms
            // leaves 6, however many ticks came between.
            task->time = static_cast<int32_t>((task->totalTime * int64_t(1000) - passed) / 1000);
            ended = task->time <= 0;
            if (ended) task->time = 0;
        } else if (task->type == TimeVo::UP) {
            task->time = static_cast<int32_t>((task->time * int64_t(1000) + passed) / 1000);
            task->startTime = now;
            ended = task->time >= task->totalTime;
            if (ended) task->time = task->totalTime;
        }
        task->updateFun();
        if (!ended) continue;
        // updateFun may itself have removed the task or put another under its name, which must not
        // be finished in its place.
        const auto still = tasks_.find(name);
        if (still != tasks_.end() && still->second == task) removeTask(name);
    }
}

CoolDownUtil& CoolDownUtil::getIntance() {
    static CoolDownUtil coolDowns;
    return coolDowns;
}

void CoolDownUtil::addEventListener(const std::string& key, int32_t delay) {
    CoolDown& record = records_[key];
    // Registering a key again restarts its wait, but does not bring back the free first operation;
    // remove does.
    record.nearTimer = platform::clock().now();
    record.delay = delay;
}

bool CoolDownUtil::operate(const std::string& key) {
    const auto record = records_.find(key);
    if (record == records_.end()) return false;
    auto& [isFrist, nearTimer, delay] = record->second;
    const int64_t now = platform::clock().now();
    // A refusal leaves nearTimer alone, so repeated tries do not lengthen the wait. With a delay
    // of 1000, one let through at 5000 blocks up to and including 6000.
    if (!isFrist && now - nearTimer <= delay) return true;
    isFrist = false;
    nearTimer = now;
    return false;
}

} // namespace config
