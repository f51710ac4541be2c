// Texts are UTF-8 everywhere. These are for the edges where 16-bit units count. What is no sound text becomes
// the replacement character.
#pragma once

#include <string>
#include <string_view>

namespace platform {

std::u16string toUtf16(std::string_view text);
std::string toUtf8(std::u16string_view text);

} // namespace platform
