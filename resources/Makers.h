// Every kind of thing that the resource tree holds has one maker.
#pragma once

#include "Tree.h"

namespace art {

void makeFigures(Tree& tree);
void makeAtlases(Tree& tree);
void makePictures(Tree& tree);
void makeSounds(Tree& tree);
void makeMaps(Tree& tree);
void makeEffects(Tree& tree);
void makeMovies(Tree& tree);

// The rows of all features, with what follows from other files: levels, and each map's gates and inhabitants.
SourceTables completeTables();
void makeTables(Tree& tree, const SourceTables& tables);

void makePackage(Tree& tree); // of all that was made before

// Throws a list of what does not fit together.
void checkTree(const Tree& tree, SourceTables tables);

// One PNG file that shows the skins and pictures whose feature or key matches one of the regular expressions.
Bytes contactSheet(const std::vector<std::string>& patterns);

// Monsters with these models are gathered, not fought, and have one picture instead of sheets.
inline bool isGathered(const Row& monster) {
    return monster["model"].size() == 6 && monster["model"].starts_with("27");
}

} // namespace art
