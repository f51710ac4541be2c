// The server's numbered hints to the player: refusals, notices, the start of an activity.
#pragma once

#include "framework/SimpleCommand.h"
#include "modules/netActions/CodeHandlers.h"
#include "net/messages/ChatMessages.h"

namespace modules::netActions {

struct GameHints {
    GameHints() = delete;

    // By hint code. The listeners run before any event is raised for the hint.
    inline static CodeHandlers<const net::GameHintVo&> handlers;
};

struct GameHintCommand final : framework::SimpleCommand {
    void execute(const framework::Value& data) override; // GameHintVo
};

} // namespace modules::netActions
