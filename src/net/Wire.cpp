#include "net/Wire.h"

namespace net {

void Wire::skip(size_t count) {
    if (out_)
        out_->paddedText({}, count);
    else
        in_.skip(count);
}

void Wire::text(std::string& field, size_t width) {
    if (out_)
        out_->paddedText(field, width);
    else
        field = in_.paddedText(width);
}

void Wire::raw(std::string& field, size_t length) {
    if (out_)
        out_->text(std::string_view(field).substr(0, length));
    else
        field = in_.text(length);
}

} // namespace net
