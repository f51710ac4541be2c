// Protects small secrets, such as saved passwords, under a key that never leaves the device.
#pragma once

#include "platform/io/Folder.h"

namespace platform {

class DeviceKey {
public:
    // The key is made when it is first needed, in a file that only the program's user may read.
    explicit DeviceKey(Folder folder, std::string file = "device.key")
        : folder_(std::move(folder)), file_(std::move(file)) {}

    // Empty when no key can be kept here.
    Bytes protect(std::string_view secret);
    // Nothing when the data was changed or protected on another device.
    std::optional<std::string> reveal(std::span<const uint8_t> data);

private:
    bool load(bool create);

    Folder folder_;
    std::string file_;
    Bytes key_;
};

} // namespace platform
