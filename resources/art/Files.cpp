#include "art/Files.h"

#include <fstream>
#include <unistd.h>

namespace art {

namespace fs = std::filesystem;

Bytes packFiles(const Files& files) {
    platform::ByteWriter packed;
    for (const auto& [name, content] : files) {
        packed.u32(uint32_t(name.size()));
        packed.u32(uint32_t(content.size()));
        packed.text(name);
        packed.bytes(content);
    }
    return packed.take();
}

Files unpackFiles(const Bytes& packed) {
    Files files;
    for (platform::ByteReader reader(packed); reader.left() > 0;) {
        const uint32_t nameSize = reader.u32(), contentSize = reader.u32();
        const auto name = reader.bytes(nameSize), content = reader.bytes(contentSize);
        files[{name.begin(), name.end()}] = {content.begin(), content.end()};
    }
    return files;
}

Bytes readFile(const fs::path& path) {
    std::ifstream file(path, std::ios::binary | std::ios::ate);
    if (!file) return {};
    Bytes content(size_t(file.tellg()));
    file.seekg(0).read(reinterpret_cast<char*>(content.data()), std::streamsize(content.size()));
    return content;
}

void writeFile(const fs::path& path, const Bytes& content) {
    if (content.empty()) throw std::runtime_error("nothing to write to " + path.string());
    if (readFile(path) == content) return;
    fs::create_directories(fs::absolute(path).parent_path());
    const fs::path draft = path.string() + "." + std::to_string(gettid());
    std::ofstream file(draft, std::ios::binary);
    file.write(reinterpret_cast<const char*>(content.data()), std::streamsize(content.size()));
    if (!file.flush()) throw std::runtime_error("cannot write " + path.string());
    fs::rename(draft, path);
}

} // namespace art
