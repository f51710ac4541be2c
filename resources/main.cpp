// Writes the sample resource tree: make_resources [--plain] [FOLDER], "resource" when none is named. --plain
// makes do without the art of the package flare-game, as where it is not installed. Does nothing when the
// tree is there and neither its sources nor this program are newer.
#include "Makers.h"
#include "art/Flare.h"

#include <cstdio>
#include <exception>
#include <fstream>

namespace fs = std::filesystem;

namespace {

constexpr const char* credits = R"(Sample resources of DiziRuvo
============================

Figures, monsters, trees, houses, statues, spells, item icons, portraits, music and sounds are taken from the
game "Flare" (Debian's package flare-game), Copyright 2010-2021 Clint Bellanger and contributors, flarerpg.org,
and were cut, scaled, coloured and joined here. They are under the licence Creative Commons
Attribution-ShareAlike 3.0 (creativecommons.org/licenses/by-sa/3.0), and so is every file of this tree that
holds them.

Symbols on buttons: Material Design Icons by Austin Andrews (SIL Open Font License 1.1), and Symbola by
George Douros. Lettering: LXGW WenKai by LXGW (SIL Open Font License 1.1).
)";

// The first line tells whether the package was there, the others name the files.
std::string listOf(const art::Tree& tree) {
    std::string list = art::flareInstalled() ? "with flare-game\n" : "plain\n";
    for (const std::string& name : tree.written()) list += name + "\n";
    return list;
}

bool upToDate(const fs::path& root, const fs::path& program) {
    const fs::path made = root / "made.txt";
    std::ifstream list(made);
    std::string line;
    if (!std::getline(list, line) || (line == "plain") == art::flareInstalled()) return false;
    while (std::getline(list, line))
        if (!fs::exists(root / line)) return false;
    const auto when = fs::last_write_time(made);
    if (fs::last_write_time(program) > when) return false;
    for (const auto& source : fs::recursive_directory_iterator(art::sourceFile("")))
        if (source.path().extension() == ".txt" && source.last_write_time() > when) return false;
    return true;
}

} // namespace

int main(int argc, char** argv) try {
    using namespace art;
    fs::path root = "resource";
    for (int i = 1; i < argc; ++i)
        if (argv[i] == std::string_view("--plain"))
            ignoreFlare();
        else
            root = argv[i];
    if (upToDate(root, fs::read_symlink("/proc/self/exe"))) return 0;
    Tree tree(root);
    // The longest first, so that all threads end together.
    makeSounds(tree);
    makeMaps(tree);
    makeAtlases(tree);
    makeFigures(tree);
    makeEffects(tree);
    makePictures(tree);
    makeTables(tree);
    tree.run();
    checkTree(tree);
    tree.write("CREDITS.txt", credits);
    makePackage(tree);
    const std::string list = listOf(tree);
    tree.write("made.txt", list);
    std::printf("%s: %zu files\n", root.c_str(), tree.written().size());
} catch (const std::exception& error) {
    std::fprintf(stderr, "make_resources: %s\n", error.what());
    return 1;
}
