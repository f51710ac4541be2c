// Lengths and cuts of UTF-8 text in the units that limits are given in. A cut never splits a character.
#pragma once

#include <string>
#include <string_view>

namespace platform {

// Takes the first character off the text. A byte that belongs to none counts as one of its own: U+FFFD.
char32_t takeCharacter(std::string_view& text);
void appendCharacter(std::string& text, char32_t character);
bool validUtf8(std::string_view text);

// Length in 16-bit units, as positions and typing limits count.
size_t length16(std::string_view text);
// The byte at which the given 16-bit unit begins; the text's size when it is shorter.
size_t offset16(std::string_view text, size_t units);
// The longest beginning that has at most so many units or bytes.
std::string_view cut16(std::string_view text, size_t units);
std::string_view cutBytes(std::string_view text, size_t bytes);

// Bytes that the text takes in GB2312: one for each ASCII character, two for any other.
size_t lengthGb2312(std::string_view text);

} // namespace platform
