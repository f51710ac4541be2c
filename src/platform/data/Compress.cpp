/*
 * Packs and unpacks zlib streams and LZMA data behind its 13-byte header. Both unpackers hand a
 * decoding step to grow(), which widens the output until the step reports the end, and both refuse
 * more than the caller's limit. Failures of the codecs come out as DataError.
 */
#include "platform/data/Compress.h"

#include <lzma.h>
#include <zlib.h>

#include <memory>

namespace platform {

namespace {

// Runs a decoder that writes to where it is told until it says that it is done. The room grows with what
// really came out, never by a size that the data claims.
template <class Step>
std::vector<uint8_t> grow(size_t packed, size_t limit, Step step) {
    // 100 packed bytes start with 512 of room, 1000 with 4000, unless the limit is lower.
    std::vector<uint8_t> out(std::min(limit, std::max<size_t>(packed * 4, 512)));
    size_t used = 0;
    while (!step(out.data() + used, out.size() - used, used)) {
        // A step that is not done but left room free has run out of input.
        if (used < out.size()) throw DataError("packed data ends too early");
        if (out.size() >= limit) throw DataError("packed data grows too large");
        out.resize(std::min(limit, out.size() * 2));
    }
    out.resize(used);
    return out;
}

} // namespace

std::vector<uint8_t> deflate(std::span<const uint8_t> data) {
    // Packing needs a quarter of a megabyte to work in. Kept, that costs small messages next to nothing.
    struct Packer : z_stream {
        Packer() : z_stream{} {
            if (deflateInit(this, Z_DEFAULT_COMPRESSION) != Z_OK) throw DataError("cannot pack");
        }
        ~Packer() { deflateEnd(this); }
    };
    thread_local Packer packer;
    // Puts the kept packer back to its start, also after a call that threw.
    deflateReset(&packer);
    // Room for the worst case, so a single call with Z_FINISH must reach the end.
    std::vector<uint8_t> out(compressBound(data.size()));
    packer.next_in = const_cast<uint8_t*>(data.data());
    packer.avail_in = static_cast<uInt>(data.size());
    packer.next_out = out.data();
    packer.avail_out = static_cast<uInt>(out.size());
    if (::deflate(&packer, Z_FINISH) != Z_STREAM_END) throw DataError("cannot pack");
    out.resize(packer.total_out);
    return out;
}

std::vector<uint8_t> inflate(std::span<const uint8_t> data, size_t limit) {
    z_stream stream{};
    if (inflateInit(&stream) != Z_OK) throw DataError("cannot unpack");
    // Frees the decoder on each way out, also when grow() throws.
    const std::unique_ptr<z_stream, int (*)(z_stream*)> end(&stream, inflateEnd);
    stream.next_in = const_cast<uint8_t*>(data.data());
    stream.avail_in = static_cast<uInt>(data.size());
    // One byte more than allowed: data that fits exactly must still reach its end mark.
    std::vector<uint8_t> out = grow(data.size(), limit + 1, [&](uint8_t* to, size_t room, size_t& used) {
        stream.next_out = to;
        stream.avail_out = static_cast<uInt>(room);
        const int result = ::inflate(&stream, Z_NO_FLUSH);
        used += room - stream.avail_out;
        // Z_BUF_ERROR only says that no progress was possible; grow() then tells missing input
        // from missing room.
        if (result != Z_OK && result != Z_STREAM_END && result != Z_BUF_ERROR)
            throw DataError("damaged zlib data");
        return result == Z_STREAM_END;
    });
    // With a limit of 100, 101 bytes fit in the room and are refused here.
    if (out.size() > limit) throw DataError("packed data grows too large");
    return out;
}

std::vector<uint8_t> lzmaPack(std::span<const uint8_t> data) {
    lzma_options_lzma options;
    lzma_lzma_preset(&options, 6);
    // The size stands in the header, so no end mark is written.
    options.ext_flags = 0;
    options.ext_size_low = static_cast<uint32_t>(data.size());
    options.ext_size_high = static_cast<uint32_t>(uint64_t(data.size()) >> 32);
    const lzma_filter filters[] = {{LZMA_FILTER_LZMA1EXT, &options}, {LZMA_VLI_UNKNOWN, nullptr}};

    ByteWriter header;
    // Packs three settings into one byte; preset 6 has pb 2, lp 0 and lc 3, which gives (2 * 5 +
    // 0) * 9 + 3 = 93.
    header.u8(static_cast<uint8_t>((options.pb * 5 + options.lp) * 9 + options.lc));
    header.u32(options.dict_size);
    header.u64(data.size());
    std::vector<uint8_t> out = header.take();
    // The encoder writes from used onward and moves it along, so the header before it stays.
    size_t used = out.size();
    out.resize(used + data.size() + data.size() / 3 + 128);
    if (lzma_raw_buffer_encode(filters, nullptr, data.data(), data.size(), out.data(), &used, out.size()) !=
        LZMA_OK)
        throw DataError("cannot pack");
    out.resize(used);
    return out;
}

std::vector<uint8_t> lzmaUnpack(std::span<const uint8_t> data, size_t limit) {
    lzma_stream stream = LZMA_STREAM_INIT;
    const std::unique_ptr<lzma_stream, void (*)(lzma_stream*)> end(&stream, lzma_end);
    // The decoder may use 128 MiB. A header that asks for a larger dictionary ends as an error
    // from lzma_code() below.
    if (lzma_alone_decoder(&stream, uint64_t(128) << 20) != LZMA_OK) throw DataError("cannot unpack");
    stream.next_in = data.data();
    stream.avail_in = data.size();
    std::vector<uint8_t> out = grow(data.size(), limit + 1, [&](uint8_t* to, size_t room, size_t& used) {
        stream.next_out = to;
        stream.avail_out = room;
        const lzma_ret result = lzma_code(&stream, LZMA_FINISH);
        used += room - stream.avail_out;
        if (result != LZMA_OK && result != LZMA_STREAM_END && result != LZMA_BUF_ERROR)
            throw DataError("damaged LZMA data");
        return result == LZMA_STREAM_END;
    });
    if (out.size() > limit) throw DataError("packed data grows too large");
    return out;
}

} // namespace platform
