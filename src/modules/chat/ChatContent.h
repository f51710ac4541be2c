// Turns what another player's program wrote into markup that is safe to show. The server relays such a record
// unchecked, so the markup is built anew from what it shows, and nothing of it is passed through.
#pragma once

#include "platform/data/Value.h"

#include <cstdint>
#include <string>

namespace modules::chat {

struct ChatContent {
    static constexpr size_t MAX_CHARACTERS = 160, MAX_SPRITES = 8;

    // Never fails: what is missing or malformed is left out.
    explicit ChatContent(const platform::Value& record);

    std::string name; // of the sender, as plain text
    int32_t id = 0;   // of the sender; 0 if it is no number
    // One white paragraph with coloured links to the sender's own items and cards and to rooms.
    std::string markup;
    platform::List sprites; // exactly one valid face number or clip id for each "{f}" of the markup
    std::string soundId;    // the clip among the sprites, if any
    uint32_t soundTime = 0; // its length in milliseconds
};

// A text in one line and one direction, with single blanks, and without the marks of sprites.
std::string withoutLayout(std::string_view text);

} // namespace modules::chat
