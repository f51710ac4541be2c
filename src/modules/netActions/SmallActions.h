// The answers and notices that share one message, told apart by an action code. What they mean for the world
// is done here; the rest is for the features that enter their codes.
#pragma once

#include "framework/SimpleCommand.h"
#include "modules/netActions/CodeHandlers.h"
#include "net/messages/SmallActionMessages.h"

namespace modules::netActions {

struct SmallActions {
    SmallActions() = delete;

    // By action code. They are told before anybody hears of it as an event.
    static CodeHandlers<const net::PlayerSmallActionReceiveVo&>& handlers();
    // What became of a server script that the client asked for, by its number: 1 is a failure.
    static CodeHandlers<int32_t>& scripts();
};

// The cut-scene that ScriptEvent::MSG_SCRIPT_START asks for.
struct PlotCommandVo : platform::Object {
    int32_t result = 0;
    int32_t id = 0; // of the plot
    int32_t luaId = 0;
    int32_t param1 = 0, param2 = 0, param3 = 0;
};

struct PlayerSmallActionCommand final : framework::SimpleCommand {
    void execute(const framework::Value& data) override; // PlayerSmallActionReceiveVo
};

} // namespace modules::netActions
