#include "modules/chat/views/ChatOutput.h"

#include "modules/chat/ChatLogic.h"
#include "widgets/Faces.h"

namespace modules::chat {

namespace {

constexpr size_t linesShown = 30;
constexpr double scrollBarRoom = 8;

} // namespace

void ChatOutput::construct() {
    UiPage::construct();
    text_ =
        make<UiRichTextField>(area().width - scrollBarRoom, ChatLogic::getChatFormat(), 0, int(linesShown));
    useChatSprites(*text_);
    text_->setText(""); // or the scroller would take touches over the height of all 30 lines
    scroller_ = add<UiVScroll>(text_, area().width, area().height);
    scroller_->isAutoScroll = true;

    text_->on(events::LINK, this, [this](Event& event) {
        const auto link = stores::ChatLink::parse(static_cast<platform::LinkEvent&>(event).text);
        if (link) linkTapped(*link, *text_);
    });
}

void ChatOutput::append(const stores::ChatOutputVo& line) {
    ChatLogic::appendLine(*text_, line);
}

void ChatOutput::showHistory(int32_t channel) {
    text_->clear();
    const auto* const lines = stores::ChatCommonData::getInstance().getChatVoByChannel(channel);
    if (!lines) return text_->setText(""); // lets the scroller forget the old height
    for (size_t i = lines->size() - std::min(lines->size(), linesShown); i < lines->size(); ++i)
        append(*(*lines)[i]);
}

} // namespace modules::chat
