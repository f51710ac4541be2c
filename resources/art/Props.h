// What stands on a map: trees, rocks, houses; as pictures and as ground that nobody can walk on.
#pragma once

#include "art/Canvas.h"

#include <map>
#include <vector>

namespace art {

struct Prop {
    Canvas picture;
    double footX = 0, footY = 0; // in the picture
    double width = 0, depth = 0; // of the ground that it takes
};

// The props by their letter in map plans; each letter has one or several.
std::map<char, std::vector<Prop>> readProps();
// The lines of props.txt that these letters stand for, for the cache.
std::string recipeOfProps(std::string_view letters);

} // namespace art
