// Every kind of thing that the resource tree holds has one maker.
#pragma once

#include "art/Tree.h"

namespace art {

void makeFigures(Tree& tree);
void makeAtlases(Tree& tree);
void makeMaps(Tree& tree);
void makeEffects(Tree& tree);

} // namespace art
