/*
 * Splits a line of a script into words in the constructor and then hands them out from the front.
 * What a method takes is gone, so callers must ask in the order in which the words are written,
 * and requireEnd refuses what is left over. Keywords are split by the same constructor, which lets
 * take compare several words at once.
 */
#include "platform/script/Line.h"

#include <algorithm>
#include <charconv>
#include <cmath>

namespace platform::script {

namespace {

constexpr std::string_view blanks = " \t\r";

// Takes the text that begins with a quote from the front of `rest`.
std::string takeQuoted(std::string_view& rest) {
    std::string text;
    size_t i = 1;
    for (; i < rest.size() && rest[i] != '"'; ++i) {
        // A backslash keeps the next character as it is, so a quote or a backslash can stand in a
        // text; there are no other escapes, and \n gives a plain n.
        if (rest[i] == '\\' && i + 1 < rest.size()) ++i;
        text += rest[i];
    }
    if (i == rest.size()) throw Failure("a text does not end");
    rest.remove_prefix(i + 1);
    return text;
}

Word takeWord(std::string_view& rest) {
    Word word;
    // An equals sign ends a key only if it comes before any quote or blank and is not the first
    // character: name="a b" has the key name, while "a=b" and =b have none.
    const size_t sign = rest.find_first_of("=\" \t\r");
    if (sign != rest.npos && sign > 0 && rest[sign] == '=') {
        word.key = rest.substr(0, sign);
        rest.remove_prefix(sign + 1);
    }
    word.quoted = rest.starts_with('"');
    if (word.quoted) {
        word.text = takeQuoted(rest);
    } else {
        word.text = rest.substr(0, rest.find_first_of(blanks));
        rest.remove_prefix(word.text.size());
    }
    return word;
}

} // namespace

std::string Word::shown() const {
    return (key.empty() ? "" : key + "=") + (quoted ? "\"" + text + "\"" : text);
}

int64_t Word::number() const {
    int64_t value = 0;
    const char* const end = text.data() + text.size();
    const auto read = std::from_chars(text.data(), end, value);
    // A number too large for 64 bits sets the error; in 12px the reading stops before the end.
    // Both fail, as does an empty text.
    if (read.ec != std::errc() || read.ptr != end) throw Failure(shown() + " is no whole number");
    return value;
}

Line::Line(std::string_view text) {
    while (true) {
        text.remove_prefix(std::min(text.find_first_not_of(blanks), text.size()));
        // A # begins a comment only where a word could begin; a#b is one word.
        if (text.empty() || text.front() == '#') return;
        words_.push_back(takeWord(text));
    }
}

Word Line::word(std::string_view what) {
    if (atEnd()) throw Failure(std::string(what) + " is missing");
    const Word word = words_.front();
    words_.pop_front();
    return word;
}

bool Line::take(std::string_view keywords) {
    const Line wanted(keywords);
    const size_t count = wanted.words_.size();
    if (words_.size() < count) return false;
    // Words are compared as written, so "to" in quotes is a text and not the keyword. Nothing is
    // removed before all have matched, which leaves the line whole for the caller's next attempt.
    for (size_t i = 0; i < count; ++i)
        if (words_[i].shown() != wanted.words_[i].text) return false;
    words_.erase(words_.begin(), words_.begin() + count);
    return true;
}

void Line::require(std::string_view keywords) {
    if (!take(keywords)) throw Failure("\"" + std::string(keywords) + "\" is missing");
}

void Line::requireEnd() const {
    if (!atEnd()) throw Failure(peek()->shown() + " is one word too many");
}

int64_t Line::duration() {
    const Word given = word("a time");
    double count = 0;
    char unit[4] = "";
    // Both a number and a unit are needed: 1.5s gives 1500, and a bare 500 fails.
    if (std::sscanf(given.text.c_str(), "%lf%3s", &count, unit) == 2 && count >= 0)
        for (const auto& [name, length] : {std::pair{"ms", 1}, {"s", 1000}, {"min", 60000}})
            if (std::string_view(unit) == name) return std::llround(count * length);
    throw Failure(given.shown() + " is no time such as 500ms, 2s or 1min");
}

int64_t Line::durationAfter(std::string_view keyword, int64_t otherwise) {
    return take(keyword) ? duration() : otherwise;
}

std::vector<Word> Line::fields() {
    std::vector<Word> fields;
    while (!atEnd() && !peek()->key.empty()) fields.push_back(word("a field"));
    return fields;
}

} // namespace platform::script
