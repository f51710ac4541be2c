#include "embedded/Embedded.h"

#include "platform/data/Bytes.h"

#include <sstream>
#include <string>
#include <unordered_map>

#ifdef __APPLE__
#define CONSTANTS ".const\n"
#else
#define CONSTANTS ".section .rodata\n"
#endif

// The length of EMBEDDED_PACK, and that file, which the generator has made: for each entry the lengths of its
// name and of its content, then both.
asm(CONSTANTS ".balign 8\n"
              "embeddedPack: .int 2f - 1f\n"
              "1: .incbin \"" EMBEDDED_PACK "\"\n"
              "2: .previous\n");
extern const uint32_t embeddedPack[] asm("embeddedPack") __attribute__((visibility("hidden")));

namespace embedded {

namespace {

using Files = std::unordered_map<std::string_view, std::span<const uint8_t>>;

const Files& files() {
    static const Files all = [] {
        Files read;
        platform::ByteReader pack({reinterpret_cast<const uint8_t*>(embeddedPack + 1), embeddedPack[0]});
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
