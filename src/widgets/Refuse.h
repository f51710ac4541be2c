// For checks that answer yes or no and tell the player why not: `if (full) return refuse("背包已满");`.
#pragma once

#include "widgets/Ask.h"

namespace widgets {

inline bool refuse(std::string_view markup) {
    hint(markup);
    return false;
}

} // namespace widgets
