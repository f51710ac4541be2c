// The server's numbered hints to the player: refusals, notices, the start of an activity.
#pragma once

#include "net/messages/ChatMessages.h"

namespace modules::game {

void gameHintCommand(platform::Ref<net::GameHintVo> hint);

} // namespace modules::game
