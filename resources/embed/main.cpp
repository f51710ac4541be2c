// Writes what is compiled into the program as one file: make_embedded FILE
#include "art/Cache.h"
#include "art/Parallel.h"
#include "art/SkinTable.h"
#include "art/Sound.h"

#include <pugixml.hpp>

#include <filesystem>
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
    const art::Bytes source = art::readFile(file);
    if (const auto read = tree.load_buffer(source.data(), source.size()); !read) {
        const auto line = 1 + std::count(source.begin(), source.begin() + read.offset, '\n');
        throw art::Origin{"", file, int(line)}.error(read.description());
    }
    std::ostringstream text;
    // Printing from the root element leaves out the declaration and whatever else stands around
    // it. By default pugixml has already dropped comments and blank text between elements, and the
    // raw format adds no indentation.
    tree.document_element().print(text, "", pugi::format_raw);
    return text.str();
}

// The pictures that are compiled in, and under "skins" the stretching part of every skin.
void addSkins(art::Files& files) {
    std::vector<art::Skin> skins = art::readSkins();
    std::ostringstream grids;
    // The grids are written before the pictures join the list and before the filter below, so they
    // cover the skins of every atlas and no pictures.
    for (const art::Skin& skin : skins) {
        const art::Rect& grid = skin.grid;
        grids << skin.key << ' ' << grid.x << ' ' << grid.y << ' ' << grid.width << ' ' << grid.height
              << '\n';
    }
    files["skins"] = art::bytesOf(grids.str());
    for (art::Skin& picture : art::readPictures()) {
        picture.key = "resource/" + picture.key + ".img"; // where the client looks for it
        skins.push_back(std::move(picture));
    }

    std::erase_if(skins, [](const art::Skin& skin) { return skin.atlas != art::Skin::code; });
    // Sized beforehand so that each parallel call fills only its own element and needs no lock.
    // The results go into files afterwards, from one thread.
    std::vector<art::Bytes> pictures(skins.size());
    art::inParallel(skins.size(), [&](size_t i) {
        pictures[i] = art::cached("embedded " + skins[i].recipe(), [&] { return skins[i].encoded(); });
    });
    for (size_t i = 0; i < skins.size(); ++i) files[skins[i].key] = std::move(pictures[i]);
}

void addDocuments(art::Files& files) {
    for (const auto& file : documents("documents")) files[file.stem()] = art::bytesOf(compact(file));
    std::string windows;
    art::UniqueKeys elements;
    for (const auto& file : documents("windows")) {
        const std::string text = compact(file);
        // Cuts the text at the end of the root element's name, so attributes do not matter: two
        // windows whose root elements share a name are refused, even in different files.
        elements.add(text.substr(0, text.find_first_of(" />")) + ">", {"", file, 1});
        windows += text;
    }
    // The windows can simply be strung together because compact left out their declarations, which
    // may stand only at the start of a document.
    files["WindowsConfig"] = art::bytesOf("<root>" + windows + "</root>");
}

} // namespace

int main(int argc, char** argv) try {
    if (argc != 2) return 2;
    art::Files files;
    files["s0001"] = art::mp3("soundfx/melee_attack.ogg", 2);
    addSkins(files);
    addDocuments(files);
    // Reached only when everything was built, so an earlier error leaves the output file
    // untouched. The exit code is 1 for an error and 2 for a wrong number of arguments.
    art::writeFile(argv[1], art::packFiles(files));
} catch (const std::exception& error) {
    std::cerr << "make_embedded: " << error.what() << '\n';
    return 1;
}
