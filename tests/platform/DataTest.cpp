/*
 * Checks the data formats by packing, writing or sealing values, reading them back, and comparing
 * known bytes where a format fixes them. Damaged, cut or oversized input has to end in a
 * DataError, or in an empty result for the encryption and signature calls, and never in a crash or
 * endless work. Samples of several formats also go to keepSeed under a one-letter mark. ItemVo
 * stands for a class of the program that travels by a registered name. Most tests stand alone, but
 * aliases are registered before anything is decoded under them.
 */
#include "../Seeds.h"
#include "platform/data/Amf3.h"
#include "platform/data/Compress.h"
#include "platform/data/Crypto.h"
#include "platform/data/Json.h"
#include "platform/data/Remoting.h"
#include "platform/data/Xml.h"
#include "platform/text/Utf8.h"

#include <gmock/gmock.h>

using namespace platform;

namespace {

Bytes bytes(std::initializer_list<int> list) {
    return Bytes(list.begin(), list.end());
}

struct ItemVo : Described {
    uint32_t id = 0;
    std::string name;
    std::vector<int32_t> parts;
    Ref<ItemVo> next;
    double weight = 0;
    void fields(Fields& f) override {
        // The texts are the names used in the data. Members are matched by them and not by
        // position, as the test with the reordered record shows.
        f("id", id), f("name", name), f("parts", parts), f("next", next), f("weight", weight);
    }
};

} // namespace

TEST(Compress, PacksAndUnpacksWithinBounds) {
    Bytes data(100'000);
    // The shift and the cast keep bits 7 to 14 of the square, so the pattern repeats every 16,384
    // bytes. Both packers need such repetition to pass the size check below.
    for (size_t i = 0; i < data.size(); ++i) data[i] = static_cast<uint8_t>(i * i >> 7);
    for (auto [pack, unpack] : {std::pair(&deflate, &inflate), std::pair(&lzmaPack, &lzmaUnpack)}) {
        const Bytes packed = pack(data);
        EXPECT_LT(packed.size(), data.size());
        keepSeed("formats", pack == &deflate ? 'z' : 'l', packed);
        EXPECT_EQ(unpack(packed, data.size()), data);
        EXPECT_TRUE(unpack(pack({}), 0).empty());
        // The second argument is the most that may come out: one byte below the true 100,000 must
        // already throw, not return a shortened result.
        EXPECT_THROW(unpack(packed, data.size() - 1), DataError);
        EXPECT_THROW(unpack({}, 100), DataError);
        EXPECT_THROW(unpack(std::span(packed).first(packed.size() / 2), data.size()), DataError);
        Bytes damaged = packed;
        for (size_t i = 0; i < damaged.size(); i += 3) damaged[i] ^= 0x55;
        EXPECT_THROW(unpack(damaged, data.size()), DataError);
    }
    // The size stands behind the coder's five bytes.
    const Bytes packed = lzmaPack(data);
    EXPECT_EQ(ByteReader(std::span(packed).subspan(5)).u64(), data.size());
}

TEST(Amf3, ReadsAndWritesEachKind) {
    // Whole numbers take seven bits a byte, with the high bit meaning that more follow: 128 is
    // 0x81, 0. A fourth byte gives all eight bits, so 2097152 is 64 << 15, from the 0xc0. From
    // 268435456 on a number no longer fits and goes out as a double. Lengths are doubled plus one:
    // three bytes of text give 7. An even number refers back, so the second "a" is just 6, 0.
    const std::pair<Value, Bytes> cases[] = {
        {nullptr, bytes({1})},
        {true, bytes({3})},
        {127, bytes({4, 0x7f})},
        {128, bytes({4, 0x81, 0})},
        {-1, bytes({4, 0xff, 0xff, 0xff, 0xff})},
        {2097152, bytes({4, 0x80, 0xc0, 0x80, 0})},
        {0.5, bytes({5, 0x3f, 0xe0, 0, 0, 0, 0, 0, 0})},
        {268435456.0, bytes({5, 0x41, 0xb0, 0, 0, 0, 0, 0, 0})},
        {"测", bytes({6, 7, 0xe6, 0xb5, 0x8b})},
        {Date{0}, bytes({8, 1, 0, 0, 0, 0, 0, 0, 0, 0})},
        {List{"a", "a"}, bytes({9, 5, 1, 6, 3, 'a', 6, 0})},
        {Bytes{7, 8}, bytes({12, 5, 7, 8})},
    };
    for (const auto& [value, data] : cases) {
        EXPECT_EQ(encodeAmf3(value), data);
        EXPECT_EQ(decodeAmf3(data), value);
        keepSeed("formats", 'a', data);
    }
    auto record = make<Record>();
    record->set("x", 1);
    record->set("", 2); // cannot be written: an empty name ends the object
    // 11 marks an object written in place with free members and no fixed ones, and the 1 behind it
    // is an empty class name. Then come x with its value and the empty name that ends the members.
    const Bytes written = bytes({10, 11, 1, 3, 'x', 4, 1, 1});
    EXPECT_EQ(encodeAmf3(record), written);
    EXPECT_EQ(decodeAmf3(written)["x"], Value(1));
    // A list with named members; a vector of whole numbers; a dictionary with a number as its key.
    const Value mixed = decodeAmf3(bytes({9, 3, 3, 'k', 4, 5, 1, 4, 6}));
    EXPECT_EQ(mixed["k"], Value(5));
    // The last two bytes, 4 and 6, are the one numbered element. It is found under its index
    // written as text.
    EXPECT_EQ(mixed["0"], Value(6));
    // Vector elements are four plain bytes each, not the packed form used for single numbers, so
    // 0xfffffffe is -2.
    EXPECT_EQ(decodeAmf3(bytes({13, 3, 0, 0xff, 0xff, 0xff, 0xfe})), Value(List{-2}));
    EXPECT_EQ(decodeAmf3(bytes({17, 3, 0, 4, 9, 3}))["9"], Value(true));
}

TEST(Amf3, ObjectsOfKnownClassesBecomeRecords) {
    registerAlias<ItemVo>("testItem");
    registerAlias<ItemVo>("testOther");
    auto item = make<ItemVo>(), next = make<ItemVo>();
    // The id is above the largest packed whole number, 268435455, so it has to survive the way
    // through a double.
    item->id = 4'000'000'000u, item->name = "sword", item->parts = {1, -2}, item->next = next;
    next->name = "shield", next->weight = 2.5;
    // The item is listed twice, and next appears both inside it and beside it. The checks below
    // compare pointers: shared objects must come back shared, not as equal copies.
    const Value copy = decodeAmf3(encodeAmf3(List{item, item, next}));
    const auto read = copy[0].object<ItemVo>();
    ASSERT_TRUE(read);
    EXPECT_EQ(read->describe(), item->describe());
    EXPECT_EQ(read, copy[1].object<ItemVo>());
    EXPECT_EQ(read->next, copy[2].object<ItemVo>());

    // Members in another order, one that the record lacks, and further ones behind them; under the other
    // name.
    auto plain = make<Record>();
    plain->alias = "testOther";
    plain->set("weight", 1.5);
    plain->set("colour", "red");
    // The id arrives as text and must become the number 12. It stands behind the unknown colour,
    // so skipping that member must not lose the place in the data.
    plain->set("id", "12");
    const auto odd = decodeAmf3(encodeAmf3(plain)).object<ItemVo>();
    ASSERT_TRUE(odd);
    EXPECT_EQ(odd->id, 12u);
    EXPECT_EQ(odd->weight, 1.5);

    keepSeed("formats", 'a', encodeAmf3(plain));
    // A name that nobody registered leaves a plain record which keeps its alias. With classes
    // switched off the same bytes are refused.
    plain->alias = "nobodyKnows";
    EXPECT_EQ(decodeAmf3(encodeAmf3(plain)), Value(plain));
    EXPECT_THROW(decodeAmf3(encodeAmf3(plain), {.classes = false}), DataError);
}

TEST(Amf3, RefusesDamagedAndMaliciousData) {
    // The lengths lie: 0x7f claims 63 bytes of text where one follows, and the huge list claims
    // 268,435,455 elements. The unknown text, object and class refer to table entries that were
    // never filled. In the last case the inner 9, 0 points at the outer list, which is still being
    // read.
    const std::pair<const char*, Bytes> cases[] = {
        {"nothing", {}},
        {"unknown kind", bytes({99})},
        {"text beyond the end", bytes({6, 0x7f, 'a'})},
        {"huge list", bytes({9, 0xff, 0xff, 0xff, 0xff, 1})},
        {"huge vector", bytes({13, 0xff, 0xff, 0xff, 0xff, 0, 1})},
        {"unknown text", bytes({6, 4})},
        {"unknown object", bytes({10, 4})},
        {"unknown class", bytes({10, 5})},
        {"layout of its own", bytes({10, 7, 3, 'x', 1})},
        {"list in itself", bytes({9, 3, 1, 9, 0})},
    };
    for (const auto& [name, data] : cases) EXPECT_THROW(decodeAmf3(data), DataError) << name;

    Bytes deep;
    // Three bytes open a list whose only element is the next list, so 300,000 bytes nest 100,000
    // deep. A reader that called itself without a limit could exhaust the stack before it throws.
    for (int i = 0; i < 100'000; ++i) deep.insert(deep.end(), {9, 3, 1});
    EXPECT_THROW(decodeAmf3(deep), DataError);

    // Forty lists, each holding the one before twice: small to write down, endless to walk through.
    Value doubled = List{1};
    // Each round doubles the number of paths to the innermost 1, which makes 2 to the power of 40
    // in the end, about 1.1 trillion.
    for (int i = 0; i < 40; ++i) doubled = List{doubled, doubled};
    EXPECT_THROW(decodeAmf3(encodeAmf3(doubled)), DataError);
}

TEST(Remoting, CallsAndAnswers) {
    auto extra = make<Record>();
    extra->set("id", 7);
    const Bytes call = encodeRemoting({{"Gate.login", "/1", List{"kt", 3, true, nullptr, extra}}});
    const Bytes start =
        bytes({0,   3,   0, 0, 0, 1,  0,  10, 'G', 'a', 't', 'e', '.', 'l', 'o', 'g', 'i', 'n',  0, 2,
               '/', '1', 0, 0, 0, 32, 10, 0,  0,   0,   5,   2,   0,   2,   'k', 't', 0,   0x40, 8});
    // Only the beginning is compared; the rest is checked by reading it back. The 32 is the length
    // of the body: 5 bytes of list head, 5 for "kt", 9 for the number, 2 for true, 1 for null and
    // 10 for the record, which is a marker and nine bytes of Amf3.
    EXPECT_EQ(Bytes(call.begin(), call.begin() + long(start.size())), start);
    keepSeed("formats", 'r', call);
    const auto read = decodeRemoting(call);
    ASSERT_EQ(read.size(), 1u);
    EXPECT_EQ(read[0].target, "Gate.login");
    EXPECT_EQ(read[0].response, "/1");
    EXPECT_EQ(read[0].body, Value(List{"kt", 3, true, nullptr, extra}));

    // An answer as servers write it: a header, unknown lengths, the older kinds of objects and a reference.
    const Bytes answer =
        bytes({0,   0,   0,   1,   0,   1,   'h', 0,   0xff, 0xff, 0xff, 0xff, 5,   0,    1,    0,    11,
               '/', '1', '/', 'o', 'n', 'R', 'e', 's', 'u',  'l',  't',  0,    0,   0xff, 0xff, 0xff, 0xff,
               10,  0,   0,   0,   3,   8,   0,   0,   0,    1,    0,    1,    'a', 2,    0,    1,    'b',
               0,   0,   9,   7,   0,   1,   11,  0,   0,    0,    0,    0,    0,   0,    0,    0,    0});
    keepSeed("formats", 'r', answer);
    const auto result = decodeRemoting(answer);
    ASSERT_EQ(result.size(), 1u);
    EXPECT_EQ(result[0].target, "/1/onResult");
    EXPECT_EQ(result[0].body[0]["a"], Value("b"));
    // The bytes 7, 0, 1 refer to object 1. The outer list counts as object 0 and its first element
    // as object 1, so both elements are the same.
    EXPECT_EQ(result[0].body[1], result[0].body[0]);
    EXPECT_EQ(result[0].body[2], Value(Date{0}));
    // No proper beginning of the answer may pass as a whole one, not even when just the last byte
    // of the date is gone.
    for (size_t i = 0; i < answer.size(); ++i)
        EXPECT_THROW(decodeRemoting(std::span(answer).first(i)), DataError) << i;
}

TEST(Utf8, CutsBetweenCharacters) {
    const std::string_view text = "aé测😀b"; // 1, 2, 3, 4 and 1 bytes
    // ASCII characters count one and the others two: 1 + 2 + 2 + 2 + 1.
    EXPECT_EQ(gb2312BytesOf(text), 8u);
    // Units are those of UTF-16, where the emoji takes two. With a limit of 4 it would be split,
    // so the cut falls before it; 5 lets it in.
    const std::pair<size_t, std::string_view> byUnits[] = {{0, ""},     {2, "aé"},    {3, "aé测"},
                                                           {4, "aé测"}, {5, "aé测😀"}, {99, text}};
    for (auto [units, expected] : byUnits) EXPECT_EQ(cutToUnits(text, units), expected) << units;
    // With 2 bytes only half of é would fit, so it is left out. The emoji takes bytes 7 to 10 and
    // therefore needs a limit of 10.
    const std::pair<size_t, std::string_view> byBytes[] = {{0, ""},     {2, "a"},      {3, "aé"},
                                                           {9, "aé测"}, {10, "aé测😀"}, {99, text}};
    for (auto [bytes, expected] : byBytes) EXPECT_EQ(cutToBytes(text, bytes), expected) << bytes;
}

TEST(Json, ReadsAndWrites) {
    const std::string text = R"({"name":"龙\n\"1\"","list":[1,-2.5,true,null,[],{}],"big":4000000000})";
    const Value value = parseJson(text);
    EXPECT_EQ(value["name"], Value("龙\n\"1\""));
    EXPECT_EQ(value["list"][1], Value(-2.5));
    EXPECT_EQ(value["big"], Value(4e9));
    // Comparing the text also fixes the order of the members and the plain form of the large
    // number, without an exponent.
    EXPECT_EQ(jsonText(value), text);
    keepSeed("formats", 'j', Bytes(text.begin(), text.end()));
    EXPECT_EQ(jsonText("\xff"), "\"\uFFFD\"");
    EXPECT_EQ(jsonText(std::nan("")), "null");
    for (const std::string& bad :
         {std::string(), std::string("{\"a\":"), std::string("[1] 2"), std::string(100'000, '[')})
        EXPECT_THROW(parseJson(bad), DataError);
}

TEST(Xml, ParsesOrSaysWhy) {
    EXPECT_STREQ(parseXml("<map id='3'><a/></map>")->root().attribute("id").value(), "3");
    // Empty text is no error. It gives a document without a root, which callers have to test for.
    EXPECT_FALSE(parseXml("")->root());
    EXPECT_THROW(parseXml("<map><a></map>"), DataError);
}

TEST(Crypto, KnownDigestAndLengths) {
    EXPECT_EQ(md5Hex(""), "d41d8cd98f00b204e9800998ecf8427e");
    EXPECT_EQ(md5Hex("123456"), "e10adc3949ba59abbe56e057f20f883e");

    // A 512-bit modulus takes 53 bytes a block. The padding is random.
    const std::string modulus = "c5" + std::string(124, '7') + "af";
    const std::string once = rsaEncryptHex("secret", modulus);
    EXPECT_EQ(once.size(), 128u);
    EXPECT_NE(once, rsaEncryptHex("secret", modulus));
    EXPECT_EQ(rsaEncryptHex(std::string(54, 'x'), modulus).size(), 256u);
    EXPECT_EQ(rsaEncryptHex("", modulus), "");
    EXPECT_EQ(rsaEncryptHex("secret", "no number"), "");
}

// Made by the command line tool.
TEST(Crypto, ASignatureHoldsForItsDataAndKeyOnly) {
    const std::string key =
        "3059301306072a8648ce3d020106082a8648ce3d03010703420004131c2d882ced8a3511d380666519bb52f75f234394d725"
        "3a"
        "0b9b19a830c2813310bdbb7d2dce4cd2111219a7758e179a252d8979e71d3720b3057ecf1031f273";
    Bytes signature;
    const std::string hex = "3045022040509e5df6451d894f83059689521b69ee09662e65b858051fbfaee32c918de1022100dc"
                            "2aa8411f5086406557c347"
                            "89a300d5a5065426e8ffc9c895f6efac01d8b3aa";
    for (size_t i = 0; i < hex.size(); i += 2)
        signature.push_back(static_cast<uint8_t>(std::stoi(hex.substr(i, 2), nullptr, 16)));
    const auto holds = [&](std::string_view key, std::string_view data) {
        SignatureCheck check(key);
        // The data goes in one byte at a time, so the verdict must not depend on how it is
        // divided.
        for (const char& part : data) check.add({reinterpret_cast<const uint8_t*>(&part), 1});
        return check.matches(signature);
    };
    EXPECT_TRUE(holds(key, "package"));
    EXPECT_FALSE(holds(key, "packagf"));
    // Without its first byte the key cannot be read. That has to count as a failed check, not as
    // an exception.
    EXPECT_FALSE(holds(key.substr(2), "package"));
    EXPECT_FALSE(holds("", "package"));
}

TEST(Crypto, SealedTextOpensOnlyUnchangedAndUnderItsKey) {
    const Bytes key = randomBytes(sealKeySize);
    Bytes sealed = seal("密码", key);
    EXPECT_EQ(unseal(sealed, key), "密码");
    // An empty text that was sealed comes back as an empty text, which is not the same as the
    // missing result of a failure.
    EXPECT_EQ(unseal(seal("", key), key), "");
    EXPECT_FALSE(unseal(sealed, randomBytes(sealKeySize)));
    EXPECT_FALSE(unseal(std::span(sealed).first(20), key));
    sealed.back() ^= 1;
    EXPECT_FALSE(unseal(sealed, key));
}
