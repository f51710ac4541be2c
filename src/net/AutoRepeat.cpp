#include "net/AutoRepeat.h"

#include "net/Pending.h"
#include "platform/animation/DelayedCall.h"
#include "platform/animation/Juggler.h"

namespace net {

void AutoRepeat::repeat(void (*request)()) {
    constexpr double pauseSeconds = 0.5;
    if (!running_) return;
    struct Owner : platform::Object {};
    timerOwner_ = platform::make<Owner>();
    Pending onThisConnection;
    onThisConnection.begin();
    const auto send = [onThisConnection, request] {
        if (onThisConnection.waiting()) request();
    };
    platform::juggler().delayCall(timerOwner_.get(), send, pauseSeconds);
}

} // namespace net
