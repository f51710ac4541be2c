#include "net/Once.h"

#include "net/Pending.h"
#include "net/Protocol.h"
#include "platform/core/Clock.h"

#include <algorithm>
#include <vector>

namespace net {

namespace {

struct Wait {
    Once once;
    int64_t since;
    Pending pending; // ends with the connection

    bool over() const {
        constexpr int64_t longest = 15'000;
        return !pending.waiting() || platform::clock().now() - since >= longest;
    }
};
std::vector<Wait> waits;

bool fits(const Answer& awaited, const Answer& answer) {
    return awaited.id == answer.id && (awaited.action == Answer::ANY || awaited.action == answer.action) &&
           (awaited.subject == 0 || awaited.subject == answer.subject) &&
           (!awaited.refusal || answer.refusal);
}

} // namespace

bool beginWaiting(const Once& once) {
    std::erase_if(waits, [](const Wait& wait) { return wait.over(); });
    if (std::ranges::find(waits, once, &Wait::once) != waits.end()) return false;
    waits.push_back({once, platform::clock().now(), {}});
    waits.back().pending.begin();
    return true;
}

void endWaiting(const Answer& answer) {
    // The server may refuse anything by a mere hint.
    const bool mayRefuse = answer.id == Protocol::MSG_GAMEHINT;
    std::erase_if(waits, [&](const Wait& wait) {
        return mayRefuse || fits(wait.once.answer, answer) || fits(wait.once.other, answer);
    });
}

} // namespace net
