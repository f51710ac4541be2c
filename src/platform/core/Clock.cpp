#include "platform/core/Clock.h"

#include "platform/core/Log.h"

#include <algorithm>
#include <chrono>
#include <ctime>

namespace platform {

using namespace std::chrono;

// Countdowns go on while the phone sleeps.
static int64_t sinceBoot() {
#ifdef CLOCK_BOOTTIME
    timespec time{};
    clock_gettime(CLOCK_BOOTTIME, &time);
    return duration_cast<milliseconds>(seconds(time.tv_sec) + nanoseconds(time.tv_nsec)).count();
#else
    return duration_cast<milliseconds>(steady_clock::now().time_since_epoch()).count();
#endif
}

static const int64_t start = sinceBoot();

int64_t Clock::now() const {
    return byHand_ ? now_ : sinceBoot() - start;
}

int64_t Clock::epoch() const {
    if (byHand_) return now_ + epochOffset_;
    return duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count();
}

void Clock::driveByHand(int64_t now, int64_t epoch) {
    byHand_ = true;
    now_ = now;
    epochOffset_ = epoch - now;
}

void Clock::advance(int64_t milliseconds) {
    now_ += milliseconds;
}

Clock::Timer Clock::add(int64_t milliseconds, int64_t interval, const Object* owner, Task task) {
    const int64_t due = now() + std::max<int64_t>(milliseconds, 0);
    timers_.push_back(std::make_shared<Entry>(
        Entry{++lastId_, due, interval, Weak<Object>(const_cast<Object*>(owner)), std::move(task)}));
    return lastId_;
}

Clock::Timer Clock::every(int64_t milliseconds, const Object* owner, Task task) {
    const int64_t interval = std::max<int64_t>(milliseconds, 1);
    return add(interval, interval, owner, std::move(task));
}

Clock::Timer Clock::after(int64_t milliseconds, const Object* owner, Task task) {
    return add(milliseconds, -1, owner, std::move(task));
}

void Clock::cancel(Timer& timer) {
    const Timer id = std::exchange(timer, 0);
    if (id) std::erase_if(timers_, [id](const auto& t) { return t->id == id; });
}

bool Clock::pending(Timer timer) const {
    return timer &&
           std::any_of(timers_.begin(), timers_.end(), [&](const auto& t) { return t->id == timer; });
}

void Clock::runTimers() {
    if (timers_.empty()) return;
    const int64_t until = now();
    const Timer newest = lastId_; // timers made by timers wait for the next turn
    // Its room is kept for the next frame, and taken out while it is in use: a timer may run frames itself.
    static std::vector<std::shared_ptr<Entry>> spare;
    std::vector<std::shared_ptr<Entry>> due = std::exchange(spare, {});
    for (const auto& t : timers_)
        if (t->due <= until && t->id <= newest) due.push_back(t);
    std::sort(due.begin(), due.end(), [](const auto& a, const auto& b) {
        return a->due != b->due ? a->due < b->due : a->id < b->id;
    });
    for (const auto& t : due) {
        if (!pending(t->id)) continue;
        Ref<Object> owner = t->owner.lock();
        const bool ended = !owner && !t->owner.empty();
        if (t->interval < 0 || ended) {
            Timer id = t->id;
            cancel(id);
        } else {
            t->due = std::max(t->due + t->interval, until + 1);
        }
        if (!ended) guarded("timer", t->task);
    }
    due.clear();
    spare = std::move(due);
}

int64_t Clock::untilNext(int64_t most) const {
    const int64_t time = now();
    for (const auto& t : timers_) most = std::min(most, std::max<int64_t>(t->due - time, 0));
    return most;
}

Clock& clock() {
    static Clock instance;
    return instance;
}

LocalDate localDate(int64_t epochMilliseconds) {
    const int64_t ms = ((epochMilliseconds % 1000) + 1000) % 1000;
    const time_t seconds = static_cast<time_t>((epochMilliseconds - ms) / 1000);
    tm fields{};
    localtime_r(&seconds, &fields);
    return {fields.tm_year + 1900, fields.tm_mon, fields.tm_mday, fields.tm_wday,
            fields.tm_hour,        fields.tm_min, fields.tm_sec,  static_cast<int>(ms)};
}

int64_t epochOf(const LocalDate& date) {
    tm fields{};
    fields.tm_year = date.year - 1900;
    fields.tm_mon = date.month;
    fields.tm_mday = date.day;
    fields.tm_hour = date.hours;
    fields.tm_min = date.minutes;
    fields.tm_sec = date.seconds;
    fields.tm_isdst = -1;
    return static_cast<int64_t>(mktime(&fields)) * 1000 + date.milliseconds;
}

int zoneOffset(int64_t epochMilliseconds) {
    const time_t seconds = static_cast<time_t>(epochMilliseconds / 1000);
    tm fields{};
    localtime_r(&seconds, &fields);
    return static_cast<int>(-fields.tm_gmtoff / 60);
}

} // namespace platform
