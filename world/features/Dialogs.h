// What NPCs offer in their dialogs. A feature adds a choice from its own file:
//
//     addChoice(world, apothecary, {Choice::shop, "购买药品", openShop});
//
// For a choice that depends on the player, listen with world.onTalk() and call addChoice(dialog, …).
// The client shows at most four choices, and takes a lone task choice without showing the dialog.
#pragma once

#include "world/World.h"

namespace world {

struct Choice {
    enum Kind { talk = 1, handIn, inProgress, accept, transfer, shop, ask, dungeon };
    Kind kind;
    std::string label;
    World::Handler chosen;
};

void addChoice(World& world, int32_t npcType, Choice choice);
void addChoice(Dialog& dialog, Choice choice);
// Shows a further page of the dialog. "|" begins a new line.
void say(Player& player, const std::string& text, std::vector<Choice> choices = {});

} // namespace world
