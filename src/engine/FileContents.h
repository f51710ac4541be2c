// The system's own file formats, unpacked.
#pragma once

#include "platform/data/Bytes.h"
#include "platform/data/Value.h"
#include "platform/data/Xml.h"
#include "platform/display/Bitmap.h"

namespace engine {

// A sprite sheet (.wk): an atlas document and the picture that it cuts. The file holds each behind its
// length.
struct SheetContent final : platform::Object {
    platform::Ref<platform::XmlDocument> xml;
    platform::Ref<platform::Bitmap> bitmapdata;
};

// The tables or scripts of a static data file (.cfg), as config::readTables takes them.
struct DataSection final : platform::Object {
    platform::Bytes data;
    size_t position = 0;
    std::span<const uint8_t> entries() const { return std::span(data).subspan(position); }
};

// Readers of the formats. They run on any thread and throw DataError when the bytes are damaged.
platform::Ref<platform::Bitmap> readPicture(std::span<const uint8_t> file);
platform::Ref<SheetContent> readSheet(std::span<const uint8_t> file);
// Of a static data file, unpacked: a DataSection, or the one value that the file holds, or a record of its
// settings.
platform::Value readSections(platform::Bytes data);

} // namespace engine
