// What can be tapped in a chat line. It travels as the link's text: its kind and its fields, joined by "_".
// Names may hold that sign, too, so the fields are counted from the end.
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
    static constexpr std::string_view MOUNT_LINK_TYPE = "4";       // four that do not count, quality
    static constexpr std::string_view MULTIPLAYER_LINK_TYPE = "5"; // no name; room id, dungeon id
};

struct ChatLink {
    std::string kind, name;
    std::vector<int32_t> numbers; // as listed above

    std::string text() const;
    // None when the text is no link of a known kind with all its numbers: other players' programs write them.
    static std::optional<ChatLink> parse(std::string_view text);
};

} // namespace stores
