// What the player does in an editable text field: caret, keys and typed text.
#pragma once

#include "platform/core/Clock.h"
#include "platform/display/Stage.h"

#include <string>

namespace platform {

class TextField;

class TextEditor {
public:
    explicit TextEditor(TextField& field);

    bool enabled = false;
    bool multiline = false;
    size_t maxChars = 0;
    std::string allowed;

    void setCaret(size_t offset);
    // How far the text is pushed aside to keep the caret in view.
    Point scroll() const { return scroll_; }
    void draw(Painter& painter) const; // the caret, in the layout's coordinates
    void textSet();                    // by the program

private:
    void press(PointerEvent& event);
    void focus(bool in);
    void key(KeyEvent& event);
    void type(std::string_view text);
    void replace(size_t begin, size_t end, std::string_view text);
    bool allows(uint32_t character) const;
    void moved();

    TextField& field_;
    size_t caret_ = 0;
    Point scroll_;
    Clock::Timer blink_ = 0;
    bool focused_ = false, lit_ = false;
};

} // namespace platform
