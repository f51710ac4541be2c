// Sounds of the package flare-game as MP3.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace art {

// At most the first seconds of "music/title_theme.ogg"; a plain tune without the package.
std::vector<uint8_t> mp3(const std::string& name, double seconds);

} // namespace art
