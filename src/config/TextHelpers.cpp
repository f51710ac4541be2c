#include "config/TextHelpers.h"

#include "config/CommonData.h"
#include "config/GameConfig.h"
#include "platform/core/Clock.h"
#include "platform/core/Numbers.h"
#include "platform/text/Utf8.h"
#include "platform/utils/StringUtils.h"

#include <glib.h>

#include <cmath>

namespace config {

using platform::StringUtils;

std::string StringUtil::nullChangeString(std::string_view text, std::string_view replacement) {
    if (text != "#*#") return std::string(text);
    return replacement.empty() ? "无" : std::string(replacement);
}

std::string StringUtil::numberToFixedString(std::string_view number, size_t width) {
    const double value = platform::parseNumber(number);
    if (std::isnan(value)) return "";
    const std::string text = platform::numberText(std::trunc(value));
    return std::string(width - std::min(width, text.size()), '0') + text;
}

std::string StringUtil::getNumString(int32_t number) {
    static constexpr const char* digits[] = {"零", "一", "二", "三", "四", "五", "六", "七", "八", "九"};
    if (number < 0 || number > 99) return std::to_string(number);
    if (number < 10) return digits[number];
    return std::string(number < 20 ? "" : digits[number / 10]) + "十" +
           (number % 10 ? digits[number % 10] : "");
}

std::string StringUtil::getDateStr(int64_t date) {
    const platform::LocalDate local = platform::localDate(date);
    return std::to_string(local.month + 1) + "月" + std::to_string(local.day) + "日";
}

namespace {

std::string lower(std::string_view text) {
    char* const down = g_utf8_strdown(text.data(), static_cast<gssize>(text.size()));
    const std::string result(down);
    g_free(down);
    return result;
}

// The first word that a text contains as it is written, letter case aside; null when there is none.
const std::string* wordIn(std::string_view text, const std::vector<std::string>& words) {
    const std::string low = lower(text);
    for (const std::string& word : words)
        if (!word.empty() && low.find(lower(word)) != low.npos) return &word;
    return nullptr;
}

// The pattern for a forbidden word. A word that is no valid pattern stands for itself. The limit on matching
// steps keeps a badly written pattern from stalling a frame.
std::string patternOf(const std::string& word) {
    GRegex* const regex = g_regex_new(word.c_str(), GRegexCompileFlags(0), GRegexMatchFlags(0), nullptr);
    if (!regex) return StringUtils::escapePattern(word);
    g_regex_unref(regex);
    return "(*LIMIT_MATCH=10000)" + word;
}

// A text in which words, which are patterns, are masked. Nearly all words are plain texts that do not occur:
// those cost no pattern.
struct Masked {
    std::string text;
    std::string low = lower(text);

    bool mask(const std::string& word) {
        const bool plain = word.find_first_of("\\^$.|?*+()[]{}") == word.npos;
        if (word.empty() || (plain && low.find(lower(word)) == low.npos)) return false;
        std::string masked = StringUtils::replace(text, patternOf(word), "*", "gi");
        if (masked == text) return false;
        *this = {std::move(masked)};
        return true;
    }
};

// Letters, ideographs among them, and what may follow them in an XML name without a colon.
bool isName(std::string_view name) {
    for (size_t at = 0; at < name.size();) {
        const bool first = at == 0;
        const uint32_t c = platform::nextCharacter(name, at);
        const bool isNumeral = c == U'〇' || (c >= U'〡' && c <= U'〩'); // to Unicode they are numbers
        if (c == '_' || isNumeral || (g_unichar_isalpha(c) && (c < 0xf900 || c > 0xffff))) continue;
        const bool follows = c == '.' || c == '-' || c == 0xb7 || g_unichar_isdigit(c) || g_unichar_ismark(c);
        if (first || !follows) return false;
    }
    return !name.empty();
}

} // namespace

bool TextFilter::isPermitedRoleName(std::string_view name) {
    const std::string trimmed = StringUtils::trim(name);
    return isName(trimmed) && trimmed.size() <= size_t(GameConfig::PLAYERNAMELENLIMIT) &&
           !wordIn(trimmed, CommonData::nameFilter);
}

bool TextFilter::isPermitedChat(std::string_view text) {
    return !wordIn(text, CommonData::chatFilter);
}

std::string TextFilter::filterChat(std::string_view text) {
    Masked masked{StringUtils::trim(text)};
    for (const std::string& word : CommonData::chatFilter) masked.mask(word);
    return masked.text;
}

std::string TextFilter::filterWord(std::string_view text) {
    Masked masked{StringUtils::trim(text)};
    for (const std::string& word : CommonData::chatFilter)
        if (masked.mask(word)) return word;
    return "";
}

std::string TextFilter::getNoticeStr(std::string_view format, const std::vector<std::string>& values) {
    std::string text;
    size_t next = 0;
    for (const std::string& piece : StringUtils::split(format, "&")) {
        text += piece;
        if (next < values.size()) text += values[next++];
    }
    return text;
}

} // namespace config
