// Reads the screen for a script: which objects can be seen, in which order, and what they say.
#pragma once

#include "platform/display/DisplayObject.h"

#include <functional>
#include <string>
#include <unordered_set>
#include <vector>

namespace platform::script {

using Objects = std::vector<DisplayObject*>;
using Test = std::function<bool(DisplayObject&)>;

// The objects that pass the test and can be seen, of `root` and all that is in it. The topmost comes first.
Objects findShown(DisplayObject& root, const Test& test);
// Row by row from the top, and from the left in each row.
Objects inReadingOrder(Objects objects);
// The texts that an object shows, in reading order, each on a line.
std::string textOf(DisplayObject& object);
// The names and texts that can be seen in an object, each on a line and indented below the name that holds
// it.
std::string listing(DisplayObject& root);

// Every name and text that has been on the screen.
struct Sightings {
    std::unordered_set<std::string> names, texts;

    void note(const DisplayObject& root);
};

} // namespace platform::script
