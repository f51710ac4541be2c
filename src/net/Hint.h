// The short texts by which the player learns what became of a request or a connection. The room that shows
// them fills the slot at start; until then they are dropped.
#pragma once

#include "platform/core/Callback.h"

#include <string_view>

namespace net {

inline platform::Callback<std::string_view> showHint;

} // namespace net
