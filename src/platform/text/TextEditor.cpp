#include "platform/text/TextEditor.h"

#include "platform/Runtime.h"
#include "platform/display/Painter.h"
#include "platform/text/TextField.h"
#include "platform/text/Utf8.h"

#include <SDL_keycode.h>

namespace platform {

namespace {
constexpr int64_t blinkTime = 500;
}

TextEditor::TextEditor(TextField& field) : field_(field) {
    const auto listen = [&](std::string_view type, auto handler) {
        field.on(type, &field, [this, handler](Event& event) {
            if (enabled) handler(event);
        });
    };
    listen(events::MOUSE_DOWN, [this](Event& e) { press(static_cast<PointerEvent&>(e)); });
    listen(events::KEY_DOWN, [this](Event& e) { key(static_cast<KeyEvent&>(e)); });
    listen(events::TEXT_INPUT, [this](Event& e) { type(static_cast<TextEvent&>(e).text); });
    listen(events::FOCUS_IN, [this](Event&) { focus(true); });
    field.on(events::FOCUS_OUT, &field, [this](Event&) { focus(false); });
}

void TextEditor::focus(bool in) {
    if (focused_ == in) return;
    focused_ = in;
    clock().cancel(blink_);
    if (in)
        blink_ = clock().every(blinkTime, &field_, [this] {
            lit_ = !lit_;
            field_.redraw();
        });
    moved();
    runtime().showKeyboard(in);
}

void TextEditor::setCaret(size_t offset) {
    caret_ = std::min(offset, field_.text().size());
    if (field_.stage()) field_.stage()->setFocus(&field_);
    moved();
}

void TextEditor::textSet() {
    caret_ = field_.text().size();
    moved();
}

void TextEditor::press(PointerEvent& event) {
    if (focused_) runtime().showKeyboard(true); // the player may have put it away
    setCaret(field_.layout().gapAt(event.in(field_)-field_.origin()));
}

// Shows the caret at once, and the part of the text in which it stands.
void TextEditor::moved() {
    lit_ = true;
    const Rect box = field_.contentBounds();
    const double width = box.width - 2 * TextField::margin, height = box.height - 2 * TextField::margin;
    if (!focused_ && !multiline) {
        scroll_ = {};
    } else {
        const Rect caret = field_.layout().caretBox(caret_);
        const auto follow = [](double scroll, double begin, double end, double text, double room) {
            if (text <= room) return 0.0;
            scroll = std::min(std::max(scroll, end - room), begin); // a caret may be taller than the room
            return std::clamp(scroll, 0.0, text - room);
        };
        // The caret itself wants a place behind the last character.
        scroll_.x =
            field_.wordWrap() ? 0 : follow(scroll_.x, caret.x, caret.x + 2, field_.textWidth() + 2, width);
        scroll_.y = follow(scroll_.y, caret.y, caret.bottom(), field_.textHeight(), height);
        // Not the whole field: an iPhone would push the first lines of a high one out of the screen.
        const Rect line{box.x, caret.y - scroll_.y, box.width, caret.height + 2 * TextField::margin};
        if (focused_) runtime().writeAt(field_.stageMatrix().apply(line));
    }
    field_.redraw();
}

bool TextEditor::allows(uint32_t character) const {
    if (character < ' ' || character == 0x7F) return character == '\n' && multiline;
    if (allowed.empty()) return true;
    for (size_t i = 0; i < allowed.size();) {
        const uint32_t first = nextCharacter(allowed, i);
        uint32_t last = first;
        if (i + 1 < allowed.size() && allowed[i] == '-') last = nextCharacter(allowed, ++i);
        if (character >= first && character <= last) return true;
    }
    return false;
}

void TextEditor::replace(size_t begin, size_t end, std::string_view text) {
    std::string whole = field_.text();
    whole.replace(begin, end - begin, text);
    StyledText content{std::move(whole), {field_.content_.runs.front()}, {}};
    content.runs[0] = {content.text.size(), content.runs[0].style, -1};
    const size_t caret = begin + text.size();
    field_.set(std::move(content));
    caret_ = caret;
    moved();
    field_.dispatch(events::CHANGE);
}

void TextEditor::type(std::string_view text) {
    std::string taken;
    size_t units = field_.length();
    for (size_t i = 0; i < text.size();) {
        const size_t begin = i;
        const uint32_t character = nextCharacter(text, i);
        if (!allows(character)) continue;
        units += character > 0xFFFF ? 2 : 1;
        if (maxChars && units > maxChars) break;
        taken += text.substr(begin, i - begin);
    }
    if (!taken.empty()) replace(caret_, caret_, taken);
}

void TextEditor::key(KeyEvent& event) {
    const std::string& text = field_.text();
    const auto behind = [&] {
        size_t next = caret_;
        if (next < text.size()) nextCharacter(text, next);
        return next;
    };
    const auto line = [&](int direction) {
        const Rect caret = field_.layout().caretBox(caret_);
        return field_.layout().gapAt({caret.x, caret.y + caret.height * (direction + 0.5)});
    };
    switch (event.key) {
    case SDLK_BACKSPACE:
        if (caret_ > 0) replace(characterBefore(text, caret_), caret_, "");
        break;
    case SDLK_DELETE:
        if (caret_ < text.size()) replace(caret_, behind(), "");
        break;
    case SDLK_LEFT:
        setCaret(characterBefore(text, caret_));
        break;
    case SDLK_RIGHT:
        setCaret(behind());
        break;
    case SDLK_UP:
        if (multiline) setCaret(line(-1));
        break;
    case SDLK_DOWN:
        if (multiline) setCaret(line(1));
        break;
    case SDLK_HOME:
        setCaret(0);
        break;
    case SDLK_END:
        setCaret(text.size());
        break;
    case SDLK_RETURN:
    case SDLK_KP_ENTER:
        if (multiline)
            type("\n");
        else if (field_.stage())
            field_.stage()->setFocus(nullptr);
        break;
    default:
        return; // somebody else's key
    }
    event.stopPropagation();
}

void TextEditor::draw(Painter& painter) const {
    if (!focused_ || !lit_) return;
    const Rect caret = field_.layout().caretBox(caret_);
    painter.fill({caret.x, caret.y, 1.5, caret.height}, field_.format().colour, 1);
}

} // namespace platform
