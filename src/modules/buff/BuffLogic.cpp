/*
 * Replaces the markers in a description by numbers of the buff. describe makes two passes over the
 * text, first for '@' with the strengths and then for '&' with the components. replaceMarkers
 * finds each pair of signs, and firstNumber reads from it the format or the key.
 */
#include "modules/buff/BuffLogic.h"

#include "config/SkillRecords.h"
#include "platform/core/Numbers.h"

#include <charconv>
#include <optional>

namespace modules::buff::BuffLogic {

namespace {

// The number in the first run of digits, of which at most `most` are read.
std::optional<uint32_t> firstNumber(std::string_view marker, size_t most = std::string_view::npos) {
    const size_t start = marker.find_first_of("0123456789");
    if (start == std::string_view::npos) return {};
    const std::string_view digits = marker.substr(start, most);
    uint32_t number = 0;
    // A number too large for uint32_t leaves the 0 from above.
    std::from_chars(digits.data(), digits.data() + digits.size(), number);
    return number;
}

// A power of 250 gives "250" for type 2 and the text of 2.5 for type 3. Without a number, or with
// another type, the marker vanishes.
std::string getDesByType(int64_t power, std::optional<uint32_t> type) {
    if (type == 1u) return "0";
    if (type == 2u) return std::to_string(power);
    if (type == 3u) return platform::numberText(double(power) / 100);
    return "";
}

// Replaces the first `count` markers, each by what `fill` makes of its content.
template <class Fill>
void replaceMarkers(std::string& text, char sign, size_t count, Fill fill) {
    for (; count > 0; --count) {
        // The search starts from the front each time, so what fill returns must not contain the
        // sign. A sign without a partner ends the loop and stays in the text.
        const size_t open = text.find(sign);
        const size_t close = open == std::string::npos ? open : text.find(sign, open + 1);
        if (close == std::string::npos) return;
        text.replace(open, close - open + 1, fill(std::string_view(text).substr(open, close - open)));
    }
}

} // namespace

std::string describe(const config::BuffVo& buff, std::string text) {
    constexpr size_t all = SIZE_MAX;
    // Cannot run past the end, since the second branch replaces at most powers.size() markers.
    auto power = buff.powers.begin();
    if (buff.powers.empty())
        replaceMarkers(text, '@', all,
                       [&](auto marker) { return getDesByType(buff.nPower, firstNumber(marker)); });
    else
        replaceMarkers(text, '@', buff.powers.size(),
                       [&](auto marker) { return getDesByType(*power++, firstNumber(marker, 1)); });
    replaceMarkers(text, '&', all, [&](auto marker) {
        const auto key = firstNumber(marker);
        return key ? std::to_string(buff.getCompValue(*key)) : "";
    });
    return text;
}

} // namespace modules::buff::BuffLogic
