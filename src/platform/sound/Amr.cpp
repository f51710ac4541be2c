#include "platform/sound/Amr.h"

#include <opencore-amrnb/interf_dec.h>
#include <opencore-amrnb/interf_enc.h>

#include <algorithm>
#include <array>
#include <string_view>

namespace platform {

static constexpr std::string_view head = "#!AMR\n";
static constexpr size_t frameSamples = 160; // 20 ms
static constexpr size_t longestClip = size_t(amrRate) * 60;
// Bytes behind the first byte of a frame, by the kind of frame in that byte.
static constexpr std::array<uint8_t, 16> frameBytes = {12, 13, 15, 17, 19, 20, 26, 31,
                                                       5,  0,  0,  0,  0,  0,  0,  0};

AmrEncoder::AmrEncoder()
    : encoder_(Encoder_Interface_init(0), Encoder_Interface_exit), file_(head.begin(), head.end()) {}

void AmrEncoder::encode(const int16_t* speech) {
    std::array<uint8_t, 64> frame;
    const int size = Encoder_Interface_Encode(encoder_.get(), MR122, speech, frame.data(), 0);
    file_.insert(file_.end(), frame.begin(), frame.begin() + size);
}

void AmrEncoder::add(std::span<const int16_t> samples) {
    waiting_.insert(waiting_.end(), samples.begin(), samples.end());
    size_t done = 0;
    for (; done + frameSamples <= waiting_.size(); done += frameSamples) encode(waiting_.data() + done);
    waiting_.erase(waiting_.begin(), waiting_.begin() + static_cast<ptrdiff_t>(done));
}

std::vector<uint8_t> AmrEncoder::finish() {
    // The last frame ends in silence.
    if (!waiting_.empty()) add(std::vector<int16_t>(frameSamples - waiting_.size()));
    return std::move(file_);
}

std::vector<int16_t> decodeAmr(std::span<const uint8_t> file) {
    std::vector<int16_t> samples;
    if (file.size() < head.size() || !std::equal(head.begin(), head.end(), file.begin())) return samples;
    const std::unique_ptr<void, void (*)(void*)> decoder(Decoder_Interface_init(), Decoder_Interface_exit);
    file = file.subspan(head.size());
    while (!file.empty() && samples.size() < longestClip) {
        const int kind = file[0] >> 3 & 15;
        const size_t size = 1 + frameBytes[kind];
        const bool known = kind <= 8 || kind == 15; // 15: nothing was sent for this frame
        if (!known || size > file.size()) break;
        samples.resize(samples.size() + frameSamples);
        Decoder_Interface_Decode(decoder.get(), file.data(), samples.data() + samples.size() - frameSamples,
                                 0);
        file = file.subspan(size);
    }
    return samples;
}

} // namespace platform
