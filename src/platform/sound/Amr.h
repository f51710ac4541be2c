// Speech in the form in which phones exchange it: AMR, narrow band. 8000 samples a second, one channel.
#pragma once

#include <cstdint>
#include <memory>
#include <span>
#include <vector>

namespace platform {

inline constexpr int amrRate = 8000;

// Encodes piece by piece, so that no frame has to wait for a whole clip.
class AmrEncoder {
public:
    AmrEncoder();
    void add(std::span<const int16_t> samples);
    // The whole file.
    std::vector<uint8_t> finish();

private:
    void encode(const int16_t* speech);

    std::unique_ptr<void, void (*)(void*)> encoder_;
    std::vector<int16_t> waiting_; // less than a frame of the format
    std::vector<uint8_t> file_;
};

// Empty when it is no such file; what stands behind a damaged place or a minute is left out.
std::vector<int16_t> decodeAmr(std::span<const uint8_t> file);

} // namespace platform
