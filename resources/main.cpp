// Writes the sample resource tree, or a sheet of skins to look at. README.md tells the options.
#include "Makers.h"
#include "art/Cache.h"
#include "art/Flare.h"

#include <cstdio>
#include <fstream>

namespace fs = std::filesystem;

namespace {

// Makes a whole tree of resource files and writes it to a folder, or draws one contact sheet of
// the looks that match given patterns. For a tree, main reads the options, makeTree gathers and
// checks the files, writeTree brings the folder up to date, and then the cache is pruned. The
// options must be applied before makeTree, as they change what it works from. Standard exceptions
// from any step end in main's handler, which prints the message and returns 1.
constexpr const char* credits = R"(Sample resources of DiziRuvo
============================

Figures, monsters, trees, houses, statues, spells, item icons, portraits, music and sounds are taken from the
game "Flare" (Debian's package flare-game), Copyright 2010-2021 Clint Bellanger and contributors, flarerpg.org,
and were cut, scaled, coloured and joined here. They are under the licence Creative Commons
Attribution-ShareAlike 3.0 (creativecommons.org/licenses/by-sa/3.0), and so is every file of this tree that
holds them.

Symbols on buttons: Material Design Icons, Copyright 2014 Austin Andrews and Google (the symbols under the
licence Creative Commons Attribution 4.0, their font under the SIL Open Font License 1.1), and Symbola by George
Douros. Lettering: LXGW WenKai by LXGW (SIL Open Font License 1.1).
)";

constexpr const char* usage = R"(make_resources [--plain] [--features FOLDER] [TREE]
make_resources --sheet FILE.png PATTERN...)";

art::Tree makeTree() {
    using namespace art;
    checkFileNames();
    Tree tree;
    const SourceTables tables = completeTables();
    makeTables(tree, tables);
    // The longest first, so that all threads end together.
    makeMaps(tree);
    makeSounds(tree);
    makeAtlases(tree);
    makeFigures(tree);
    makeEffects(tree);
    makeMovies(tree);
    makePictures(tree);
    tree.run();
    checkTree(tree, tables);
    // Added after the check, as is the package, so checkTree sees neither of them.
    tree.add("CREDITS.txt", bytesOf(credits));
    makePackage(tree);
    return tree;
}

// made.txt lists what was written, so that the next run can remove what is no longer made.
void writeTree(const art::Files& files, const fs::path& root) {
    // On a first run there is no list; the stream then fails to open and the loop removes nothing.
    // Files that the list doesn't name are left alone.
    std::ifstream earlier(root / "made.txt");
    for (std::string name; std::getline(earlier, name);)
        if (!files.contains(name)) fs::remove(root / name);
    std::string names;
    for (const auto& [name, content] : files) {
        art::writeFile(root / name, content);
        names += name + "\n";
    }
    art::writeFile(root / "made.txt", art::bytesOf(names));
}

} // namespace

int main(int argc, char** argv) try {
    const std::vector<std::string> arguments(argv + 1, argv + argc);
    // Needs a file and at least one pattern. With fewer words, --sheet reaches the loop below and
    // is refused there with the usage text.
    if (arguments.size() > 2 && arguments[0] == "--sheet") {
        art::writeFile(arguments[1], art::contactSheet({arguments.begin() + 2, arguments.end()}));
        return 0;
    }
    fs::path root = "resource";
    // A --features without a folder after it falls through to the test for a dash and is refused.
    // Of several plain words the last becomes the root.
    for (size_t i = 0; i < arguments.size(); ++i) {
        if (arguments[i] == "--plain")
            art::ignoreFlare();
        else if (arguments[i] == "--features" && i + 1 < arguments.size())
            art::addFeaturesFolder(arguments[++i]);
        else if (arguments[i].starts_with("-"))
            throw std::runtime_error(std::string("use one of\n") + usage);
        else
            root = arguments[i];
    }
    // The tree is complete before writeTree starts, so an exception while making or checking it
    // comes before old files are removed.
    const art::Tree tree = makeTree();
    writeTree(tree.files(), root);
    art::pruneCache();
    std::printf("%s: %zu files\n", root.c_str(), tree.files().size());
} catch (const std::exception& error) {
    std::fprintf(stderr, "make_resources: %s\n", error.what());
    return 1;
}
