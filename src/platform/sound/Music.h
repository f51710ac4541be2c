// A track that is played from its file while it is read. One track sounds at a time: starting one ends the
// other. Raises COMPLETE when it has come to its end by itself.
#pragma once

#include "platform/core/Clock.h"
#include "platform/core/EventDispatcher.h"

#include <SDL_mixer.h>

namespace platform {

class Music : public EventDispatcher {
public:
    // An MP3 file.
    explicit Music(std::string file) : file_(std::move(file)) {}

    // Plays it from a place in milliseconds. False when it stays silent: no sound device, or no such track.
    bool play(int64_t start = 0, double volume = 0.6);
    void stop();
    bool playing() const { return track_ != nullptr; }

    // From 0 to 1; heard at once.
    double volume() const { return volume_; }
    void setVolume(double volume);

    void dispose(bool flag = false) override;

protected:
    ~Music() override;

private:
    bool atEnd() const;

    std::string file_;
    double volume_ = 0.6;
    Mix_Music* track_ = nullptr;
    int64_t end_ = 0; // on the program's clock
    Clock::Timer watch_ = 0;
};

} // namespace platform
