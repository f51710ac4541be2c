// For checks that answer yes or no and tell the player why not: `if (full) return refuse("背包已满");`.
#pragma once

#include "widgets/Ask.h"

namespace widgets {

// A check that also runs unasked, to enable a button or to go on with a loop, passes its own `showHint` on.
inline bool refuse(std::string_view markup, bool showHint = true) {
    if (showHint) hint(markup);
    return false;
}

} // namespace widgets
