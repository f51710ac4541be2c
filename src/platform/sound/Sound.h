// A short sound, held in memory and played on demand, over itself too. Where the device has no sound all of
// this is silent, never an error.
#pragma once

#include "platform/core/Object.h"

#include <span>

struct Mix_Chunk;

namespace platform {

// Opens the device's sound on first use. False when there is none.
bool soundDevice();

class Sound : public Object {
public:
    // MP3 or WAV content.
    explicit Sound(std::span<const uint8_t> content);
    // One channel of samples.
    Sound(std::span<const int16_t> samples, int rate);

    // Plays it once. Volume from 0 to 1, pan from -1 (left) to 1 (right).
    void play(double volume = 1, double pan = 0);
    // Ends every playing of it.
    void stop();

protected:
    ~Sound() override;

private:
    Mix_Chunk* chunk_ = nullptr;
};

} // namespace platform
