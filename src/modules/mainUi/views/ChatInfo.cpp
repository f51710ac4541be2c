/*
 * Builds a row from a chat button and a masked text area. An appended line goes through ChatLogic
 * into the text field, whose CHANGE event then shifts the text within its window. A timer hides
 * the text area but leaves the button, and show or a new line makes the text visible again.
 */
#include "modules/mainUi/views/ChatInfo.h"

#include "modules/chat/ChatLogic.h"
#include "widgets/BadgeButtons.h"
#include "widgets/Faces.h"

namespace modules::mainUi {

namespace {

constexpr int keptLines = 3;
constexpr int64_t INTERVAL = 10'000; // milliseconds until the text is hidden
constexpr double lineSpacing = 2, padding = 6;

} // namespace

void ChatInfo::construct() {
    SlidingRow::construct();
    const Layout layout = Layout("mainUi")["chat"];
    Area rest = area();
    const auto button = slider_->add<ChatButton>();
    button->setName("chatButton");
    button->setNumId(stores::MsgInfoItems::INFO_CHAT_MAIN);
    // cutRight takes the button's strip off rest, so the text area made below gets only what
    // remains.
    place(button).centre(rest.cutRight(button->width(), layout.gap()));

    platform::TextFormat format;
    format.colour = colours::white;
    format.size = layout.number("fontSize");
    format.leading = lineSpacing;
    textArea_ = slider_->add<UiPage>(rest);
    textArea_->setName("chatLine");
    textArea_->setTouchable(false);
    textArea_->setTouchChildren(false);
    textArea_->add<Background>("ChatLineBg", rest.width, rest.height);
    text_ = textArea_->add<UiRichTextField>(rest.width - 2 * padding, format, 0, keptLines);
    text_->setX(padding);
    text_->setFilters(UiUtils::stroke());
    useChatSprites(*text_);
    // The window holds whole lines, so that no sliver of an older one shows at its top.
    const double lineHeight = make<UiLabel>(" ", colours::white, format.size)->textHeight() + lineSpacing;
    // A height of 70 with lines of 22 gives 3 whole lines: shown is 66 and top is 2. A text 88
    // high then moves up by 22, while one of 44 stays at top.
    const double shown = std::floor(rest.height / lineHeight) * lineHeight, top = halved(rest.height - shown);
    const auto window = UiUtils::getShapeRect(rest.width, shown);
    window->setY(top);
    textArea_->addChild(window);
    text_->setMask(window);

    // The view follows the newest line.
    text_->on(events::CHANGE, this,
              [this, top, shown](Event&) { text_->setY(top + std::min(0.0, shown - text_->getHeight())); });
    button->onClick(this, [] { net::raise(UiEvent::MSG_CHAT_DISPLAY); });
    restartCountdown();
}

void ChatInfo::show() {
    SlidingRow::show();
    textArea_->setVisible(true);
    restartCountdown();
}

void ChatInfo::append(const stores::ChatOutputVo& line) {
    // A line without a value is dropped before it can bring hidden text back.
    if (!line.value) return;
    textArea_->setVisible(true);
    chat::ChatLogic::appendLine(*text_, line);
}

void ChatInfo::restartCountdown() {
    // An earlier timer left running would hide the text before the new interval is over.
    platform::clock().cancel(countdown_);
    countdown_ = platform::clock().after(INTERVAL, this, [this] { textArea_->setVisible(false); });
}

} // namespace modules::mainUi
