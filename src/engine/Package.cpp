#include "engine/Package.h"

#include "platform/data/Amf3.h"

namespace engine {

using namespace platform;

Bytes packVersion(const PackageVersion& version) {
    const auto record = make<platform::Record>();
    eachField(version, [&](std::string_view name, Field& field) { record->set(name, field.get()); });
    return packFile(PackageReader::versionName, encodeAmf3(record));
}

Bytes packFile(std::string_view name, std::span<const uint8_t> content) {
    ByteWriter out(std::endian::big);
    out.u32(static_cast<uint32_t>(2 + name.size() + content.size()));
    out.u16(static_cast<uint16_t>(name.size()));
    out.text(name);
    out.bytes(content);
    return out.take();
}

PackageReader::PackageReader(Folder folder, std::string name)
    : folder_(std::move(folder)), name_(std::move(name)), size_(folder_.size(name_)) {}

std::optional<PackageReader::Record> PackageReader::next() {
    constexpr int64_t lengthSize = 4;
    if (size_ < 0) throw DataError("there is no " + name_);
    if (position_ == size_) return std::nullopt;
    const auto take = [this](int64_t count) {
        auto part = count > size_ - position_ ? std::nullopt : folder_.read(name_, position_, size_t(count));
        if (!part || int64_t(part->size()) != count) throw DataError(name_ + " ends too early");
        position_ += count;
        return std::move(*part);
    };
    const Bytes length = take(lengthSize);
    return record(take(ByteReader(length, std::endian::big).u32()));
}

PackageReader::Record PackageReader::record(std::span<const uint8_t> body) {
    ByteReader in(body, std::endian::big);
    Record record;
    record.name = in.text(in.u16());
    const auto content = in.bytes(in.left());
    record.content.assign(content.begin(), content.end());
    return record;
}

Ref<PackageVersion> PackageReader::versionOf(const Bytes& content) {
    const Value told = decodeAmf3(content, {.classes = false});
    const auto version = make<PackageVersion>();
    eachField(*version, [&](std::string_view name, Field& field) { field.set(told[name]); });
    return version;
}

} // namespace engine
