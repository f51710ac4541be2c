// What the juggler advances once a frame.
#pragma once

#include "platform/core/EventDispatcher.h"

namespace platform {

class IAnimatable {
public:
    // Seconds since the previous frame.
    virtual void advanceTime(double seconds) = 0;

protected:
    ~IAnimatable() = default;
};

struct JugglerEvent {
    // Sent by an object that wants to leave the juggler.
    static constexpr std::string_view REMOVE_FROM_JUGGLER = "removeFromJuggler";
};

// An animation that ends by itself. Nobody else needs to hold it: the juggler keeps it alive until then.
class TimedAnimation : public EventDispatcher, public IAnimatable {
protected:
    void leaveJuggler() { dispatch(JugglerEvent::REMOVE_FROM_JUGGLER); }
};

} // namespace platform
