// Writes what is compiled into the program as one file: make_embedded FILE
#include "art/SkinTable.h"
#include "platform/data/Bytes.h"

#include <cstdio>
#include <fstream>

int main(int argc, char** argv) {
    if (argc != 2) return 2;
    platform::ByteWriter pack;
    const auto add = [&](std::string_view name, std::span<const uint8_t> content) {
        pack.u32(uint32_t(name.size()));
        pack.u32(uint32_t(content.size()));
        pack.text(name);
        pack.bytes(content);
    };
    std::string grids;
    for (const art::Skin& skin : art::readSkins()) {
        const auto& g = skin.grid;
        grids += skin.key + " " + std::to_string(int(g.x)) + " " + std::to_string(int(g.y)) + " " +
                 std::to_string(int(g.width)) + " " + std::to_string(int(g.height)) + "\n";
        if (skin.atlas == art::Skin::code) add(skin.key, skin.draw().png());
    }
    add("skins", {reinterpret_cast<const uint8_t*>(grids.data()), grids.size()});
    std::ofstream file(argv[1], std::ios::binary);
    file.write(reinterpret_cast<const char*>(pack.data().data()), std::streamsize(pack.size()));
    return file.flush() ? 0 : 1;
}
