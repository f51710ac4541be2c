#include "modules/chat/views/ChatOutput.h"

#include "modules/chat/ChatLogic.h"
#include "ui/Input.h"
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

    // A line that comes meanwhile would move another link below the finger.
    scroller_->on(Input::press(), this, [this](Event& press) {
        if (static_cast<platform::PointerEvent&>(press).id <= 1) held_ = true;
    });
    scroller_->on(UiScroll::STOPPED, this, [this](Event&) {
        held_ = false;
        for (const auto& line : std::exchange(waiting_, {})) append(*line);
    });
    text_->on(events::LINK, this, [this](Event& event) {
        const auto link = stores::ChatLink::parse(static_cast<platform::LinkEvent&>(event).text);
        if (link) linkTapped(*link, *text_);
    });
}

void ChatOutput::append(const stores::ChatOutputVo& line) {
    if (held_)
        waiting_.emplace_back(&line);
    else
        ChatLogic::appendLine(*text_, line);
}

void ChatOutput::showHistory(int32_t channel) {
    text_->clear();
    waiting_.clear();
    const auto* const lines = stores::ChatCommonData::getInstance().getChatVoByChannel(channel);
    if (!lines) return text_->setText(""); // lets the scroller forget the old height
    for (size_t i = lines->size() - std::min(lines->size(), linesShown); i < lines->size(); ++i)
        ChatLogic::appendLine(*text_, *(*lines)[i]);
}

} // namespace modules::chat
