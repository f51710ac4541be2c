// A request that costs something goes out once until it is answered. One word where it is sent says so:
//
//     net::send(BuildEquipSendVo(…), net::once);   // until any message of the same id comes
//     net::smallAction(action, {a, b}, net::once); // the same action
//     net::runScript(BUY_TRIES, {count}, net::once);
//     net::send(fight, net::onceUntil({Protocol::MSG_POKER_BOSS, PetCardSendVo::REQUEST_POKER_FIGHT}));
//
// Until then no other request that waits for the same answer is sent, and the player reads "请稍候". The wait
// also ends with a hint from the server, with the connection, and after fifteen seconds without an answer.
#pragma once

#include <cstdint>
#include <limits>

namespace net {

struct Answer {
    static constexpr int32_t ANY = std::numeric_limits<int32_t>::min();

    uint32_t id = 0; // of the message
    int32_t action = ANY;
    int32_t subject = 0;  // the script whose result it is, the skill that cools down
    bool refusal = false; // only one that tells of a failure

    bool operator==(const Answer&) const = default;
};

struct Once {
    Answer answer, other; // either ends the wait

    bool operator==(const Once&) const = default;
};

inline constexpr Once once; // until the request's own answer
constexpr Once onceUntil(Answer answer, Answer other = {}) {
    return {answer, other};
}
constexpr Answer refusal(uint32_t id) {
    return {.id = id, .refusal = true};
}

// False while a request waits for the same answer; otherwise begins to wait.
bool beginWaiting(const Once& once);
void endWaiting(const Answer& answer);

} // namespace net
