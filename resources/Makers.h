// Every kind of thing that the resource tree holds has one maker.
#pragma once

#include "Tree.h"

namespace art {

void makeFigures(Tree& tree);

} // namespace art
