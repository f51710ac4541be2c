// The answers and notices that share one message, told apart by an action code. Their effects on the scene
// are handled here; other features listen to their own codes.
#pragma once

#include "framework/SimpleCommand.h"

namespace modules::game {

struct PlayerSmallActionCommand final : framework::SimpleCommand {
    void execute(const framework::Value& data) override; // PlayerSmallActionReceiveVo
};

} // namespace modules::game
