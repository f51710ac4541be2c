// A request that costs something goes out once until it is answered. One word where it is sent says so:
//
//     net::send(BuildEquipSendVo(…), net::once);     // until any message with the same id comes
//     net::smallAction(action, {a, b}, net::once);   // the same action
//     net::runScript(BUY_TRIES, {count}, net::once); // its result
//     net::runScript(DRAW, {}, net::onceUntil(Protocol::SYS_AWRAD)); // this message answers, too
//
// Until then no other request with the same answer is sent, and the player reads "请稍候...". The wait also
// ends when the server refuses something by a hint, with the connection, and after fifteen seconds of
// silence.
#pragma once

#include <cstdint>

namespace net {

// A message, and what it is about, such as the code of a small action, or the result of a script. What is 0
// may be any.
struct Answer {
    uint32_t id = 0;
    int32_t subject = 0, script = 0;
};

struct Once {
    Answer other = {}; // ends the wait as well
};
inline constexpr Once once;
constexpr Once onceUntil(uint32_t id, int32_t subject = 0) {
    return {{id, subject}};
}

// For pages that show the wait, or refuse more than the request: isWaiting({.script = VOTE}).
bool isWaiting(const Answer& answer);
// False while it is waited for already; then the player reads "请稍候...".
bool beginWaitingOrHint(const Answer& answer, Once once = {});
void endWaiting(const Answer& answer);
void endWaiting(); // whatever was asked for may have been refused

} // namespace net
