// Repeats a request at the pace of its answers, for "automatic" buttons.
//
//     loop.start(); requestBless();       // the button
//     loop.repeat(requestBless);          // after each answer that allows another try
//     loop.stop();
//
// Nothing is sent after stop(), after the object was reset at logout, or once the connection on which it
// was started is lost.
#pragma once

#include "net/Pending.h"
#include "platform/core/Object.h"

namespace net {

class AutoRepeat {
public:
    bool running() const { return running_; }
    void start();
    void stop() { *this = {}; }

    // Sends the request after half a second, in place of one that is still waiting. Does nothing when
    // stopped.
    void repeat(void (*request)());

private:
    bool running_ = false;
    Pending onFirstConnection_;
    platform::Ref<platform::Object> timerOwner_; // the timer ends with it
};

} // namespace net
