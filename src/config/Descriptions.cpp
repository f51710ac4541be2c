/*
 * Fills the numbered placeholders of a text in one pass and colours the numbers shown.
 */
#include "config/Descriptions.h"

#include "platform/core/Numbers.h"

namespace config {

std::string fillPlaceholders(std::string_view text,
                             const std::function<std::string(int32_t number, int32_t index)>& value) {
    std::string filled;
    int32_t index = 0;
    for (size_t from = 0;;) {
        const size_t start = text.find('@', from);
        const size_t end = start == text.npos ? text.npos : text.find('@', start + 1);
        // An "@" without a partner stays in the text as it is.
        if (end == text.npos) return filled.append(text.substr(from));
        filled += text.substr(from, start - from);

        std::string_view inside = text.substr(start + 1, end - start - 1);
        // Only the first run of digits counts: "x12y3" is cut to "12y3" here and to "12" below.
        // Without digits nothing is left, and the placeholder vanishes but still uses up an index.
        inside.remove_prefix(std::min(inside.find_first_of("0123456789"), inside.size()));
        inside = inside.substr(0, inside.find_first_not_of("0123456789"));
        ++index;
        if (!inside.empty()) filled += value(platform::toInt(platform::parseNumber(inside)), index);
        from = end + 1;
    }
}

static std::string green(const std::string& text) {
    return "<font color=\"#00ff00\">" + text + "</font>";
}

std::string shownValue(double value) {
    return green(platform::numberText(value));
}

std::string shownStep(double step) {
    // A step of 0 gets a plus too; a negative one brings its own sign.
    return green((step >= 0 ? "+" : "") + platform::numberText(step));
}

} // namespace config
