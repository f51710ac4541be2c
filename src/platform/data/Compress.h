// zlib and LZMA packing of whole buffers. Unpacking is bounded: data that is damaged, or that would grow
// beyond the limit, is a DataError.
#pragma once

#include "platform/data/Bytes.h"

namespace platform {

inline constexpr size_t maxUnpacked = size_t(256) << 20;

std::vector<uint8_t> deflate(std::span<const uint8_t> data);
std::vector<uint8_t> inflate(std::span<const uint8_t> data, size_t limit = maxUnpacked);

// The layout of the static data files: 5 bytes of coder properties, the unpacked size in 8 bytes, the packed
// data.
std::vector<uint8_t> lzmaPack(std::span<const uint8_t> data);
std::vector<uint8_t> lzmaUnpack(std::span<const uint8_t> data, size_t limit = maxUnpacked);

} // namespace platform
