#include "embedded/Embedded.h"

#include "platform/data/Bytes.h"

#include <sstream>
#include <string>
#include <unordered_map>

// EMBEDDED_PACK is the generator's file: for each entry the lengths of its name and of its content, then
// both.
asm(".section .rodata\n"
    ".balign 8\n"
    "embeddedPack: .incbin \"" EMBEDDED_PACK "\"\n"
    "embeddedPackEnd: .byte 0\n"
    ".previous\n");
extern "C" const uint8_t embeddedPack[] __attribute__((visibility("hidden")));
extern "C" const uint8_t embeddedPackEnd[] __attribute__((visibility("hidden")));

namespace embedded {

namespace {

using Files = std::unordered_map<std::string_view, std::span<const uint8_t>>;

const Files& files() {
    static const Files all = [] {
        Files read;
        platform::ByteReader pack({embeddedPack, embeddedPackEnd});
        while (pack.left()) {
            const uint32_t name = pack.u32(), size = pack.u32();
            const auto key = pack.bytes(name);
            read[{reinterpret_cast<const char*>(key.data()), key.size()}] = pack.bytes(size);
        }
        return read;
    }();
    return all;
}

const std::unordered_map<std::string, platform::Rect>& skins() {
    static const std::unordered_map<std::string, platform::Rect> all = [] {
        std::unordered_map<std::string, platform::Rect> read;
        std::istringstream lines{std::string(text("skins"))};
        std::string key;
        for (platform::Rect r; lines >> key >> r.x >> r.y >> r.width >> r.height;) read[key] = r;
        return read;
    }();
    return all;
}

} // namespace

std::span<const uint8_t> file(std::string_view name) {
    const auto found = files().find(name);
    return found == files().end() ? std::span<const uint8_t>{} : found->second;
}

platform::Rect skinGrid(std::string_view key) {
    const auto found = skins().find(std::string(key));
    return found == skins().end() ? platform::Rect{} : found->second;
}

bool isSkin(std::string_view key) {
    return skins().contains(std::string(key));
}

} // namespace embedded
