// The menus of things to do with another player, which open at a tap on his name.
#pragma once

#include "modules/social/PlayerActions.h"

#include <cstdint>
#include <string>

namespace platform {
class DisplayObject;
}

namespace modules::chat::MenuLogic {

using Player = social::OtherPlayer;

// The list of the mentorship pages that a row stands in.
enum class MentorList { bonds = 1, teachers = 2, disciples = 3 };

// The menu is placed at the anchor. That of the chat has the player's name as its title.
void alterMiniMenuWindow(const Player& player, platform::DisplayObject* anchor);
void showMentorMiniMenu(const Player& player, platform::DisplayObject* anchor, std::string title,
                        MentorList list);

void inviteDisciple(const Player& player);

} // namespace modules::chat::MenuLogic
