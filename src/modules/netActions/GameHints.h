// The server's short words to the player: a refusal, a notice, the beginning of an activity. They come as
// numbers.
#pragma once

#include "framework/SimpleCommand.h"
#include "modules/netActions/CodeHandlers.h"
#include "net/messages/ChatMessages.h"

namespace modules::netActions {

struct GameHints {
    GameHints() = delete;

    // For features whose state changes with a hint. They are told before anybody hears of it as an event.
    static CodeHandlers<const net::GameHintVo&>& handlers();
};

struct GameHintCommand final : framework::SimpleCommand {
    void execute(const framework::Value& data) override; // GameHintVo
};

} // namespace modules::netActions
