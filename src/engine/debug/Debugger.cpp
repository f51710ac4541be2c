/*
 * Builds a window from a background that serves as its handle, a masked text field and a close
 * button. The static log colours each line and passes it to add, which renders the whole list
 * again and scrolls to its end. Closing only takes the window off its parent, so lines still
 * arrive afterwards.
 */
#include "engine/debug/Debugger.h"

#include "platform/core/Log.h"
#include "platform/display/Picture.h"
#include "platform/display/Stage.h"
#include "platform/text/Markup.h"

namespace engine {

using namespace platform;

namespace {
constexpr double windowWidth = 550, windowHeight = 400, textWidth = 520, textHeight = 370, textX = 10,
                 textY = 20;
constexpr size_t mostLines = 500;
} // namespace

Debugger& Debugger::getInstance() {
    static const Ref<Debugger> instance = make<Debugger>();
    return *instance;
}

void Debugger::construct() {
    Container::construct();
    auto background = make<Container>();
    background->graphics().lineStyle(2, 0xff0000);
    background->graphics().beginFill(0xffffff);
    background->graphics().drawRoundRect(0, 0, windowWidth, windowHeight, 2, 2);
    addChild(background);
    background->on(events::MOUSE_DOWN, this, [this](Event& e) {
        const auto& press = dynamic_cast<PointerEvent&>(e);
        grip_ = press.in(*this);
        if (!stage()) return;
        // Listening on the stage keeps the drag going when the pointer leaves the background.
        stage()->on(events::MOUSE_MOVE, this, &Debugger::drag);
        stage()->on(events::MOUSE_UP, this, &Debugger::drop);
    });

    text_ = make<TextField>(TextFormat{{14, 0}});
    text_->setWordWrap(true);
    text_->setWidth(textWidth);
    text_->moveTo(textX, textY);
    auto view = make<Shape>();
    view->graphics().beginFill(0);
    view->graphics().drawRect(textX, textY, textWidth, textHeight);
    addChild(view);
    // The mask stays in place while add moves the text behind it, which is what makes the text
    // scroll.
    text_->setMask(view);
    addChild(text_);

    auto close = make<Container>();
    // A press on the letter thus counts as one on the button.
    close->setTouchChildren(false);
    close->graphics().beginFill(0xff0000);
    close->graphics().drawCircle(8, 8, 8);
    auto label = make<TextField>(TextFormat{{12, 0xffffff}});
    label->setText("X");
    label->moveTo(8 - label->width() / 2, 8 - label->height() / 2);
    close->addChild(label);
    close->setX(windowWidth - 16);
    addChild(close);
    close->on(events::CLICK, this, [this](Event&) { removeFromParent(); });
}

void Debugger::drag(PointerEvent& event) {
    if (!parent()) return;
    const Point at = event.in(*parent());
    // The grip is in the window's own units, so it is scaled to the parent's: with the pointer at
    // 300, a grip of 20 and scale 2, x becomes 260.
    moveTo(at.x - grip_.x * scaleX(), at.y - grip_.y * scaleY());
}

void Debugger::drop() {
    if (!stage()) return;
    stage()->off(events::MOUSE_MOVE, this, &Debugger::drag);
    stage()->off(events::MOUSE_UP, this, &Debugger::drop);
}

void Debugger::log(std::string_view text, int level) {
    logDebug("debugPrint = " + std::string(text));
    if (!useDebug) return;
    static constexpr const char* colours[] = {"#000000", "#0000ff", "#ff0000"};
    std::string entry;
    // Escaping keeps markup characters in the text from being read as tags. A level outside the
    // three colours adds an empty entry.
    if (level >= NORMAL && level <= NOTICE) entry = coloured(colours[level], escapeMarkup(text)) + "<br>";
    getInstance().add(std::move(entry));
}

void Debugger::add(std::string entry) {
    // Drops all lines at once, not just the oldest: the entry that finds 501 lines starts a new
    // list.
    if (logs_.size() > mostLines) clearLog();
    logs_.push_back(std::move(entry));
    std::string all;
    for (const std::string& line : logs_) all += line;
    text_->setHtmlText(all);
    // A text 470 high moves to 20 - 100 = -80; one of up to 370 stays at 20.
    text_->setY(textY - std::max(0.0, text_->height() - textHeight)); // the last line is in view
}

void Debugger::clearLog() {
    logs_.clear();
    text_->setText("");
    text_->setY(textY);
}

} // namespace engine
