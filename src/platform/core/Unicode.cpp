/*
 * Both directions hand the whole view to Boost.Nowide as a pair of pointers, so zeros inside a
 * text are converted too.
 */
#include "platform/core/Unicode.h"

#include <boost/nowide/utf/convert.hpp>

namespace platform {

std::u16string toUtf16(std::string_view text) {
    return boost::nowide::utf::convert_string<char16_t>(text.data(), text.data() + text.size());
}

std::string toUtf8(std::u16string_view text) {
    return boost::nowide::utf::convert_string<char>(text.data(), text.data() + text.size());
}

} // namespace platform
