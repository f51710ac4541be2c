/*
 * Tests the two layers below the messages: frames, which wrap a payload with length and id, and
 * Wire, which moves fields between objects and payload bytes. A frame is built by makeFrame or
 * makeRequest, found in a stream by nextFrame and opened by Frame, which also unpacks the ids that
 * ZlibProtocol names. Wire runs one layout function in both directions, so reading and writing
 * cannot drift apart. Input that is damaged or claims too much has to end in a DataError.
 */
#include "net/Frame.h"

#include "config/Settings.h"
#include "net/Protocol.h"
#include "net/Wire.h"

#include <gmock/gmock.h>

namespace net {
namespace {

using platform::DataError;
using testing::ElementsAre;

Bytes some(size_t count) {
    return Bytes(count, 7);
}

TEST(Frame, RequestsEndWithTheirNumberAndItsCheckValue) {
    config::Settings& settings = config::settings();
    // The settings are shared by the whole process, so the old values are kept and put back before
    // makeRequest is tested. The check between is an EXPECT, which goes on after a failure; an
    // ASSERT would leave the test with the altered numbers still in place.
    const auto kept = settings.copy();
    settings.checkMultiplier = 30'000'000;
    settings.checkAddend = 4'000'000'000;
    // Traced: the sum 4294970300 leaves 3009 modulo 4294967291; 3009 * 30000000 + 4000000000 is
    // 94270000000, and taking away 21 times the modulus leaves 4075686889.
    settings.checkModulus = 4'294'967'291;
    // (3005 + 4294967295) * 30000000 + 4000000000 needs more than 32 bits all the way.
    EXPECT_EQ(checkValue(3005, 4'294'967'295), 4'075'686'889u);
    settings.copyFieldsFrom(*kept);

    // The length counts the whole frame, itself included: 2 bytes of length, 2 of id, 4 of number
    // and 4 of check value make 12. The id 0x0BBD goes out low byte first.
    EXPECT_THAT(makeRequest(0x0BBD, {}, 1),
                ElementsAre(12, 0, 0xBD, 0x0B, 1, 0, 0, 0, testing::_, testing::_, testing::_, testing::_));
    for (const uint16_t id : {Protocol::PLAYER_WALK, Protocol::MSG_CHAT_EXTEND}) {
        const Bytes bytes = makeRequest(id, some(100), 5);
        EXPECT_EQ(nextFrame(bytes), bytes.size());
        // A hundred equal bytes shrink well below 100 when packed, while unpacked they make 112
        // with header and tail. The size thus tells whether this id was packed.
        EXPECT_EQ(bytes.size() < 100, ZlibProtocol::packs(id));
        Frame frame(bytes);
        EXPECT_EQ(frame.id(), id);
        // The tail is taken off before the payload is asked for, which then has the 100 bytes of
        // the message without the 8 of number and check value.
        const auto tail = frame.takeTail();
        EXPECT_EQ(tail.number, 5u);
        EXPECT_EQ(tail.check, checkValue(id, 5));
        EXPECT_EQ(frame.payload().size(), 100u);
    }
}

TEST(Frame, TheServersPackTheseMessages) {
    std::vector<int> packed;
    // The counter is an int because a uint16_t would wrap to 0 after 65535 and the loop would
    // never end. Going through every possible id also catches one that is packed by mistake.
    for (int id = 0; id <= UINT16_MAX; ++id)
        if (ZlibProtocol::packs(uint16_t(id))) packed.push_back(id);
    EXPECT_THAT(packed, ElementsAre(1014, 1119, 1511, 1513, 1552, 1580, 1581, 1603, 1604, 1605, 1606, 1607,
                                    1608, 1609, 1700, 1701, 1702, 1801, 1804, 1805, 1806, 1807, 2048, 2053,
                                    2100, 2112, 2113, 2114, 3009, 3010, 3014, 3016, 3018, 3020, 3030, 3050,
                                    3051, 4000, 10001, 10002, 10004, 10005, 10006, 10007));
}

TEST(Frame, WhatDoesNotFitTheLengthFieldMakesNoFrame) {
    // With the 4 bytes of header, 65531 is the most that a 16-bit length can cover. One byte more
    // gives an empty result instead of a length that wraps to 0. For a packed id it is the size
    // after packing that must fit.
    EXPECT_EQ(makeFrame(Protocol::PLAYER_WALK, some(65531)).size(), 65535u);
    EXPECT_TRUE(makeFrame(Protocol::PLAYER_WALK, some(65532)).empty());
    EXPECT_FALSE(makeFrame(Protocol::MSG_CHAT_EXTEND, some(65532)).empty());
}

TEST(Frame, AStreamIsCutWhereAFrameIsWhole) {
    Bytes stream = makeFrame(Protocol::PLAYER_WALK, some(3));
    const size_t length = stream.size();
    // Zero means that more bytes are needed. This includes the first two rounds, in which not even
    // the length field is complete.
    for (size_t arrived = 0; arrived < length; ++arrived)
        EXPECT_EQ(nextFrame(std::span(stream).first(arrived)), 0u);
    stream.push_back(9);
    EXPECT_EQ(nextFrame(stream), length);
    // Lengths of 0 to 3 are smaller than the header itself. They must throw, since an answer of 0
    // would make the reader wait for more, and no further bytes could mend such a frame.
    for (uint8_t bad = 0; bad < 4; ++bad) EXPECT_THROW(nextFrame(Bytes{bad, 0, 1, 4}), DataError);
}

TEST(Frame, DamagedPacksAreErrors) {
    Bytes bytes = makeFrame(Protocol::MSG_CHAT_EXTEND, some(100));
    bytes.resize(bytes.size() - 6);
    EXPECT_THROW(Frame(bytes).payload(), DataError);
    // A few kilobytes that unpack to more than any message holds.
    bytes = makeFrame(Protocol::MSG_CHAT_EXTEND, some(maxPayload + 1));
    // Stops here if no frame was made, because the next line would then say nothing about the
    // limit on unpacking.
    ASSERT_FALSE(bytes.empty());
    EXPECT_THROW(Frame(bytes).payload(), DataError);
}

struct Sample {
    struct Item : platform::Object {
        int32_t type = 0;
    };
    int32_t level = 0;
    uint32_t tile = 0;
    std::string name, note, rest;
    Checked<platform::Ref<Item>> items;
    Checked<int32_t> slots;

    // The kind of Wire decides the direction: made from bytes it fills the fields, made from a
    // writer it puts them out. The order of the calls is the format. The count is taken apart from
    // its entries because a skipped byte lies between them, and closing takes whatever is left, so
    // it has to come last.
    void layout(Wire& w) {
        w.i16(level);
        w.i16(tile);
        w.text(name, 4);
        w.counted(note);
        const auto n = w.count<int8_t>(items);
        w.skip(1);
        w.entries(items, n, [&](Item& item) { w.u16(item.type); });
        w.entries(slots, 2, [&](int32_t& slot) { w.u8(slot); });
        w.closing(rest);
    }
    static Sample read(const Bytes& bytes) {
        Sample s;
        Wire w(bytes);
        s.layout(w);
        return s;
    }
    Bytes write() {
        platform::ByteWriter out;
        Wire w(out);
        layout(w);
        return out.take();
    }
};

TEST(Wire, OneLayoutReadsAndWrites) {
    const Bytes bytes = {0xFF, 0xFF, 0xFE, 0xFF, 'a', 'b', 0, 0,   1,   'x', 2,
                         0,    1,    0,    2,    0,   8,   9, 'e', 'n', 'd'};
    Sample s = Sample::read(bytes);
    EXPECT_EQ(s.level, -1);
    // A 16-bit field is widened with its sign even into an unsigned member: FFFE is -2, which
    // becomes 4294967294.
    EXPECT_EQ(s.tile, 4'294'967'294u);
    EXPECT_EQ(s.name, "ab");
    EXPECT_EQ(s.note, "x");
    EXPECT_EQ(s.items[1]->type, 2);
    // Index 2 is one past the end of both lists. Checked answers with an empty value there, null
    // for a reference and 0 for a number.
    EXPECT_EQ(s.items[2], nullptr);
    EXPECT_THAT(s.slots, ElementsAre(8, 9));
    EXPECT_EQ(s.slots[2], 0);
    EXPECT_EQ(s.rest, "end");
    EXPECT_EQ(s.write(), bytes);

    // Empty lists are filled up where the layout has a fixed number, and long texts are cut.
    s = {};
    s.name = "abcdef";
    EXPECT_EQ(s.write(), Bytes({0, 0, 0, 0, 'a', 'b', 'c', 'd', 0, 0, 0, 0, 0}));
    s.note = std::string(254, 'x') + "哥";
    // The note has 254 + 3 bytes but its length byte ends at 255. Cutting there would keep one
    // byte of the last character, so the whole character goes. Index 8 is the length, behind 2 + 2
    // + 4 bytes.
    EXPECT_EQ(s.write()[8], 254);
}

// Also one that the other side has cut anywhere.
TEST(Wire, ATextThatIsTooLongEndsWithAWholeCharacter) {
    Sample s;
    s.name = "ab哥";
    Bytes bytes = s.write();
    EXPECT_EQ(Bytes(&bytes[4], &bytes[8]), Bytes({'a', 'b', 0, 0}));
    // Each field is exactly four bytes, so copying it over offset 4 replaces the whole name. The
    // last one is a genuine U+FFFD, which must survive and not be taken for a sign of damage.
    const std::pair<std::string_view, std::string_view> fields[] = {
        {"ab\xE5\x93", "ab"}, {"abc\xE5", "abc"}, {"a哥", "a哥"}, {"a\xEF\xBF\xBD", "a\xEF\xBF\xBD"}};
    for (const auto& [field, name] : fields) {
        std::ranges::copy(field, &bytes[4]);
        EXPECT_EQ(Sample::read(bytes).name, name);
    }
}

TEST(Wire, CountsFromOutsideAreNotTrusted) {
    struct Claim {
        Checked<int32_t> list;
        bool empty = false;
        void layout(Wire& w) {
            // The payload claims 4294967295 entries and has two bytes to back them. Entries that
            // read a byte soon run out of input, but entries that read nothing never would, so the
            // count has to be refused for them too.
            w.list<uint32_t>(list, [&](int32_t& entry) {
                if (!empty) w.u8(entry);
            });
        }
    };
    const Bytes bytes = {0xFF, 0xFF, 0xFF, 0xFF, 1, 2};
    for (const bool empty : {false, true}) {
        Claim claim;
        claim.empty = empty;
        Wire w(bytes);
        EXPECT_THROW(claim.layout(w), DataError);
    }
}

} // namespace
} // namespace net
