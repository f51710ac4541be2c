// What is compiled into the program: pictures that are needed before any file was read or that other people's
// resources lack, documents, and the table of the interface's skins. The generator in resources/ makes it.
#pragma once

#include "platform/display/Geometry.h"

#include <cstdint>
#include <span>
#include <string_view>

namespace embedded {

// The bytes of a picture (PNG) or a document by its name, as "AlertBg"; empty when there is none.
std::span<const uint8_t> file(std::string_view name);
inline std::string_view text(std::string_view name) {
    const auto bytes = file(name);
    return {reinterpret_cast<const char*>(bytes.data()), bytes.size()};
}

// The part of a skin that stretches, by the skin's key; empty when the skin is shown as it is.
platform::Rect skinGrid(std::string_view key);
// Whether the table of skins knows a key.
bool isSkin(std::string_view key);

} // namespace embedded
