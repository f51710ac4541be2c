// The answers and notices that share one message, told apart by an action code. Their effects on the scene
// are handled here; other features listen to their own codes.
#pragma once

#include "framework/SimpleCommand.h"
#include "modules/netActions/CodeHandlers.h"
#include "net/messages/SmallActionMessages.h"

namespace modules::netActions {

struct SmallActions {
    SmallActions() = delete;

    // By action code. The listeners run before any event is raised for the answer.
    inline static CodeHandlers<const net::PlayerSmallActionReceiveVo&> handlers;
    // The answer to net::runScript, by script number: the result (1 is a failure), and the whole answer.
    // Its parameter 0 is the script's number; what the script answers begins with parameter 1.
    inline static CodeHandlers<int32_t, const net::PlayerSmallActionReceiveVo&> scripts;
};

// A record that a store can keep, for a listener that was only lent the answer.
platform::Ref<net::PlayerSmallActionReceiveVo> copyOf(const net::PlayerSmallActionReceiveVo& answer);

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
