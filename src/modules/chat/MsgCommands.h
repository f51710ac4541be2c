// The commands through which every chat line passes: they format it, store it and announce it to the views.
#pragma once

#include <cstdint>
#include <string>

namespace framework {
class Application;
}

namespace modules::chat {

// For lines that arrive (MSG_CHAT_INFO, a ChatReceiveVo) and for the echo of the hero's own
// (MSG_CHAT_INFO_SELF, a boxed ChatSendVo).
void addMsgCommands(framework::Application& application);

// Shows markup without a speaker in the team or guild channel of this client. No message can bring such a
// line.
void announce(int32_t channel, const std::string& markup);

} // namespace modules::chat
