#include "net/Once.h"

#include "net/Pending.h"
#include "platform/core/Clock.h"

#include <algorithm>
#include <vector>

namespace net {

namespace {

struct Wait {
    Answer answer;
    Once once;
    int64_t since;
    Pending pending; // ends with the connection

    bool over() const {
        constexpr int64_t longest = 15'000;
        return !pending.waiting() || platform::clock().now() - since >= longest;
    }
};
std::vector<Wait> waits;

bool fits(const Answer& wanted, const Answer& answer) {
    const auto same = [](auto wish, auto value) { return wish == 0 || wish == value; };
    return same(wanted.id, answer.id) && same(wanted.action, answer.action) &&
           same(wanted.script, answer.script);
}

bool isWaiting(const Answer& answer, int32_t subject) {
    return std::ranges::any_of(waits, [&](const Wait& wait) {
        return !wait.over() && wait.once.subject == subject && fits(answer, wait.answer);
    });
}

} // namespace

bool isWaiting(const Answer& answer) {
    return isWaiting(answer, 0);
}

bool beginWaiting(const Answer& answer, Once once) {
    if (isWaiting(answer, once.subject)) return false;
    std::erase_if(waits, [](const Wait& wait) { return wait.over(); });
    waits.push_back({answer, once, platform::clock().now(), {}});
    waits.back().pending.begin();
    return true;
}

void endWaiting(const Answer& answer) {
    std::erase_if(waits, [&](const Wait& wait) {
        const auto& [other, subject] = wait.once;
        return (other.id != 0 && fits(other, answer)) || (subject == 0 && fits(wait.answer, answer));
    });
}

void endWaiting() {
    waits.clear();
}

} // namespace net
