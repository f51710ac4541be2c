/*
 * Reads and writes remoting packets: a version, headers, then messages with a target, a response
 * and a body. Reader decodes the older value format recursively and hands over to the AMF3 code
 * where a marker says so, with the same limits passed along. Encoding uses the older format for
 * simple values and for the outer list of a body, and AMF3 for the rest. Numbers are big-endian
 * throughout.
 */
#include "platform/data/Remoting.h"

#include "platform/data/AmfObjects.h"

namespace platform {

namespace {

// The values are the bytes in the data, so order matters: the gaps before 5 and 15 are kept by the
// explicit numbers.
enum Marker : uint8_t {
    numberMarker,
    boolMarker,
    stringMarker,
    objectMarker,
    nullMarker = 5,
    undefinedMarker,
    referenceMarker,
    mixedArrayMarker,
    endMarker,
    arrayMarker,
    dateMarker,
    longStringMarker,
    xmlMarker = 15,
    typedObjectMarker,
    amf3Marker, // what follows is in the newer format
};

constexpr uint16_t version = 3;

class Reader : detail::AmfObjects {
public:
    Reader(std::span<const uint8_t> data, Amf3Limits& left) : AmfObjects(left), in_(data, std::endian::big) {}

    std::vector<RemotingMessage> packet() {
        in_.u16(); // version
        for (int headers = in_.u16(); headers > 0; --headers) {
            string(in_.u16());
            // One byte for the flag and four for the length. Since the length is dropped, the
            // header's value has to be decoded, though nobody keeps it, to find where the next
            // part begins.
            in_.skip(5); // whether it must be understood; its length, which need not be told
            value();
        }
        std::vector<RemotingMessage> messages;
        for (int count = in_.u16(); count > 0; --count) {
            charge(sizeof(RemotingMessage));
            RemotingMessage message;
            message.target = string(in_.u16());
            message.response = string(in_.u16());
            // The length of the body, not needed because a value shows its own end.
            in_.skip(4);
            message.body = value();
            messages.push_back(std::move(message));
        }
        return messages;
    }

private:
    std::string string(size_t size) {
        charge(size);
        return in_.text(size);
    }

    Value value() {
        charge(sizeof(Value));
        switch (in_.u8()) {
        case numberMarker:
            return in_.f64();
        case boolMarker:
            return in_.u8() != 0;
        case stringMarker:
            return string(in_.u16());
        case longStringMarker:
        case xmlMarker:
            return string(in_.u32());
        case nullMarker:
        case undefinedMarker:
            return nullptr;
        case dateMarker: {
            const Date date{in_.f64()};
            in_.skip(2); // time zone, unused
            return date;
        }
        case referenceMarker:
            return referred(in_.u16());
        case objectMarker:
            return remembered([&] { return record(""); });
        case typedObjectMarker:
            return remembered([&] { return record(string(in_.u16())); });
        case mixedArrayMarker:
            return remembered([&] {
                // The count is not relied on; the members end with an empty name, as in a plain
                // object.
                in_.u32(); // about how many
                return record("");
            });
        case arrayMarker:
            return remembered([&] {
                List entries;
                // Nothing is reserved for the count, which is only a claim by the data; value()
                // charges for each entry as it is read.
                for (uint32_t count = in_.u32(); count > 0; --count) entries.push_back(value());
                return Value(std::move(entries));
            });
        case amf3Marker:
            return detail::readAmf3(in_, left);
        }
        throw DataError("unknown kind of value");
    }

    // Members run until an empty name, which the end marker must follow: the bytes 00 00 09 close
    // an object. Members are appended, so their order stays and a repeated name is kept twice.
    Value record(std::string alias) {
        auto record = make<Record>();
        record->alias = std::move(alias);
        charge(sizeof(Record));
        while (true) {
            std::string name = string(in_.u16());
            if (name.empty()) break;
            charge(sizeof(std::string));
            record->members.emplace_back(std::move(name), value());
        }
        if (in_.u8() != endMarker) throw DataError("an object without its end");
        return record;
    }

    ByteReader in_;
};

void writeString(ByteWriter& out, std::string_view text) {
    // The length has two bytes, so 65535 is the longest that fits; a longer name is refused, not
    // cut.
    if (text.size() > 0xffff) throw DataError("name is too long");
    out.u16(static_cast<uint16_t>(text.size()));
    out.text(text);
}

// Plain values as every gateway reads them, all others in the newer format.
void write(ByteWriter& out, const Value& value) {
    if (value.isNull()) {
        out.u8(nullMarker);
    } else if (value.isBool()) {
        out.u8(boolMarker);
        out.u8(value.truth());
    } else if (value.isNumber()) {
        out.u8(numberMarker);
        out.f64(value.number());
    } else if (value.isText() && value.text().size() <= 0xffff) {
        out.u8(stringMarker);
        writeString(out, value.text());
    } else {
        // Texts above 65535 bytes also come here, as the short string form cannot hold their
        // length.
        out.u8(amf3Marker);
        out.bytes(encodeAmf3(value));
    }
}

} // namespace

Bytes encodeRemoting(const std::vector<RemotingMessage>& messages) {
    ByteWriter out(std::endian::big);
    out.u16(version);
    out.u16(0); // headers
    out.u16(static_cast<uint16_t>(messages.size()));
    for (const RemotingMessage& message : messages) {
        // The body's length goes in front of it, so the body is built apart first.
        ByteWriter body(std::endian::big);
        // Only the outermost list is written as an old array. A body of [7, "a", [1]] becomes the
        // array marker, a count of 3, a number, a string, and then the inner list as AMF3.
        if (message.body.isList()) {
            body.u8(arrayMarker);
            body.u32(static_cast<uint32_t>(message.body.list().size()));
            for (const Value& entry : message.body.list()) write(body, entry);
        } else {
            write(body, message.body);
        }
        writeString(out, message.target);
        writeString(out, message.response);
        out.u32(static_cast<uint32_t>(body.size()));
        out.bytes(body.data());
    }
    return out.take();
}

std::vector<RemotingMessage> decodeRemoting(std::span<const uint8_t> data) {
    // Fresh limits for each call, so one packet does not use up what the next may take.
    Amf3Limits left;
    return Reader(data, left).packet();
}

} // namespace platform
