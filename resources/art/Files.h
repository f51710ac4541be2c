// Whole files in memory and on the disk.
#pragma once

#include "platform/data/Bytes.h"

#include <filesystem>
#include <map>

namespace art {

using Bytes = std::vector<uint8_t>;
using Files = std::map<std::string, Bytes>; // by name

inline Bytes bytesOf(std::string_view text) {
    return {text.begin(), text.end()};
}

// Each file as the lengths of its name and its content, then both.
Bytes packFiles(const Files& files);
Files unpackFiles(const Bytes& packed);

// Empty when there is no such file.
Bytes readFile(const std::filesystem::path& path);
// Replaces the file in one step, so that no reader sees half of it. A file that has this content already
// keeps its date, and nothing that depends on it is built again.
void writeFile(const std::filesystem::path& path, const Bytes& content);

} // namespace art
