// The commands through which every chat line passes: they format it, store it and announce it to the views.
#pragma once

namespace framework {
class Application;
}

namespace modules::chat {

// For lines that arrive (MSG_CHAT_INFO, a ChatReceiveVo) and for the echo of the hero's own
// (MSG_CHAT_INFO_SELF, a boxed ChatSendVo).
void addMsgCommands(framework::Application& application);

} // namespace modules::chat
