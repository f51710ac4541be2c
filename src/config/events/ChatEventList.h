// What other features ask of the chat.
#pragma once

#include "framework/Event.h"

#include <string>

namespace config {

using framework::Event;

struct ChatEventList {
    static constexpr Event<std::string> OPEN_PRIVATE_CHAT{"open_private_chat"};   // the other player's name
    static constexpr Event<std::string> CHAT_INSERT_USEFUL{"chat_insert_useful"}; // the phrase to insert
};

} // namespace config
