// The update package (.wk): records one after the other, each behind its length. The first one tells the
// version, each further one holds a file of the resource folder.
#pragma once

#include "platform/data/Bytes.h"
#include "platform/data/Fields.h"
#include "platform/io/Folder.h"

namespace engine {

struct PackageVersion final : platform::Described {
    int32_t version = 0;    // of the resources once the package is unpacked
    int32_t filescount = 0; // further records
    std::string gametype;   // what the installation is from then on; empty: as before
    std::string log;        // markup that tells players what is new

    void fields(platform::Fields& f) override { FIELDS(f, version, filescount, gametype, log); }
};

platform::Bytes packVersion(const PackageVersion& version);
platform::Bytes packFile(std::string_view name, std::span<const uint8_t> content);

// Reads a package record by record, on any thread. A small value.
class PackageReader {
public:
    static constexpr std::string_view versionName = "version";
    struct Record {
        std::string name;
        platform::Bytes content;
    };

    PackageReader(platform::Folder folder, std::string name);

    // Nothing at the end. A DataError when the package is damaged or cannot be read.
    std::optional<Record> next();
    int64_t position() const { return position_; }

    // What stands behind a record's length.
    static Record record(std::span<const uint8_t> body);
    static platform::Ref<PackageVersion> versionOf(const platform::Bytes& content);

private:
    platform::Folder folder_;
    std::string name_;
    int64_t size_, position_ = 0;
};

} // namespace engine
