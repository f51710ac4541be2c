// The short markers that stand for faces, items and cards in the chat's input: "{05}", "[0:name]",
// "(1:name)".
#pragma once

#include "platform/data/Value.h"
#include "stores/ChatLink.h"

#include <span>

namespace modules::chat {

// What a marker refers to by its index.
struct InputLink {
    stores::ChatLink link;
    uint32_t colour = 0xffffff;
};

namespace InputLogic {

std::string addFace(uint32_t face);
std::string addItem(size_t index, std::string_view name);
std::string addPetCard(size_t index, std::string_view name);
size_t getFaceNum(std::string_view text);

struct Input {
    std::string markup; // "{f}" for each face, and a link for each marker
    platform::List faces;
};
// Whatever is no face code, or no marker of an entry of its kind, stays as it is, but a typed "{f}" goes.
Input getInput(std::string_view text, std::span<const InputLink> links);

} // namespace InputLogic

} // namespace modules::chat
