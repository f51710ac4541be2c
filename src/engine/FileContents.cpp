#include "engine/FileContents.h"

#include "platform/core/Log.h"
#include "platform/data/Amf3.h"

namespace engine {

using platform::DataError;

bool DataSection::next(std::string& key, platform::Value& value) {
    platform::ByteReader in(data_, std::endian::big);
    in.seek(position_);
    while (in.left() > 0) {
        key.clear();
        try {
            const uint32_t length = in.u32();
            key = in.text(in.u16());
            const auto bytes = in.bytes(length == 0 ? in.left() : length);
            position_ = in.position();
            value = platform::decodeAmf3(bytes);
            return true;
        } catch (const DataError& error) {
            platform::logError("static data, entry " + key + ": " + error.what());
            // Behind a damaged length nothing can be found any more.
            if (position_ != in.position()) position_ = data_.size();
            in.seek(position_);
        }
    }
    return false;
}

} // namespace engine
