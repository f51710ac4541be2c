#include "platform/sound/Music.h"

#include "platform/sound/Sound.h"

#include <algorithm>

namespace platform {

static constexpr int64_t watchInterval = 50;

static Music*& current() {
    static Music* music = nullptr;
    return music;
}

Music::~Music() {
    stop();
}

void Music::dispose(bool flag) {
    if (disposed()) return;
    EventDispatcher::dispose(flag);
    stop();
}

bool Music::play(int64_t start, double volume) {
    if (current()) current()->stop();
    volume_ = volume;
    if (!soundDevice()) return false;
    track_ = Mix_LoadMUS(file_.c_str());
    if (!track_) return false;
    current() = this;
    setVolume(volume);
    if (Mix_FadeInMusicPos(track_, 1, 0, static_cast<double>(start) / 1000) != 0) {
        stop();
        return false;
    }
    end_ = clock().now() + static_cast<int64_t>(Mix_MusicDuration(track_) * 1000) - start;
    watch_ = clock().every(watchInterval, this, [this] {
        if (!atEnd()) return;
        stop();
        dispatch(events::COMPLETE);
    });
    return true;
}

bool Music::atEnd() const {
    return clock().drivenByHand() ? clock().now() >= end_ : !Mix_PlayingMusic();
}

void Music::stop() {
    clock().cancel(watch_);
    if (!track_) return;
    current() = nullptr;
    Mix_HaltMusic();
    Mix_FreeMusic(std::exchange(track_, nullptr));
}

void Music::setVolume(double volume) {
    volume_ = volume;
    if (track_) Mix_VolumeMusic(static_cast<int>(MIX_MAX_VOLUME * std::clamp(volume, 0.0, 1.0)));
}

} // namespace platform
