/*
 * Builds and takes apart the frames on the wire: a two-byte length that counts the whole frame, a
 * two-byte id, then the content, deflated for the ids that ZlibProtocol names. A request also ends
 * in a running number and a check value, which makeRequest() appends and takeTail() removes.
 */
#include "net/Frame.h"

#include "config/Settings.h"
#include "net/Protocol.h"
#include "platform/data/Compress.h"

namespace net {

using platform::ByteReader;
using platform::ByteWriter;
using platform::DataError;

namespace {

constexpr size_t head = 4, tail = 8;

Bytes wrap(uint16_t id, std::span<const uint8_t> content) {
    Bytes packed;
    if (ZlibProtocol::packs(id)) content = packed = platform::deflate(content);
    // The limit applies to the size after packing. Content that is too large yields an empty
    // result, which callers have to expect.
    if (head + content.size() > maxFrame) return {};
    ByteWriter out;
    out.u16(static_cast<uint16_t>(head + content.size()));
    out.u16(id);
    out.bytes(content);
    return out.take();
}

} // namespace

uint32_t checkValue(uint16_t id, uint32_t number) {
    const config::Settings& s = config::settings();
    if (s.checkModulus == 0) return 0;
    // The sum is widened to 64 bits before multiplying. With multiplier 3, addend 1 and modulus 7,
    // id 10 and number 5 give 46 % 7 = 4.
    return static_cast<uint32_t>(((uint64_t(id) + number) * s.checkMultiplier + s.checkAddend) %
                                 s.checkModulus);
}

Bytes makeFrame(uint16_t id, std::span<const uint8_t> payload) {
    return wrap(id, payload);
}

Bytes makeRequest(uint16_t id, std::span<const uint8_t> payload, uint32_t number) {
    ByteWriter content;
    content.bytes(payload);
    content.u32(number);
    content.u32(checkValue(id, number));
    return wrap(id, content.data());
}

// Returns 0 while the frame is incomplete: a length of 14 with 9 bytes present waits, with 20
// present it returns 14.
size_t nextFrame(std::span<const uint8_t> stream) {
    if (stream.size() < head) return 0;
    const size_t length = ByteReader(stream).u16();
    if (length < head) throw DataError("frame too short for an id");
    return length <= stream.size() ? length : 0;
}

Frame::Frame(std::span<const uint8_t> frame) {
    ByteReader in(frame);
    in.skip(2);
    id_ = in.u16();
    packed_ = ZlibProtocol::packs(id_);
    payload_ = in.bytes(in.left());
}

std::span<const uint8_t> Frame::payload() {
    // Inflates on the first call only; later calls return the same bytes.
    if (packed_) {
        unpacked_ = platform::inflate(payload_, maxPayload);
        payload_ = unpacked_;
        packed_ = false;
    }
    return payload_;
}

// Shortens the payload by eight bytes, so it may be called only once for a frame.
Frame::Tail Frame::takeTail() {
    const auto content = payload();
    if (content.size() < tail) throw DataError("request without number and check value");
    ByteReader in(content.last(tail));
    payload_ = content.first(content.size() - tail);
    const uint32_t number = in.u32();
    return {number, in.u32()};
}

} // namespace net
