#include "platform/sound/Sound.h"

#include "platform/Runtime.h"
#include "platform/core/Log.h"
#include "platform/data/Bytes.h"

#include <SDL.h>
#include <SDL_mixer.h>

namespace platform {

static constexpr int mostSounds = 32; // at the same time; further ones are not heard

bool soundDevice() {
    if (runtime().isOpen() && runtime().options().headless) return false;
    static const bool there = [] {
        // Else an iPhone plays it aloud even when switched to silence, and turns the player's own music down.
        SDL_SetHint(SDL_HINT_AUDIO_CATEGORY, "AVAudioSessionCategoryAmbient");
        if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 && Mix_OpenAudio(44100, AUDIO_S16SYS, 2, 2048) == 0) {
            Mix_AllocateChannels(mostSounds);
            return true;
        }
        logInfo(std::string("no sound: ") + SDL_GetError());
        return false;
    }();
    return there;
}

Sound::Sound(std::span<const uint8_t> content) {
    if (!soundDevice()) return;
    chunk_ = Mix_LoadWAV_RW(SDL_RWFromConstMem(content.data(), static_cast<int>(content.size())), 1);
    if (!chunk_) logWarn(std::string("not a sound: ") + SDL_GetError());
}

static std::vector<uint8_t> wave(std::span<const int16_t> samples, int rate) {
    const auto size = static_cast<uint32_t>(samples.size() * 2);
    ByteWriter w;
    w.text("RIFF");
    w.u32(36 + size);
    w.text("WAVEfmt ");
    w.u32(16);
    w.u16(1); // plain samples
    w.u16(1); // one channel
    w.u32(static_cast<uint32_t>(rate));
    w.u32(static_cast<uint32_t>(rate) * 2);
    w.u16(2);
    w.u16(16);
    w.text("data");
    w.u32(size);
    for (const int16_t sample : samples) w.u16(static_cast<uint16_t>(sample));
    return w.take();
}

Sound::Sound(std::span<const int16_t> samples, int rate) : Sound(wave(samples, rate)) {}

Sound::~Sound() {
    if (chunk_) Mix_FreeChunk(chunk_);
}

void Sound::play(double volume, double pan) {
    const int channel = chunk_ ? Mix_GroupAvailable(-1) : -1;
    if (channel < 0) return;
    const auto side = [](double part) { return static_cast<uint8_t>(255 * std::clamp(part, 0.0, 1.0)); };
    Mix_SetPanning(channel, side(1 - pan), side(1 + pan));
    Mix_Volume(channel, static_cast<int>(MIX_MAX_VOLUME * std::clamp(volume, 0.0, 1.0)));
    Mix_PlayChannel(channel, chunk_, 0);
}

void Sound::stop() {
    for (int channel = 0; chunk_ && channel < mostSounds; ++channel)
        if (Mix_GetChunk(channel) == chunk_) Mix_HaltChannel(channel);
}

} // namespace platform
