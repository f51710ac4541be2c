// Every kind of thing that the resource tree holds has one maker.
#pragma once

#include "art/Tree.h"

namespace art {

void makeFigures(Tree& tree);
void makeAtlases(Tree& tree);
void makePictures(Tree& tree);
void makeTables(Tree& tree);
void makeSounds(Tree& tree);
void makeMaps(Tree& tree);
void makeEffects(Tree& tree);

void makePackage(Tree& tree); // of all that was written before

// Throws a list of what does not fit together.
void checkTree(const Tree& tree);

} // namespace art
