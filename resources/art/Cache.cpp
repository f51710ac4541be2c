#include "art/Cache.h"

#include "art/Flare.h"
#include "platform/data/Crypto.h"

#include <chrono>
#include <cstdlib>

namespace art {

namespace fs = std::filesystem;

namespace {

// Checksums.cmake writes sharedCode, and featureCode by file.
#include "Checksums.inc"

const fs::path& cacheFolder() {
    static const fs::path folder = []() -> fs::path {
        if (const char* chosen = std::getenv("DIZI_ART_CACHE")) return chosen;
        if (const char* caches = std::getenv("XDG_CACHE_HOME")) return fs::path(caches) / "diziruvo/art";
        if (const char* home = std::getenv("HOME")) return fs::path(home) / ".cache/diziruvo/art";
        return {};
    }();
    return folder;
}

} // namespace

Bytes cached(const std::string& recipe, const std::function<Bytes()>& make) {
    if (cacheFolder().empty()) return make();
    static const std::string tools =
        std::string(sharedCode) + cairo_version_string() + (flareInstalled() ? " with art " : " plain ");
    const fs::path entry = cacheFolder() / platform::md5Hex(tools + recipe);
    if (Bytes found = readFile(entry); !found.empty()) {
        std::error_code ignored;
        fs::last_write_time(entry, fs::file_time_type::clock::now(), ignored);
        return found;
    }
    Bytes made = make();
    try {
        writeFile(entry, made);
    } catch (const std::exception&) {
        return made; // A cache that cannot be written only costs time.
    }
    return made;
}

std::string checksumOfCode(std::string_view file) {
    for (const auto& [name, checksum] : featureCode)
        if (file.ends_with(name)) return std::string(checksum);
    return {};
}

void pruneCache() {
    const auto oldest = fs::file_time_type::clock::now() - std::chrono::weeks(2);
    constexpr size_t digestLength = 32; // other files in the folder are not ours
    std::error_code ignored;
    for (const auto& entry : fs::directory_iterator(cacheFolder(), ignored)) {
        const std::string name = entry.path().stem();
        const bool ours =
            name.size() == digestLength && name.find_first_not_of("0123456789abcdef") == name.npos;
        if (ours && entry.last_write_time(ignored) < oldest) fs::remove(entry.path(), ignored);
    }
}

} // namespace art
