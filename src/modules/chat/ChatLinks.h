// The links of chat lines: how those to the hero's belongings are written, and what a tap on a link does.
#pragma once

#include "modules/chat/InputLogic.h"

#include <optional>

namespace net {
struct PetCardVo;
}
namespace platform {
class DisplayObject;
}

namespace modules::chat::ChatLinks {

// Empty when the hero has no such item, or the tables lack its type.
std::optional<InputLink> toItem(int32_t itemId);
InputLink toCard(const net::PetCardVo& card);

// Boxes and menus are placed at the anchor. `itemBox` is the SuspendeBoxType for items. Returns true when the
// link has led into another window.
bool follow(const stores::ChatLink& link, platform::DisplayObject& anchor, uint32_t itemBox);

} // namespace modules::chat::ChatLinks
