/*
 * Turns a sound of the package into an MP3 that is built in memory. mp3 lets read fetch the start
 * of the sound as one channel at half its rate, or plainTune compute a chord when the file cannot
 * be opened. libsndfile then encodes those samples through callbacks that treat a Memory as the
 * output file.
 */
#include "art/Sound.h"

#include "art/Flare.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <sndfile.h>
#include <stdexcept>

namespace art {

namespace {

struct Sound {
    std::vector<float> samples; // of one channel
    int rate = 22050;
};

// A short quiet chord, for machines without the package.
Sound plainTune() {
    Sound tune;
    tune.samples.resize(size_t(tune.rate) * 8);
    for (size_t i = 0; i < tune.samples.size(); ++i) {
        const double t = double(i) / tune.rate;
        const double notes[] = {220, 261.6, 329.6, 392};
        // Each note lasts half a second: at t = 1.2 the index is 2 and 329.6 sounds, and after two
        // seconds the row starts again. The fmod below restarts the decay with each note.
        const double note = notes[int(t * 2) % 4];
        tune.samples[i] = float(0.2 * std::sin(t * note * 2 * 3.14159265) * std::exp(-3 * std::fmod(t, 0.5)));
    }
    return tune;
}

// One channel at half the usual rate is enough for a phone's speaker and makes small files.
Sound read(const std::string& name, double seconds) {
    SF_INFO info{};
    SNDFILE* file = sf_open(flareFile(name).c_str(), SFM_READ, &info);
    if (!file) return plainTune();
    const auto wanted = std::min<sf_count_t>(info.frames, sf_count_t(seconds * info.samplerate));
    std::vector<float> all(size_t(wanted) * info.channels);
    const auto frames = size_t(sf_readf_float(file, all.data(), wanted));
    sf_close(file);
    Sound sound;
    sound.rate = info.samplerate / 2;
    // One output sample is the mean of two frames over all their channels. Stereo at 44100 takes 4
    // values at a time and gives 22050; an odd frame at the end is dropped.
    const size_t step = size_t(info.channels) * 2;
    for (size_t i = 0; i + step <= frames * info.channels; i += step) {
        float sum = 0;
        for (size_t k = 0; k < step; ++k) sum += all[i + k];
        sound.samples.push_back(sum / float(step));
    }
    // A piece that was cut fades out.
    if (wanted < info.frames) {
        // Covers the last four seconds, or the whole piece if that is shorter. Counted back from
        // the end, the last sample becomes 0 and the factor rises towards 1.
        const size_t fade = std::min(sound.samples.size(), size_t(sound.rate) * 4);
        for (size_t i = 0; i < fade; ++i)
            sound.samples[sound.samples.size() - 1 - i] *= float(i) / float(fade);
    }
    return sound;
}

// A file in memory, for the encoder.
struct Memory {
    std::vector<uint8_t> bytes;
    size_t at = 0;
};

} // namespace

std::vector<uint8_t> mp3(const std::string& name, double seconds) {
    const Sound sound = read(name, seconds);
    Memory memory;
    SF_VIRTUAL_IO io{};
    io.get_filelen = [](void* m) { return sf_count_t(static_cast<Memory*>(m)->bytes.size()); };
    io.tell = [](void* m) { return sf_count_t(static_cast<Memory*>(m)->at); };
    io.seek = [](sf_count_t offset, int whence, void* m) {
        auto& file = *static_cast<Memory*>(m);
        file.at = size_t(offset + sf_count_t(whence == SEEK_CUR   ? file.at
                                             : whence == SEEK_END ? file.bytes.size()
                                                                  : 0));
        return sf_count_t(file.at);
    };
    io.read = [](void*, sf_count_t, void*) { return sf_count_t(0); };
    io.write = [](const void* from, sf_count_t count, void* m) {
        auto& file = *static_cast<Memory*>(m);
        // A seek may have gone back to bytes already written, so the buffer grows only when a
        // write passes its end.
        file.bytes.resize(std::max(file.bytes.size(), file.at + size_t(count)));
        std::memcpy(file.bytes.data() + file.at, from, size_t(count));
        file.at += size_t(count);
        return count;
    };
    SF_INFO info{};
    info.samplerate = sound.rate;
    info.channels = 1;
    info.format = SF_FORMAT_MPEG | SF_FORMAT_MPEG_LAYER_III;
    SNDFILE* file = sf_open_virtual(&io, SFM_WRITE, &info, &memory);
    if (!file) throw std::runtime_error("no MP3 of " + name + ": " + sf_strerror(nullptr));
    sf_writef_float(file, sound.samples.data(), sf_count_t(sound.samples.size()));
    // Closing writes what the encoder still holds, so the bytes are complete only after it.
    sf_close(file);
    return std::move(memory.bytes);
}

} // namespace art
