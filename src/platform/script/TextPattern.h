// A text as a script writes it: "text" for the whole of what is shown, containing "text" for a part.
#pragma once

#include "platform/script/Line.h"

namespace platform::script {

// Lengthens the texts of samples, and does not count when they are compared.
inline constexpr std::string_view filler = "槑";

// Without blanks at its ends, and with one space for every run of blanks and line breaks within.
std::string plainText(std::string_view text);

class TextPattern {
public:
    static bool comesNext(const Line& line);
    explicit TextPattern(Line& line);

    // Texts are compared as plainText() gives them. A whole line of a text counts as the whole.
    bool fits(std::string_view text) const;
    std::string shown() const;

private:
    bool partly_;
    std::string text_;
};

} // namespace platform::script
