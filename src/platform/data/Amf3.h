// Values in the AMF3 object format, both ways. Objects of a class whose name is registered become the
// program's own records; others stay plain ones that remember the name.
//
//     registerAlias<ItemStaticVo>("itemCfg");
//     Value table = decodeAmf3(bytes);
//     Ref<ItemStaticVo> row = table["10001"].object<ItemStaticVo>();
#pragma once

#include "platform/data/Bytes.h"
#include "platform/data/Fields.h"

#include <typeindex>

namespace platform {

// What data from outside may ask for. Memory counts a shared part as often as it is used, so that whoever
// walks through the result meets no surprise.
struct Amf3Limits {
    int depth = 64;
    size_t memory = size_t(256) << 20;
    bool classes = true; // objects may belong to a class; data of other players has no business with ours
};

// Reads one value and leaves the reader behind it. Damaged data, objects that contain themselves and data
// beyond the limits are a DataError.
Value readAmf3(ByteReader& in, const Amf3Limits& limits = {});
// One value at the beginning of the data.
Value decodeAmf3(std::span<const uint8_t> data, const Amf3Limits& limits = {});
Bytes encodeAmf3(const Value& value);

namespace detail {
using MakeRecord = Ref<Described> (*)();
void addAlias(std::string_view alias, std::type_index type, size_t size, MakeRecord make);
} // namespace detail

// Binds a class name of the format to a record type; members are matched to its fields by name. A type may
// have several names; written objects carry the first.
template <class T>
void registerAlias(std::string_view alias) {
    detail::addAlias(alias, typeid(T), sizeof(T), []() -> Ref<Described> { return make<T>(); });
}

} // namespace platform
