/*
 * Unpacks downloaded file bytes into pictures, atlas documents and AMF values. Lengths and counts
 * are big-endian, and a reader walks each layout once from front to back. Damage is reported by a
 * thrown DataError, not by a null or partial result.
 */
#include "engine/FileContents.h"

#include "platform/data/Amf3.h"
#include "platform/data/Bytes.h"

namespace engine {

using platform::ByteReader;
using platform::Bytes;
using platform::DataError;
using platform::make;
using platform::Ref;

Ref<platform::Bitmap> readPicture(std::span<const uint8_t> file) {
    auto bitmap = platform::Bitmap::decode(file);
    if (!bitmap) throw DataError("not a picture");
    return bitmap;
}

Ref<SheetContent> readSheet(std::span<const uint8_t> file) {
    if (file.empty()) throw DataError("文件有问题");
    ByteReader in(file, std::endian::big);
    auto sheet = make<SheetContent>();
    sheet->xml = platform::parseXml(in.text(in.u32()));
    const uint32_t length = in.u32();
    // A length of 0 means that the picture takes the rest of the file.
    sheet->bitmapdata = readPicture(in.bytes(length == 0 ? in.left() : length));
    return sheet;
}

platform::Value readSections(Bytes data) {
    ByteReader in(data, std::endian::big);
    auto settings = make<platform::Record>();
    // Settings gather over several sections, but a value or data section ends the reading and
    // drops those gathered before it. Empty input gives an empty record.
    while (in.left() > 0) {
        const std::string tag = in.text(in.u16());
        if (tag == "config") {
            settings->set(tag, platform::readAmf3(in));
        } else if (tag == "swf") {
            in.skip(in.u32()); // a program of old: nothing that was downloaded is run
        } else if (tag == "swf2data") {
            return platform::readAmf3(in);
        } else if (tag == "database" || tag == "script") {
            auto section = make<DataSection>();
            // The position counts from the start of the whole buffer, which moves along uncut.
            // With "script" as the first tag, entries() begins at byte 2 + 6 = 8.
            section->position = in.position();
            section->data = std::move(data);
            return section;
        } else {
            throw DataError("unknown section");
        }
    }
    return settings;
}

} // namespace engine
