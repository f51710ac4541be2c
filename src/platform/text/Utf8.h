// Small readings of UTF-8 text. Positions are byte offsets, as std::string counts them.
#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>

namespace platform {

// The character that begins at an offset, and moves the offset behind it. Bytes that are no UTF-8 read as
// U+FFFD, one each.
uint32_t nextCharacter(std::string_view text, size_t& offset);
void appendCharacter(std::string& text, uint32_t character);

// The same text with everything mended that is no UTF-8, zero bytes left out, and "\n" at the end of each
// line.
std::string soundText(std::string_view text);

// Where the character before an offset begins (0 at the start).
size_t characterBefore(std::string_view text, size_t offset);

// Length in 16-bit units, by which texts are limited and measured.
size_t unitsOf(std::string_view text);
// Length in bytes of GB2312: one for an ASCII character, two for any other.
size_t gb2312BytesOf(std::string_view text);
// The longest beginning of at most so many 16-bit units or bytes that splits no character. Its size is the
// offset at which that unit begins.
std::string_view cutToUnits(std::string_view text, size_t units);
std::string_view cutToBytes(std::string_view text, size_t bytes);

} // namespace platform
