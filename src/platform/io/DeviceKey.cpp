#include "platform/io/DeviceKey.h"

#include "platform/core/Log.h"
#include "platform/data/Crypto.h"

namespace platform {

bool DeviceKey::load(bool create) {
    if (key_.size() == sealKeySize) return true;
    key_ = folder_.read(file_).value_or(Bytes());
    if (key_.size() == sealKeySize) return true;
    key_.clear();
    if (!create) return false;
    Bytes key = randomBytes(sealKeySize);
    if (folder_.writeSafely(file_, key))
        key_ = std::move(key);
    else
        logError("cannot keep the device's key");
    return !key_.empty();
}

Bytes DeviceKey::protect(std::string_view secret) {
    return load(true) ? seal(secret, key_) : Bytes();
}

std::optional<std::string> DeviceKey::reveal(std::span<const uint8_t> data) {
    return load(false) ? unseal(data, key_) : std::nullopt;
}

} // namespace platform
