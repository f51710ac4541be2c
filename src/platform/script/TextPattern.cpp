#include "platform/script/TextPattern.h"

#include <algorithm>

namespace platform::script {

// The length in bytes of the blank with which a text begins; 0 when it begins with something else.
static size_t blankAtFront(std::string_view text) {
    static constexpr std::string_view blanks[] = {" ", "\t", "\r", "\n", "\u00A0", "\u3000"};
    for (const std::string_view blank : blanks)
        if (text.starts_with(blank)) return blank.size();
    return 0;
}

std::string plainText(std::string_view text) {
    std::string plain;
    bool afterBlank = false;
    while (!text.empty()) {
        if (text.starts_with(filler)) {
            text.remove_prefix(filler.size());
            continue;
        }
        const size_t blank = blankAtFront(text);
        if (!blank && afterBlank && !plain.empty()) plain += ' ';
        if (!blank) plain += text.front();
        afterBlank = blank > 0;
        text.remove_prefix(std::max<size_t>(blank, 1));
    }
    return plain;
}

bool TextPattern::comesNext(const Line& line) {
    return line.peek() && (line.peek()->quoted || line.peek()->text == "containing");
}

TextPattern::TextPattern(Line& line) : partly_(line.take("containing")) {
    const Word word = line.word("a text");
    if (!word.quoted || !word.key.empty()) throw Failure(word.shown() + " is no text in quotes");
    text_ = plainText(word.text);
    if (partly_ && text_.empty()) throw Failure("every text contains \"\"");
}

bool TextPattern::fits(std::string_view text) const {
    if (partly_) return plainText(text).find(text_) != std::string::npos;
    if (plainText(text) == text_) return true;
    if (text_.empty()) return false;
    for (size_t begin = 0, end = 0; begin < text.size(); begin = end + 1) {
        end = std::min(text.find_first_of("\r\n", begin), text.size());
        if (plainText(text.substr(begin, end - begin)) == text_) return true;
    }
    return false;
}

std::string TextPattern::shown() const {
    return (partly_ ? "containing \"" : "\"") + text_ + "\"";
}

} // namespace platform::script
