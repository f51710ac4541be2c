/*
 * Keeps the requests that are still unanswered and compares them with what is asked or arrives. No
 * timer runs: a wait that has run out is passed over by isWaiting() and cleared away when the next
 * one begins.
 */
#include "net/Once.h"

#include "net/Hint.h"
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
    // A 0 is a wildcard on the wanted side alone: {7, 0, 0} fits an answer {7, 3, 0}, but {7, 3,
    // 0} does not fit an answer {7, 0, 0}.
    const auto same = [](auto wish, auto value) { return wish == 0 || wish == value; };
    return same(wanted.id, answer.id) && same(wanted.subject, answer.subject) &&
           same(wanted.script, answer.script);
}

} // namespace

bool isWaiting(const Answer& answer) {
    return std::ranges::any_of(waits,
                               [&](const Wait& wait) { return !wait.over() && fits(answer, wait.answer); });
}

bool beginWaitingOrHint(const Answer& answer, Once once) {
    if (isWaiting(answer)) {
        showHint("请稍候...");
        return false;
    }
    std::erase_if(waits, [](const Wait& wait) { return wait.over(); });
    waits.push_back({answer, once, platform::clock().now(), {}});
    waits.back().pending.begin();
    return true;
}

void endWaiting(const Answer& answer) {
    std::erase_if(waits, [&](const Wait& wait) {
        const Answer& other = wait.once.other;
        // A plain once leaves other all zero, which would fit any message and end the wait at the
        // first to arrive.
        return fits(wait.answer, answer) || (other.id != 0 && fits(other, answer));
    });
}

void endWaiting() {
    waits.clear();
}

} // namespace net
