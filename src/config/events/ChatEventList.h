// What other features ask of the chat.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct ChatEventList {
    static constexpr std::string_view OPEN_PRIVATE_CHAT = "open_private_chat";   // the other player's name
    static constexpr std::string_view CHAT_INSERT_USEFUL = "chat_insert_useful"; // the phrase to insert
};

} // namespace config
