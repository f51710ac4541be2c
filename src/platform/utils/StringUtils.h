// Work on texts, and the markup that chat, notices and windows show. Positions are those of std::string;
// lengths and distances count 16-bit units, as the game's limits do.
#pragma once

#include "platform/display/Geometry.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace platform {

struct StringUtils {
    StringUtils() = delete;
    using Text = std::string_view;

    // Markup. Texts go in as they are, so that markup can be nested: what a player or a server wrote goes
    // through escapeMarkup() first.
    static std::string htmlColor(Text text, uint32_t colour, bool bold = false, int size = 0);
    // A click raises the link event with the event text, which needs no escaping.
    static std::string htmlLink(Text text, uint32_t colour, Text event, bool bold = false, int size = 0);
    // Colours every match of a word, which is a pattern.
    static std::string replaceColor(Text text, Text word, uint32_t colour = 0xff0000, int size = 12);
    static std::string stripTags(Text text);

    // Replaces the matches of a regular expression: all of them with the flag "g", else the first. "i"
    // ignores case. Search words from outside are no patterns: escapePattern() them.
    static std::string replace(Text text, Text pattern, Text replacement, Text flags = "g");
    static std::string escapePattern(Text text);

    // Puts a text in the place of the first mark, if there is one.
    static void fill(std::string& text, Text mark, Text with);

    static std::string toLowerCase(Text text); // of the Latin letters

    static std::string trim(Text text);
    static std::string trimLeft(Text text);
    static std::string trimRight(Text text);
    static std::string removeExtraWhitespace(Text text);
    static bool isEmpty(Text text) { return text.empty(); }
    static bool hasText(Text text);   // anything but blanks
    static bool isNumeric(Text text); // -3.5, .5 and 1e5 are numbers, 1. is none

    static bool contains(Text text, Text part) { return text.find(part) != Text::npos; }
    static bool beginsWith(Text text, Text prefix) { return text.starts_with(prefix); }
    static bool endsWith(Text text, Text suffix) { return text.ends_with(suffix); }
    // The pieces between separators; an empty text is one empty piece.
    static std::vector<std::string> split(Text text, Text separator);
    static int countOf(Text text, Text part, bool caseSensitive = true);
    static std::string remove(Text text, Text part, bool caseSensitive = true);
    static std::vector<size_t> getCharAllIndex(Text text, Text character);
    // The part before or after a separator; empty when it does not occur.
    static std::string afterFirst(Text text, Text separator);
    static std::string afterLast(Text text, Text separator);
    static std::string beforeFirst(Text text, Text separator);
    static std::string beforeLast(Text text, Text separator);
    static std::string between(Text text, Text start, Text end);

    static std::string addStringSameChar(Text text, Text character, int count, int side = 0 /* 1: before */);
    static std::string padLeft(Text text, Text pad, size_t length); // to at least that length
    static std::string padRight(Text text, Text pad, size_t length);
    // Cuts to a length that includes the suffix, between words where it can.
    static std::string truncate(Text text, uint32_t length, Text suffix = "...");
    // Cuts into pieces of at most a length, each ending with the delimiter.
    static std::vector<std::string> block(Text text, size_t length, Text delimiter = ".");

    static std::string capitalize(Text text, bool all = false); // the first word, or all
    static std::string properCase(Text text);
    static std::string swapCase(Text text);
    static std::string quote(Text text);
    static std::string reverse(Text text);
    static std::string reverseWords(Text text);
    static int wordCount(Text text);

    // How many characters have to be added, dropped or changed to turn one text into the other.
    static int editDistance(Text a, Text b);
    static double similarity(Text a, Text b); // percent
    static Point parsePoint(Text text);       // from "x,y"
};

} // namespace platform
