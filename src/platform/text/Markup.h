// The small markup of the game's texts: <font color= size=>, <b>, <i>, <u>, <br>, <p>, <a href='event:…'>,
// entities. Anything else is shown without its tags; nothing is ever loaded or opened because of markup.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace platform {

// How a stretch of text looks.
struct TextStyle {
    double size = 12;
    uint32_t colour = 0;
    bool bold = false, italic = false, underline = false;
    bool operator==(const TextStyle&) const = default;
};

// A text and the looks of its parts, in order and without gaps. A part begins where the one before it ends.
struct StyledText {
    struct Run {
        size_t end; // byte offset in the text
        TextStyle style;
        int link; // index in `links`, -1: none
        bool operator==(const Run&) const = default;
    };
    std::string text;
    std::vector<Run> runs;
    std::vector<std::string> links; // what follows "event:"
};

// Reads markup of any origin: what is not understood is shown as text, and reading always ends.
StyledText parseMarkup(std::string_view markup, const TextStyle& base);

// Makes a text that a player or a server wrote show as it stands within markup.
std::string escapeMarkup(std::string_view text);
// Markup in a colour, as "#ff0000".
std::string coloured(std::string_view colour, std::string_view markup);

} // namespace platform
