// Lets players without a client talk.
#pragma once

#include "platform/data/Value.h"

namespace world {

class Player;

// The markup has a "{f}" for each of the faces.
void sayToWorld(Player& speaker, std::string_view markup, platform::List faces = {});

} // namespace world
