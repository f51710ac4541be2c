/*
 * Lays the text out whole and uncovers it through a mask, so that nothing reflows while it is
 * typed. Each tick of the timer has typeNext() add one character's box to the mask. complete()
 * ends this, after the last character or when called from outside, and then tells completed.
 */
#include "modules/theater/views/TypedText.h"

namespace modules::theater {

TypedText::TypedText(double width, std::string_view markup, int64_t millisecondsEach)
    : text_(make<Paragraph>(width, markup, colours::white, fontSize(24))), interval_(millisecondsEach) {}

void TypedText::construct() {
    UiPage::construct();
    addChild(text_);
    typed_ = add<platform::Shape>();
    text_->setMask(typed_);
    timer_ = platform::clock().every(interval_, this, [this] { typeNext(); });
}

void TypedText::typeNext() {
    const std::string& text = text_->text();
    if (offset_ >= text.size()) return complete();
    if (const auto box = text_->characterBox(offset_)) {
        typed_->graphics().beginFill(0);
        typed_->graphics().drawRect(box->x, box->y, std::ceil(box->width), box->height);
        typed_->graphics().endFill();
    }
    // Steps over UTF-8 continuation bytes: a three-byte Chinese character moves offset_ on by 3 in
    // one tick.
    do ++offset_;
    while (offset_ < text.size() && (text[offset_] & 0xc0) == 0x80);
}

void TypedText::complete() {
    // isTyping() looks at timer_ alone, so the cancelled timer has to read 0 from here on.
    platform::clock().cancel(timer_);
    text_->setMask(nullptr);
    drop(typed_);
    completed();
}

} // namespace modules::theater
