// Encrypts small secrets, such as saved passwords, with a random key. The key is a plain file beside them: a
// copy of the secrets alone is useless, but anybody who can read or back up the whole folder can decrypt
// them.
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
    // Nothing when the data was changed or encrypted with another key.
    std::optional<std::string> reveal(std::span<const uint8_t> data);

private:
    bool load(bool create);

    Folder folder_;
    std::string file_;
    Bytes key_;
};

} // namespace platform
