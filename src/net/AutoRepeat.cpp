/*
 * Sends a request again after a pause, provided that repeating is still on.
 */
#include "net/AutoRepeat.h"

#include "platform/animation/DelayedCall.h"
#include "platform/animation/Juggler.h"

namespace net {

void AutoRepeat::start() {
    running_ = true;
    onFirstConnection_.begin();
}

void AutoRepeat::repeat(void (*request)()) {
    constexpr double pauseSeconds = 0.5;
    if (!running_) return;
    struct Owner : platform::Object {};
    timerOwner_ = platform::make<Owner>();
    // The function keeps its own copy of the Pending and asks it when the timer fires, as the
    // connection may be lost during the pause.
    const auto send = [connection = onFirstConnection_, request] {
        if (connection.waiting()) request();
    };
    platform::juggler().delayCall(timerOwner_.get(), send, pauseSeconds);
}

} // namespace net
