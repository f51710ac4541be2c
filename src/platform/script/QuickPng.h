// Encodes screenshots. Most of them are never looked at, so speed counts and size does not.
#pragma once

#include "platform/display/Bitmap.h"

namespace platform::script {

// Empty when the picture cannot be encoded.
std::vector<uint8_t> quickPng(const PixelData& picture);

} // namespace platform::script
