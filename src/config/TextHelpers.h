// Texts as the game writes them, and the filter of forbidden words.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace config {

struct StringUtil {
    // Servers send "#*#" where there is no name.
    static std::string nullChangeString(std::string_view text, std::string_view replacement = "");
    // The whole part of a number with zeros in front; "" when the text holds none.
    static std::string numberToFixedString(std::string_view number, size_t width);
    // Chinese numerals up to 99, digits beyond.
    static std::string getNumString(int32_t number);
    // Local month and day of a moment in milliseconds since 1970: 5月3日.
    static std::string getDateStr(int64_t date);
};

// The words are those of CommonData; while none are loaded nothing is filtered by them.
struct TextFilter {
    // Whether a role or a guild may be called so: an XML name of at most 16 bytes without a forbidden word.
    static bool isPermitedRoleName(std::string_view name);
    static bool isPermitedChat(std::string_view text);
    // The text with a "*" in place of each forbidden word. The words are patterns.
    static std::string filterChat(std::string_view text);
    // The first forbidden word that the text holds, as the list has it; "" when there is none.
    static std::string filterWord(std::string_view text);
    // Puts values in the places of the template's "&".
    static std::string getNoticeStr(std::string_view format, const std::vector<std::string>& values);
};

} // namespace config
