#include "platform/utils/StringUtils.h"

#include "platform/core/Log.h"
#include "platform/core/Numbers.h"
#include "platform/text/Markup.h"
#include "platform/text/Utf8.h"

#include <glib.h>

#include <charconv>
#include <numeric>

namespace platform {

namespace {

using Text = std::string_view;

constexpr Text blanks = " \t\r\n\f";

bool isBlank(char c) {
    return blanks.find(c) != Text::npos;
}
bool isDigit(char c) {
    return c >= '0' && c <= '9';
}
bool isWord(char c) {
    return g_ascii_isalnum(c) || c == '_';
}

// Every place where the part occurs, none overlapping the one before.
std::vector<size_t> placesOf(Text text, Text part) {
    std::vector<size_t> places;
    if (part.empty()) return places;
    for (size_t at = text.find(part); at != Text::npos; at = text.find(part, at + part.size()))
        places.push_back(at);
    return places;
}

std::vector<size_t> placesOf(Text text, Text part, bool caseSensitive) {
    return caseSensitive ? placesOf(text, part)
                         : placesOf(StringUtils::toLowerCase(text), StringUtils::toLowerCase(part));
}

std::string repeated(Text part, int count) {
    std::string result;
    for (int i = 0; i < count; ++i) result += part;
    return result;
}

std::vector<uint32_t> charactersOf(Text text) {
    std::vector<uint32_t> characters;
    for (size_t at = 0; at < text.size();) characters.push_back(nextCharacter(text, at));
    return characters;
}

std::vector<Text> wordsOf(Text text) {
    std::vector<Text> words;
    for (size_t at = text.find_first_not_of(blanks); at != Text::npos;) {
        const size_t end = std::min(text.find_first_of(blanks, at), text.size());
        words.push_back(text.substr(at, end - at));
        at = text.find_first_not_of(blanks, end);
    }
    return words;
}

std::string joined(const std::vector<Text>& words) {
    std::string result;
    for (Text word : words) (result += result.empty() ? "" : " ") += word;
    return result;
}

std::string padding(Text text, Text pad, size_t length) {
    const size_t have = unitsOf(text), step = unitsOf(pad);
    return have >= length || !step ? "" : repeated(pad, static_cast<int>((length - have + step - 1) / step));
}

} // namespace

void StringUtils::fill(std::string& text, Text mark, Text with) {
    if (const size_t at = text.find(mark); at != text.npos) text.replace(at, mark.size(), with);
}

std::string StringUtils::toLowerCase(Text text) {
    std::string result(text);
    for (char& c : result) c = g_ascii_tolower(c);
    return result;
}

std::string StringUtils::htmlColor(Text text, uint32_t colour, bool bold, int size) {
    std::string result = "<font color = '#" + hexText(colour) + '\'';
    if (size) result += " size = '" + std::to_string(size) + '\'';
    ((result += '>') += text) += "</font>";
    return bold ? "<b>" + result + "</b>" : result;
}

std::string StringUtils::htmlLink(Text text, uint32_t colour, Text event, bool bold, int size) {
    return "<a href='event:" + escapeMarkup(event) + "'>" + htmlColor(text, colour, bold, size) + "</a>";
}

std::string StringUtils::replaceColor(Text text, Text word, uint32_t colour, int size) {
    return replace(text, word, htmlColor(word, colour, false, size));
}

std::string StringUtils::stripTags(Text text) {
    return replace(text, "</?[^>]+>", "");
}

std::string StringUtils::replace(Text text, Text pattern, Text replacement, Text flags) {
    int options = G_REGEX_OPTIMIZE;
    if (flags.find('i') != Text::npos) options |= G_REGEX_CASELESS;
    if (flags.find('m') != Text::npos) options |= G_REGEX_MULTILINE;
    const std::string source(text), expression(pattern);
    GError* error = nullptr;
    GRegex* regex = g_regex_new(expression.c_str(), GRegexCompileFlags(options), GRegexMatchFlags(0), &error);
    std::string result;
    size_t copied = 0;
    if (regex) {
        GMatchInfo* match = nullptr;
        g_regex_match_full(regex, source.data(), static_cast<gssize>(source.size()), 0, GRegexMatchFlags(0),
                           &match, &error);
        while (g_match_info_matches(match)) {
            int from = 0, to = 0;
            g_match_info_fetch_pos(match, 0, &from, &to);
            (result += source.substr(copied, from - copied)) += replacement;
            copied = to;
            if (flags.find('g') == Text::npos || !g_match_info_next(match, &error)) break;
        }
        g_match_info_free(match);
        g_regex_unref(regex);
    }
    if (error) {
        logWarn("pattern \"" + expression + "\": " + error->message);
        g_error_free(error);
    }
    return result + source.substr(copied);
}

std::string StringUtils::escapePattern(Text text) {
    std::string result;
    for (char c : text) {
        if (Text("\\^$.|?*+()[]{}/").find(c) != Text::npos) result += '\\';
        result += c;
    }
    return result;
}

std::string StringUtils::trimLeft(Text text) {
    return std::string(text.substr(std::min(text.find_first_not_of(blanks), text.size())));
}

std::string StringUtils::trimRight(Text text) {
    return std::string(text.substr(0, text.find_last_not_of(blanks) + 1));
}

std::string StringUtils::trim(Text text) {
    return trimLeft(trimRight(text));
}

std::string StringUtils::removeExtraWhitespace(Text text) {
    return joined(wordsOf(text));
}

bool StringUtils::hasText(Text text) {
    return text.find_first_not_of(blanks) != Text::npos;
}

bool StringUtils::isNumeric(Text text) {
    size_t at = 0;
    const auto sign = [&] { at += at < text.size() && (text[at] == '+' || text[at] == '-'); };
    const auto digits = [&] {
        const size_t from = at;
        while (at < text.size() && isDigit(text[at])) ++at;
        return at > from;
    };
    sign();
    bool number = digits();
    if (at < text.size() && text[at] == '.') {
        ++at;
        number = digits();
    }
    if (number && at < text.size() && (text[at] == 'e' || text[at] == 'E')) {
        ++at;
        sign();
        number = digits();
    }
    return number && at == text.size();
}

std::vector<std::string> StringUtils::split(Text text, Text separator) {
    std::vector<std::string> pieces;
    size_t from = 0;
    for (size_t at; (at = text.find(separator, from)) != Text::npos; from = at + separator.size())
        pieces.emplace_back(text.substr(from, at - from));
    pieces.emplace_back(text.substr(from));
    return pieces;
}

int StringUtils::countOf(Text text, Text part, bool caseSensitive) {
    return static_cast<int>(placesOf(text, part, caseSensitive).size());
}

std::string StringUtils::remove(Text text, Text part, bool caseSensitive) {
    std::string result;
    size_t copied = 0;
    for (size_t at : placesOf(text, part, caseSensitive)) {
        result += text.substr(copied, at - copied);
        copied = at + part.size();
    }
    return result += text.substr(copied);
}

std::vector<size_t> StringUtils::getCharAllIndex(Text text, Text character) {
    return placesOf(text, character);
}

std::string StringUtils::afterFirst(Text text, Text separator) {
    const size_t at = text.find(separator);
    return at == Text::npos ? "" : std::string(text.substr(at + separator.size()));
}

std::string StringUtils::afterLast(Text text, Text separator) {
    const size_t at = text.rfind(separator);
    return at == Text::npos ? "" : std::string(text.substr(at + separator.size()));
}

std::string StringUtils::beforeFirst(Text text, Text separator) {
    const size_t at = text.find(separator);
    return at == Text::npos ? "" : std::string(text.substr(0, at));
}

std::string StringUtils::beforeLast(Text text, Text separator) {
    const size_t at = text.rfind(separator);
    return at == Text::npos ? "" : std::string(text.substr(0, at));
}

std::string StringUtils::between(Text text, Text start, Text end) {
    return beforeFirst(afterFirst(text, start), end);
}

std::string StringUtils::addStringSameChar(Text text, Text character, int count, int side) {
    const std::string filling = repeated(character, count);
    return side == 0 ? std::string(text) + filling : filling + std::string(text);
}

std::string StringUtils::padLeft(Text text, Text pad, size_t length) {
    return padding(text, pad, length) + std::string(text);
}

std::string StringUtils::padRight(Text text, Text pad, size_t length) {
    return std::string(text) + padding(text, pad, length);
}

std::string StringUtils::truncate(Text text, uint32_t length, Text suffix) {
    const uint32_t room = length - static_cast<uint32_t>(unitsOf(suffix));
    if (unitsOf(text) <= room) return std::string(text);
    Text cut = cutToUnits(text, room);
    if (!isBlank(text[cut.size()])) {
        // Inside a word: the whole word goes, or the blanks before it.
        const auto drop = [&](bool (*of)(char)) {
            const size_t before = cut.size();
            while (!cut.empty() && of(cut.back())) cut.remove_suffix(1);
            return cut.size() < before;
        };
        drop(isWord) || drop(isBlank);
        drop(isBlank);
    }
    return std::string(cut) += suffix;
}

std::vector<std::string> StringUtils::block(Text text, size_t length, Text delimiter) {
    std::vector<std::string> pieces;
    if (delimiter.empty() || !contains(text, delimiter)) return pieces;
    while (!text.empty()) {
        Text piece = cutToUnits(text, std::max<size_t>(length, 2)); // at least one character
        const size_t last = piece.rfind(delimiter);
        if (last != Text::npos) piece = piece.substr(0, last + delimiter.size());
        pieces.emplace_back(piece);
        text.remove_prefix(piece.size());
    }
    return pieces;
}

std::string StringUtils::capitalize(Text text, bool all) {
    std::string result = trimLeft(text);
    for (size_t i = 0; i < result.size() && (all || i == 0); ++i)
        if (i == 0 || !isWord(result[i - 1])) result[i] = g_ascii_toupper(result[i]);
    return result;
}

std::string StringUtils::properCase(Text text) {
    std::string result = toLowerCase(text);
    const size_t sentence = std::min(result.find_first_not_of(".?;!"), result.size());
    const size_t end = std::min(result.find_first_of(".?;!", sentence), result.size());
    const auto first = std::find_if(result.begin() + sentence, result.begin() + end,
                                    [](char c) { return g_ascii_isalpha(c); });
    if (first != result.begin() + end) *first = g_ascii_toupper(*first);
    return replace(result, "\\bi\\b", "I", "");
}

std::string StringUtils::swapCase(Text text) {
    std::string result(text);
    for (char& c : result) c = g_ascii_islower(c) ? g_ascii_toupper(c) : g_ascii_tolower(c);
    return result;
}

std::string StringUtils::quote(Text text) {
    std::string result = "\"";
    for (char c : text) {
        switch (c) {
        case '\\':
            result += "\\\\";
            break;
        case '\r':
            result += "\\r";
            break;
        case '\n':
            result += "\\n";
            break;
        case '"':
            result += "\\\"";
            break;
        default:
            result += c;
        }
    }
    return result + '"';
}

std::string StringUtils::reverse(Text text) {
    std::string result;
    for (size_t end = text.size(); end > 0;) {
        const size_t begin = characterBefore(text, end);
        result += text.substr(begin, end - begin);
        end = begin;
    }
    return result;
}

std::string StringUtils::reverseWords(Text text) {
    std::vector<Text> words = wordsOf(text);
    return joined({words.rbegin(), words.rend()});
}

int StringUtils::wordCount(Text text) {
    int count = 0;
    for (size_t i = 0; i < text.size(); ++i) count += isWord(text[i]) && (i == 0 || !isWord(text[i - 1]));
    return count;
}

int StringUtils::editDistance(Text first, Text second) {
    const std::vector<uint32_t> a = charactersOf(first), b = charactersOf(second);
    std::vector<int> row(b.size() + 1);
    std::iota(row.begin(), row.end(), 0);
    for (size_t i = 1; i <= a.size(); ++i) {
        int diagonal = row[0]++;
        for (size_t j = 1; j <= b.size(); ++j) {
            const int changed = diagonal + (a[i - 1] != b[j - 1]);
            diagonal = row[j];
            row[j] = std::min({row[j] + 1, row[j - 1] + 1, changed});
        }
    }
    return row.back();
}

double StringUtils::similarity(Text a, Text b) {
    const size_t longer = std::max(charactersOf(a).size(), charactersOf(b).size());
    return longer ? (1 - static_cast<double>(editDistance(a, b)) / static_cast<double>(longer)) * 100 : 100;
}

Point StringUtils::parsePoint(Text text) {
    const auto integer = [](const std::string& part) {
        int number = 0;
        const std::string digits = trimLeft(part);
        std::from_chars(digits.data(), digits.data() + digits.size(), number);
        return number;
    };
    const size_t comma = std::min(text.find(','), text.size());
    return {double(integer(std::string(text.substr(0, comma)))), double(integer(afterFirst(text, ",")))};
}

} // namespace platform
