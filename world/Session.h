// The short answers that a client waits for after its login: the clock, skills, saved settings, counters.
#pragma once

#include "world/GameServer.h"

namespace world {

void answerSession(GameServer& server);

} // namespace world
