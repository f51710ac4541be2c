#include "platform/text/Markup.h"

#include "platform/core/Numbers.h"
#include "platform/text/Utf8.h"
#include "platform/utils/StringUtils.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <cmath>
#include <optional>

namespace platform {

namespace {

constexpr size_t longestTag = 2048; // a longer one is text
constexpr size_t mostOpenTags = 64; // more within each other have no effect
constexpr size_t mostLinks = 1024;  // the rest is shown without a link
constexpr double largestSize = 256;

bool isLetter(char c) {
    return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z');
}
bool isBlank(char c) {
    return c == ' ' || c == '\t' || c == '\n' || c == '\r';
}

class Parser {
public:
    Parser(std::string_view markup, const TextStyle& base) : in_(markup), base_(base), style_(base) {}

    StyledText parse() {
        out_.text.reserve(in_.size());
        while (at_ < in_.size()) {
            const char c = in_[at_];
            if ((c == '<' && tag()) || (c == '&' && entity())) continue;
            const size_t end = std::min(in_.find_first_of("<&", at_ + 1), in_.size());
            put(in_.substr(at_, end - at_));
            at_ = end;
        }
        endRun();
        if (out_.runs.empty()) out_.runs.push_back({0, style_, link_});
        return std::move(out_);
    }

private:
    // What one open tag changes.
    struct Open {
        std::string name;
        std::optional<double> size;
        std::optional<uint32_t> colour;
        int link = -1;
    };

    void put(std::string_view text) {
        if (paragraphEnded_) out_.text += '\n';
        paragraphEnded_ = false;
        out_.text += text;
    }

    void endRun() {
        const size_t begin = out_.runs.empty() ? 0 : out_.runs.back().end, end = out_.text.size();
        if (end == begin) return;
        if (!out_.runs.empty() && out_.runs.back().style == style_ && out_.runs.back().link == link_)
            out_.runs.back().end = end;
        else
            out_.runs.push_back({end, style_, link_});
    }

    void restyle() {
        endRun();
        style_ = base_;
        link_ = -1;
        for (const Open& open : open_) {
            if (open.name == "b") style_.bold = true;
            if (open.name == "i") style_.italic = true;
            if (open.name == "u") style_.underline = true;
            if (open.size) style_.size = *open.size;
            if (open.colour) style_.colour = *open.colour;
            if (open.name == "a") link_ = open.link;
        }
    }

    // Takes the tag that begins here; false when it is only a "<".
    bool tag() {
        const std::string_view rest = in_.substr(at_, longestTag);
        size_t i = 1;
        const bool closing = i < rest.size() && rest[i] == '/';
        if (closing) ++i;
        const bool other = i < rest.size() && (rest[i] == '!' || rest[i] == '?');
        if (!other && !(i < rest.size() && isLetter(rest[i]))) return false;
        const size_t nameBegin = i;
        while (i < rest.size() && !isBlank(rest[i]) && rest[i] != '>' && rest[i] != '/') ++i;
        const std::string name = StringUtils::toLowerCase(rest.substr(nameBegin, i - nameBegin));
        Open open{name, {}, {}, -1};
        while (true) {
            while (i < rest.size() && (isBlank(rest[i]) || rest[i] == '/')) ++i;
            if (i >= rest.size()) return false; // never closed
            if (rest[i] == '>') break;
            const size_t attributeBegin = i;
            while (i < rest.size() && !isBlank(rest[i]) && rest[i] != '=' && rest[i] != '>') ++i;
            const std::string_view attribute = rest.substr(attributeBegin, i - attributeBegin);
            while (i < rest.size() && isBlank(rest[i])) ++i;
            if (i >= rest.size() || rest[i] != '=') continue;
            ++i;
            while (i < rest.size() && isBlank(rest[i])) ++i;
            if (i >= rest.size()) return false;
            std::string_view value;
            if (rest[i] == '\'' || rest[i] == '"') {
                const size_t end = rest.find(rest[i], i + 1);
                if (end == rest.npos) return false;
                value = rest.substr(i + 1, end - i - 1);
                i = end + 1;
            } else {
                const size_t begin = i;
                while (i < rest.size() && !isBlank(rest[i]) && rest[i] != '>') ++i;
                value = rest.substr(begin, i - begin);
            }
            if (!closing) take(open, StringUtils::toLowerCase(attribute), value);
        }
        at_ += i + 1;
        if (!other) apply(std::move(open), closing);
        return true;
    }

    void take(Open& open, const std::string& attribute, std::string_view value) {
        if (open.name == "font" && attribute == "color") {
            open.colour = parseColour(value) & 0xFFFFFF;
        } else if (open.name == "font" && attribute == "size") {
            const double size = parseNumber(value);
            if (size >= 1) open.size = std::floor(std::min(size, largestSize));
        } else if (open.name == "a" && attribute == "href") {
            // Links only raise events: an address from outside is no link.
            constexpr std::string_view kind = "event:";
            if (StringUtils::toLowerCase(value.substr(0, kind.size())) != kind ||
                out_.links.size() >= mostLinks)
                return;
            open.link = static_cast<int>(out_.links.size());
            out_.links.push_back(plain(value.substr(kind.size())));
        }
    }

    void apply(Open open, bool closing) {
        if (open.name == "br") {
            put("\n");
        } else if (open.name == "p") {
            paragraphEnded_ = !out_.text.empty() && out_.text.back() != '\n';
        } else if (!closing) {
            static constexpr std::array known{"font", "b", "i", "u", "a"};
            if (std::find(known.begin(), known.end(), open.name) == known.end()) return;
            if (open_.size() >= mostOpenTags) return;
            open_.push_back(std::move(open));
            restyle();
        } else {
            const auto last = std::find_if(open_.rbegin(), open_.rend(),
                                           [&](const Open& o) { return o.name == open.name; });
            if (last == open_.rend()) return;
            open_.erase(std::next(last).base());
            restyle();
        }
    }

    // The character that an entity at the start of a text names, and the entity's length; 0: none.
    static uint32_t entityAt(std::string_view text, size_t& length) {
        const size_t end = text.substr(0, 12).find(';');
        if (end == text.npos || end < 2) return 0;
        length = end + 1;
        std::string_view name = text.substr(1, end - 1);
        if (name[0] == '#') {
            const bool hex = name.size() > 1 && (name[1] == 'x' || name[1] == 'X');
            name.remove_prefix(hex ? 2 : 1);
            uint32_t c = 0;
            const auto read = std::from_chars(name.data(), name.data() + name.size(), c, hex ? 16 : 10);
            return read.ec == std::errc() && read.ptr == name.data() + name.size() ? c : 0;
        }
        static constexpr std::pair<std::string_view, uint32_t> named[] = {
            {"lt", '<'}, {"gt", '>'}, {"amp", '&'}, {"quot", '"'}, {"apos", '\''}, {"nbsp", 0xA0}};
        for (const auto& [known, c] : named)
            if (name == known) return c;
        return 0;
    }

    bool entity() {
        size_t length = 0;
        const uint32_t c = entityAt(in_.substr(at_), length);
        if (!c) return false;
        std::string text;
        appendCharacter(text, c);
        put(text);
        at_ += length;
        return true;
    }

    // An attribute's value with its entities read.
    static std::string plain(std::string_view value) {
        std::string text;
        for (size_t i = 0; i < value.size();) {
            size_t length = 0;
            const uint32_t c = value[i] == '&' ? entityAt(value.substr(i), length) : 0;
            if (c)
                appendCharacter(text, c);
            else
                text += value[i];
            i += c ? length : 1;
        }
        return text;
    }

    std::string_view in_;
    size_t at_ = 0;
    const TextStyle base_;
    TextStyle style_;
    int link_ = -1;
    bool paragraphEnded_ = false;
    std::vector<Open> open_;
    StyledText out_;
};

} // namespace

StyledText parseMarkup(std::string_view markup, const TextStyle& base) {
    return Parser(markup, base).parse();
}

std::string escapeMarkup(std::string_view text) {
    std::string safe;
    safe.reserve(text.size());
    for (const char c : text) {
        switch (c) {
        case '<':
            safe += "&lt;";
            break;
        case '>':
            safe += "&gt;";
            break;
        case '&':
            safe += "&amp;";
            break;
        case '"':
            safe += "&quot;";
            break;
        case '\'':
            safe += "&apos;";
            break;
        default:
            safe += c;
        }
    }
    return safe;
}

std::string coloured(std::string_view colour, std::string_view markup) {
    std::string text = "<font color='";
    return text.append(colour).append("'>").append(markup).append("</font>");
}

} // namespace platform
