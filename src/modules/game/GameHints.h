// The server's numbered hints to the player: refusals, notices, the start of an activity.
#pragma once

#include "framework/SimpleCommand.h"

namespace modules::game {

struct GameHintCommand final : framework::SimpleCommand {
    void execute(const framework::Value& data) override; // GameHintVo
};

} // namespace modules::game
