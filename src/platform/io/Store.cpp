#include "platform/io/Store.h"

#include "platform/core/Log.h"
#include "platform/data/Amf3.h"

namespace platform {

bool Store::save() {
    const bool saved = folder_.writeSafely(name_, encodeAmf3(data_));
    if (!saved) logError("cannot save " + folder_.path(name_));
    return saved;
}

void Store::reload() {
    data_ = nullptr;
    if (const std::optional<Bytes> file = folder_.read(name_)) {
        try {
            data_ = decodeAmf3(*file).record();
        } catch (const DataError&) {
        }
        if (!data_) logWarn("damaged store " + name_ + ": it starts empty");
    }
    if (!data_) data_ = make<Record>();
}

} // namespace platform
