// Every reader of files and of other packed data. The first byte of an input names the reader.
#include "config/TableFile.h"
#include "engine/AnimationClip.h"
#include "engine/AnisisyMapData.h"
#include "engine/FileContents.h"
#include "engine/Package.h"
#include "platform/core/Log.h"
#include "platform/data/Amf3.h"
#include "platform/data/Compress.h"
#include "platform/data/Json.h"
#include "platform/data/Remoting.h"
#include "platform/display/Clip.h"

using namespace platform;

namespace {

// Registered under the alias testItem below, so that AMF3 input can name a typed object. Its
// fields cover a number, a text, a list and a reference to its own kind.
struct Item : Described {
    int32_t id = 0;
    std::string name;
    std::vector<int32_t> parts;
    Ref<Item> next;
    void fields(Fields& f) override { f("id", id), f("name", name), f("parts", parts), f("next", next); }
};

// 4,194,304, handed to the AMF3, LZMA and inflate readers as a bound, so that a few input bytes
// cannot unpack without end.
constexpr size_t limit = 1 << 22;

// A selector byte that matches no case does nothing.
void read(uint8_t reader, std::span<const uint8_t> data) {
    const std::string_view text(reinterpret_cast<const char*>(data.data()), data.size());
    switch (reader) {
    case 'a': {
        const Bytes written = encodeAmf3(decodeAmf3(data, {64, limit}));
        // Compares bytes, not values, so no notion of equality between decoded values is needed.
        if (encodeAmf3(decodeAmf3(written)) != written) abort(); // what was written reads as the same
        return;
    }
    case 'c':
        encodeClip(decodeClip(data));
        return;
    case 'd': {
        const Value content = engine::readSections(Bytes(data.begin(), data.end()));
        // Table loading runs only when the content really is a data section; other decoded values
        // end here.
        if (auto section = content.object<engine::DataSection>()) config::loadStaticData(section->entries());
        return;
    }
    case 'j':
        parseJson(jsonText(parseJson(text)));
        return;
    case 'l':
        lzmaUnpack(data, limit);
        return;
    case 'm':
        engine::AnisisyMapData::analysis(*parseXml(text));
        return;
    case 'p':
        decodePicture(data);
        return;
    case 'r':
        encodeRemoting(decodeRemoting(data));
        return;
    case 's':
        engine::buildClips(*engine::readSheet(data));
        return;
    case 'u':
        engine::PackageReader::versionOf(engine::PackageReader::record(data).content);
        return;
    case 'z':
        inflate(data, limit);
        return;
    }
}

} // namespace

extern "C" int LLVMFuzzerInitialize(int*, char***) {
    setLogSink(nullptr);
    registerAlias<Item>("testItem");
    return 0;
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    if (size == 0) return 0;
    try {
        // The reader may get an empty span, when the selector is the whole input. DataError is the
        // expected reply to malformed data; another exception escapes and counts as a finding.
        read(data[0], {data + 1, size - 1});
    } catch (const DataError&) {
    }
    return 0;
}
