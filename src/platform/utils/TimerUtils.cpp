/*
 * Divides calls by a rate and writes durations and clock times as text. The divider keeps its
 * count between calls, while the text functions keep no state and share twoDigits() for padding.
 */
#include "platform/utils/TimerUtils.h"

#include "platform/core/Clock.h"

namespace platform {

// With a rate of 3 the count goes 1, 2, 3, so the third call answers true and the count returns to
// 1. Comparing with >= keeps this working when setRate() drops the rate below the current count.
bool TimerUtils::hasArrival() {
    if (stop) return false;
    if (count_ >= rate_) {
        count_ = 1;
        return true;
    }
    ++count_;
    return false;
}

static std::string twoDigits(int64_t number) {
    return (number < 10 ? "0" : "") + std::to_string(number);
}

// 3725000 ms gives 01:02:05 for "hh:mm:ss" but 62:05 for "mm:ss", because a unit takes the
// remainder only if the next larger one is named.
std::string TimerUtils::showTime(int64_t milliseconds, std::string_view format) {
    const auto names = [&](std::string_view token) { return format.find(token) != format.npos; };
    const bool hours = names("hh"), minutes = names("mm"), seconds = names("ss");
    const int64_t s = milliseconds / 1000;
    std::string text;
    if (hours) {
        text = twoDigits(s / 3600);
        // Hours without minutes stand alone, even if the format names seconds.
        if (!minutes) return text;
        text += ':';
    }
    if (minutes) {
        text += twoDigits(hours ? s % 3600 / 60 : s / 60);
        if (seconds) text += ':';
    }
    if (seconds) text += twoDigits(minutes ? s % 60 : s);
    return text;
}

static LocalDate moment(double epoch) {
    return localDate(epoch > 0 ? static_cast<int64_t>(epoch) : clock().epoch());
}

std::string TimerUtils::getSystemTime(double epoch, std::string_view format) {
    const LocalDate date = moment(epoch);
    std::string text;
    const struct {
        std::string_view token;
        int number;
    } parts[] = {{"hh", date.hours}, {"mm", date.minutes}, {"ss", date.seconds}};
    // The order of this table decides the output, so "ss:hh" still puts the hours first.
    for (const auto& part : parts) {
        if (format.find(part.token) == format.npos) continue;
        if (!text.empty()) text += ':';
        text += twoDigits(part.number);
    }
    return text;
}

// Unlike getSystemTime(), 0 here means the epoch itself and not the present. The month counts from
// 0, hence the added 1.
std::string TimerUtils::getDateTime(double epoch) {
    const LocalDate date = localDate(static_cast<int64_t>(epoch));
    return std::to_string(date.month + 1) + "月" + std::to_string(date.day) + "日" +
           std::to_string(date.hours) + "时";
}

std::string TimerUtils::getFullDateTime(double epoch) {
    const LocalDate date = localDate(static_cast<int64_t>(epoch));
    return std::to_string(date.year) + '-' + twoDigits(date.month + 1) + '-' + twoDigits(date.day) + ' ' +
           twoDigits(date.hours) + ':' + twoDigits(date.minutes) + ':' + twoDigits(date.seconds);
}

} // namespace platform
