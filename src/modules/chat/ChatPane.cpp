/*
 * Lays out a background, a chat button in the bottom right corner and a ChatOutput in the space
 * that is left, then connects the button and the tapped links. The output exists only after
 * construct(), so no line may be appended before that.
 */
#include "modules/chat/ChatPane.h"

#include "modules/chat/ChatLinks.h"
#include "modules/chat/views/ChatOutput.h"
#include "widgets/BadgeButtons.h"
#include "widgets/SuspendeBoxVo.h"

namespace modules::chat {

using stores::LinkConstType;

ChatPane::ChatPane(const Area& area) : UiPage(area) {}

// Defined here because the header only declares ChatOutput, and releasing the Ref needs the full
// type.
ChatPane::~ChatPane() = default;

void ChatPane::construct() {
    constexpr double margin = 10;
    UiPage::construct();
    place(add<Background>("SubBg9")).fill(area());
    const auto open = add<ChatButton>();
    Area rest = area().inset(margin);
    place(open).right(rest).bottom(rest);
    rest.cutRight(open->width(), margin);
    output_ = add<ChatOutput>(rest);

    open->onClick(this, [] { net::raise(UiEvent::MSG_CHAT_DISPLAY); });
    // The result of follow() can be ignored, as it is true only for links to rooms, which do not
    // pass this test.
    output_->linkTapped.on(this, [](const stores::ChatLink& link, DisplayObject& anchor) {
        if (link.kind == LinkConstType::ITEM_LINK_TYPE || link.kind == LinkConstType::ROLE_LINK_TYPE)
            ChatLinks::follow(link, anchor, SuspendeBoxType::CHAT_ITEM);
    });
}

void ChatPane::append(const stores::ChatOutputVo& line) {
    output_->append(line);
}

} // namespace modules::chat
