// A tappable link in a chat line. It is sent as text: its kind and its fields, joined by "_". A name may
// contain "_" too, so the fields are counted from the end.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace stores {

struct LinkConstType {
    static constexpr std::string_view ITEM_LINK_TYPE = "1"; // owner, item id, item type
    static constexpr std::string_view ROLE_LINK_TYPE = "2"; // role id
    // owner, position, level, experience, star, 7, 8, 9, 10, HP, MP, attack, defence, card type
    static constexpr std::string_view PET_LINK_TYPE = "3";
    static constexpr std::string_view MOUNT_LINK_TYPE = "4";       // four unused numbers, quality
    static constexpr std::string_view MULTIPLAYER_LINK_TYPE = "5"; // no name; room id, dungeon id
};

struct ChatLink {
    std::string kind, name;
    std::vector<int32_t> numbers; // as listed above

    std::string text() const;
    // Empty unless the text is a complete link of a known kind. Links come from other clients and may be bad.
    static std::optional<ChatLink> parse(std::string_view text);
};

} // namespace stores
