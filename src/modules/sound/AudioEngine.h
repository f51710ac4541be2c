// One track of music, heard again and again with a pause between its rounds, until it is stopped for good. A
// track that cannot be played stays silent.
#pragma once

#include "platform/sound/Music.h"

#include <functional>

namespace modules::sound {

class AudioEngine final : public platform::Object {
public:
    explicit AudioEngine(std::string soundUrl) : soundUrl_(std::move(soundUrl)) {}
    void construct() override;

    // From a place in milliseconds; later rounds begin at the beginning.
    void play(int64_t start = 0, double volume = 0.6);
    bool isPlaying() const { return music_->playing(); }
    double volume() const { return volume_; }
    void setVolume(double volume);
    void stop() { dispose(); }
    void dispose(bool flag = false) override;

    bool isDelayFlag = true; // false: the next round follows at once
    std::function<void()> playComplete;

private:
    void onEnd();

    std::string soundUrl_;
    double volume_ = 0.6;
    platform::Ref<platform::Music> music_;
    platform::Clock::Timer next_ = 0;
};

} // namespace modules::sound
