/*
 * Converts between a byte stream of keyed tables and decoded AMF3 values. Reading hands each value
 * to a callback, through which loading updates the shared static data; writing appends one table
 * in the same layout.
 */
#include "config/TableFile.h"

#include "config/ConfigVoAssets.h"
#include "config/Pools.h"
#include "platform/core/Log.h"
#include "platform/data/Amf3.h"

namespace config {

void readTables(std::span<const uint8_t> file,
                const std::function<void(const std::string& key, const platform::Value& table)>& table) {
    ConfigVoAssets::registerAliases();
    platform::guarded("data file", [&] {
        platform::ByteReader in(file, std::endian::big);
        while (in.left()) {
            const uint32_t length = in.u32();
            const std::string key = in.text(in.u16());
            // The length counts the content alone: 300 bytes under a 9-byte key take 4 + 2 + 9 +
            // 300 = 315. A length of 0 means the rest of the file.
            const auto content = in.bytes(length ? length : in.left());
            // The content is already consumed here, so after a failure in decoding or in the
            // callback the loop goes on at the next table.
            platform::guarded("table " + key, [&] { table(key, platform::decodeAmf3(content)); });
        }
    });
}

void writeTable(platform::ByteWriter& file, std::string_view key, const platform::Value& table) {
    const platform::Bytes content = platform::encodeAmf3(table);
    platform::ByteWriter head(std::endian::big);
    head.u32(static_cast<uint32_t>(content.size()));
    // A key must stay below 65536 bytes, or the cast cuts its length and readers lose their place.
    head.u16(static_cast<uint16_t>(key.size()));
    file.bytes(head.data());
    file.text(key);
    file.bytes(content);
}

void loadStaticData(std::span<const uint8_t> file) {
    readTables(file, [](const std::string& key, const platform::Value& table) {
        StaticData& data = Pools::staticData();
        if (data.hasField(key)) data.update(key, table);
    });
}

} // namespace config
