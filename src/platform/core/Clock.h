// The program's only source of time: a millisecond clock that runs by itself or is driven by hand, and the
// timers that hang on it. Everything runs on the game's thread, between frames.
#pragma once

#include "platform/core/Object.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

namespace platform {

class Clock {
public:
    // Names one timer, for taking it back. 0 is none.
    using Timer = uint64_t;
    using Task = std::function<void()>;

    // Milliseconds since the program started, or as driven by hand.
    int64_t now() const;
    // Milliseconds since 1970-01-01 00:00 UTC; moves with now().
    int64_t epoch() const;

    // Stops the clock and sets it; from then on only advance() moves it.
    void driveByHand(int64_t now = 0, int64_t epoch = 1'600'000'000'000);
    bool drivenByHand() const { return byHand_; }
    void advance(int64_t milliseconds);

    // Timers belong to an owner and end with it (null: no owner). Each can be taken back in its own call.
    Timer every(int64_t milliseconds, const Object* owner, Task task);
    Timer after(int64_t milliseconds, const Object* owner, Task task);
    // Before the next frame, after the caller is done.
    Timer soon(const Object* owner, Task task) { return after(0, owner, std::move(task)); }
    // Takes a timer back and clears the variable that named it.
    void cancel(Timer& timer);
    bool pending(Timer timer) const;

    // Runs what is due. An interval that was missed several times runs once.
    void runTimers();
    // Milliseconds until the next timer, or `most` when that is sooner.
    int64_t untilNext(int64_t most) const;

private:
    struct Entry {
        Timer id;
        int64_t due;
        int64_t interval; // -1: runs once
        Weak<Object> owner;
        Task task;
    };

    Timer add(int64_t milliseconds, int64_t interval, const Object* owner, Task task);

    bool byHand_ = false;
    int64_t now_ = 0;
    int64_t epochOffset_ = 0;
    Timer lastId_ = 0;
    std::vector<std::shared_ptr<Entry>> timers_;
};

// The program's clock.
Clock& clock();

// Calendar fields of a moment in the device's time zone.
struct LocalDate {
    int year, month /* 0 to 11 */, day, weekday /* 0 is Sunday */, hours, minutes, seconds, milliseconds;
};
LocalDate localDate(int64_t epochMilliseconds);
int64_t epochOf(const LocalDate& date); // weekday is ignored; fields may run over
// Minutes that the zone lies behind UTC at that moment (negative east of Greenwich).
int zoneOffset(int64_t epochMilliseconds);

} // namespace platform
