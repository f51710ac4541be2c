// How messages travel: a length, an id and the payload; some ids packed. What the client sends ends with a
// running number and a check value, which servers test.
#pragma once

#include "platform/data/Bytes.h"

namespace net {

using Bytes = std::vector<uint8_t>;

// Made with the check numbers of the settings, which are those of the servers.
uint32_t checkValue(uint16_t id, uint32_t number);

// The length field cannot say more.
inline constexpr size_t maxFrame = 65535;
// A payload never unpacks to more; one that claims to is damaged.
inline constexpr size_t maxPayload = size_t(1) << 20;

// A whole frame as servers send it, and one as the client sends it. Empty when it would not fit.
Bytes makeFrame(uint16_t id, std::span<const uint8_t> payload);
Bytes makeRequest(uint16_t id, std::span<const uint8_t> payload, uint32_t number);

// The length of the frame with which a stream begins; 0 while it is not all there. A length that leaves no
// room for an id is a DataError: nothing behind it can be trusted.
size_t nextFrame(std::span<const uint8_t> stream);

// A frame that has arrived, opened.
class Frame {
public:
    // Takes a whole frame; unpacks nothing before payload() is asked for.
    explicit Frame(std::span<const uint8_t> frame);

    uint16_t id() const { return id_; }
    // Valid as long as this object and the bytes that it was made from.
    std::span<const uint8_t> payload();

    // For servers: takes the number and the check value off the payload's end.
    struct Tail {
        uint32_t number, check;
    };
    Tail takeTail();

private:
    uint16_t id_;
    bool packed_;
    Bytes unpacked_;
    std::span<const uint8_t> payload_;
};

} // namespace net
