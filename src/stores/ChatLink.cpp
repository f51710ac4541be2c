/*
 * Turns a link into text and back; the table of kinds tells parse() how many numbers end the text
 * and whether a name stands before them. text() writes whatever numbers it finds, so the caller
 * must supply the kind's full count for parse() to accept the result.
 */
#include "stores/ChatLink.h"

#include <charconv>
#include <utility>

namespace stores {

static constexpr struct {
    std::string_view kind;
    size_t numbers;
    bool named = true;
} kinds[] = {
    {LinkConstType::ITEM_LINK_TYPE, 3},
    {LinkConstType::ROLE_LINK_TYPE, 1},
    {LinkConstType::PET_LINK_TYPE, 14},
    {LinkConstType::MOUNT_LINK_TYPE, 5},
    {LinkConstType::MULTIPLAYER_LINK_TYPE, 2, false},
};

std::string ChatLink::text() const {
    std::string text = kind;
    if (kind != LinkConstType::MULTIPLAYER_LINK_TYPE) text += '_' + name;
    for (const int32_t number : numbers) text += '_' + std::to_string(number);
    return text;
}

std::optional<ChatLink> ChatLink::parse(std::string_view text) {
    const size_t first = text.find('_');
    if (first == text.npos) return std::nullopt;
    ChatLink link;
    link.kind = text.substr(0, first);
    text.remove_prefix(first); // what is left are fields, each after its "_"
    for (const auto& [kind, numbers, named] : kinds) {
        if (kind != link.kind) continue;
        link.numbers.resize(numbers);
        // For "1_a_b_7_20_3" this takes 3, 20 and 7 from the end and leaves "_a_b", hence the name
        // "a_b".
        for (size_t i = numbers; i-- > 0;) {
            const size_t start = text.rfind('_');
            if (start == text.npos) return std::nullopt;
            const std::string_view field = text.substr(start + 1);
            // Ids are unsigned on their way and may come from 2^31 up.
            int64_t number = 0;
            const auto [end, error] = std::from_chars(field.data(), field.data() + field.size(), number);
            if (error != std::errc() || end != field.data() + field.size()) return std::nullopt;
            // 3000000000 becomes -1294967296 here, which has the same 32 bits as the unsigned id.
            link.numbers[i] = static_cast<int32_t>(number);
            text = text.substr(0, start);
        }
        // Fails a named kind with nothing left for the name, and a nameless kind with something
        // left over.
        if (named == text.empty()) return std::nullopt;
        if (named) link.name = text.substr(1);
        return link;
    }
    return std::nullopt;
}

} // namespace stores
