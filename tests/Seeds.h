// What the tests read is a good start for the fuzzers: with FUZZ_SEEDS set, it is kept in that folder.
#pragma once

#include <cstdint>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <span>
#include <string>

inline void keepSeed(const std::string& fuzzer, std::span<const uint8_t> input) {
    const char* const folder = std::getenv("FUZZ_SEEDS");
    if (!folder) return;
    const std::filesystem::path path = std::filesystem::path(folder) / fuzzer;
    std::filesystem::create_directories(path);
    const std::string_view bytes(reinterpret_cast<const char*>(input.data()), input.size());
    std::ofstream(path / std::to_string(std::hash<std::string_view>()(bytes)), std::ios::binary) << bytes;
}
// An input that begins with the name of its reader.
inline void keepSeed(const std::string& fuzzer, char reader, std::span<const uint8_t> input) {
    std::string whole(1, reader);
    whole.append(input.begin(), input.end());
    keepSeed(fuzzer, {reinterpret_cast<const uint8_t*>(whole.data()), whole.size()});
}
