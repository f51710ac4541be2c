// A small view of the running chat, for windows in which the player waits: a sweep, a dungeon's room.
#pragma once

#include "ui/UiPage.h"

namespace stores {
struct ChatOutputVo;
}

namespace modules::chat {

class ChatOutput;

// Its button opens the chat window. Of the links it follows those to items and players.
class ChatPane final : public ui::UiPage {
public:
    explicit ChatPane(const ui::Area& area);
    ~ChatPane() override;
    void construct() override;

    // The owner passes on the lines of UiEvent::MSG_CHAT_APP.
    void append(const stores::ChatOutputVo& line);

private:
    platform::Ref<ChatOutput> output_;
};

} // namespace modules::chat
