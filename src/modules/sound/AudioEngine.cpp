/*
 * Repeats a track by a chain: the end of a round calls onEnd(), which sets a timer that calls
 * play() from 0. dispose() cancels the timer and so breaks the chain.
 */
#include "modules/sound/AudioEngine.h"

namespace modules::sound {

using namespace platform;

static constexpr int64_t pauseBetweenRounds = 5000; // milliseconds

void AudioEngine::construct() {
    Object::construct();
    music_ = make<Music>(soundUrl_);
    music_->on(events::COMPLETE, this, [this](Event&) { onEnd(); });
}

void AudioEngine::play(int64_t start, double volume) {
    // Stored even when a round is already playing, so that the next round uses it.
    volume_ = volume;
    if (!disposed() && !isPlaying()) music_->play(start, volume);
}

void AudioEngine::setVolume(double volume) {
    volume_ = volume;
    music_->setVolume(volume);
}

void AudioEngine::onEnd() {
    if (playComplete) playComplete();
    // The callback may have stopped this engine, and then no further round may be scheduled.
    if (disposed()) return;
    next_ = platform::clock().after(isDelayFlag ? pauseBetweenRounds : 0, this, [this] { play(0, volume_); });
}

void AudioEngine::dispose(bool flag) {
    if (disposed()) return;
    Object::dispose(flag);
    platform::clock().cancel(next_);
    playComplete = nullptr;
    music_->dispose();
}

} // namespace modules::sound
