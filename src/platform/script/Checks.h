// What upper rooms add to the steps `expect` and `picture`: the states of their widgets, the faults of a
// screen.
#pragma once

#include "platform/script/Line.h"

#include <functional>

namespace platform {
class DisplayObject;
class Stage;
} // namespace platform

namespace platform::script {

// Returns an empty text when the object is as expected, else how it is: "has 4 rows".
using Expectation = std::function<std::string(DisplayObject&)>;

// For `expect TARGET KEYWORDS …`. The reader takes the words behind the keywords.
void addExpectation(const std::string& keywords, std::function<Expectation(Line&)> reader);

// Names the faults of what is on the screen; a picture fails with them.
using PictureCheck = std::function<std::vector<std::string>(Stage&)>;
void addPictureCheck(const std::string& name, PictureCheck check);

} // namespace platform::script
