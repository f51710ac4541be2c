// The tutorial.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct GuideEvent {
    static constexpr std::string_view UPDATE_GUIDE = "update_guide"; // null
};

} // namespace config
