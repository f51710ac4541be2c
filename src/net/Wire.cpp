#include "net/Wire.h"

namespace net {

// Leaves out the beginning of a character at the end, where a server has cut the text.
static std::string withoutRest(std::string text) {
    const size_t last = platform::characterBefore(text, text.size());
    size_t end = last;
    const bool isWhole = platform::nextCharacter(text, end) != 0xFFFD || end > last + 1;
    return isWhole ? text : text.substr(0, last);
}

void Wire::skip(size_t count) {
    if (out_)
        out_->paddedText({}, count);
    else
        in_.skip(count);
}

void Wire::text(std::string& field, size_t width) {
    if (out_)
        out_->paddedText(platform::cutToBytes(field, width), width);
    else
        field = withoutRest(in_.paddedText(width));
}

void Wire::raw(std::string& field, size_t length) {
    if (out_)
        out_->text(std::string_view(field).substr(0, length));
    else
        field = in_.text(length);
}

} // namespace net
