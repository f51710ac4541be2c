// Writes what is compiled into the program as one file: make_embedded FILE
#include "art/SkinTable.h"
#include "art/Sound.h"
#include "platform/data/Bytes.h"

#include <pugixml.hpp>

#include <cstdio>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <set>
#include <sstream>

namespace {

// The documents of a folder in the order of their names.
std::set<std::filesystem::path> documents(const char* folder) {
    const auto all = std::filesystem::directory_iterator(std::filesystem::path(RESOURCE_SOURCES) / folder);
    std::set<std::filesystem::path> files;
    for (const auto& entry : all)
        if (entry.path().extension() == ".xml") files.insert(entry.path());
    return files;
}

// A document without what only its author needs.
std::string compact(const std::filesystem::path& file) {
    pugi::xml_document tree;
    if (const auto read = tree.load_file(file.c_str()); !read)
        throw std::runtime_error(file.string() + " at byte " + std::to_string(read.offset) + ": " +
                                 read.description());
    std::ostringstream text;
    tree.document_element().print(text, "", pugi::format_raw);
    return text.str();
}

} // namespace

int main(int argc, char** argv) {
    if (argc != 2) return 2;
    platform::ByteWriter pack;
    const auto add = [&](std::string_view name, std::span<const uint8_t> content) {
        pack.u32(uint32_t(name.size()));
        pack.u32(uint32_t(content.size()));
        pack.text(name);
        pack.bytes(content);
    };
    add("s0001", art::mp3("soundfx/melee_attack.ogg", 2));
    std::string grids;
    for (const art::Skin& skin : art::readSkins()) {
        const auto& g = skin.grid;
        grids += skin.key + " " + std::to_string(int(g.x)) + " " + std::to_string(int(g.y)) + " " +
                 std::to_string(int(g.width)) + " " + std::to_string(int(g.height)) + "\n";
        if (skin.atlas == art::Skin::code) add(skin.key, skin.encoded());
    }
    add("skins", {reinterpret_cast<const uint8_t*>(grids.data()), grids.size()});

    const auto addText = [&](std::string_view name, std::string_view text) {
        add(name, {reinterpret_cast<const uint8_t*>(text.data()), text.size()});
    };
    try {
        for (const auto& file : documents("documents")) addText(file.stem().string(), compact(file));
        std::string windows;
        for (const auto& file : documents("windows")) windows += compact(file);
        addText("WindowsConfig", "<root>" + windows + "</root>");
    } catch (const std::exception& error) {
        std::cerr << error.what() << std::endl;
        return 1;
    }

    std::ofstream file(argv[1], std::ios::binary);
    file.write(reinterpret_cast<const char*>(pack.data().data()), std::streamsize(pack.size()));
    return file.flush() ? 0 : 1;
}
