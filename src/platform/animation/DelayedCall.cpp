#include "platform/animation/DelayedCall.h"

namespace platform {

void DelayedCall::advanceTime(double seconds) {
    while (!disposed()) {
        const double previous = currentTime_;
        currentTime_ = std::min(totalTime_, previous + seconds);
        if (previous >= totalTime_ || currentTime_ < totalTime_) return;
        call_();
        if (repeatCount_ <= 1) {
            leaveJuggler();
            return;
        }
        // A long step may be worth several calls.
        --repeatCount_;
        currentTime_ = 0;
        seconds = previous + seconds - totalTime_;
    }
}

} // namespace platform
