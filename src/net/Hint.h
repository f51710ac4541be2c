// The short texts by which the player learns what became of a request or a connection. The room that shows
// them fills the slot at start; until then they are dropped.
#pragma once

#include <functional>
#include <string_view>

namespace net {

inline std::function<void(std::string_view text)> showHint = [](std::string_view) {};

} // namespace net
