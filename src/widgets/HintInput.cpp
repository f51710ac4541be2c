/*
 * Keeps the placeholder as the field's real text and treats a text equal to it as empty, swapping
 * it out and back as the focus changes.
 */
#include "widgets/HintInput.h"

#include "platform/display/Stage.h"

namespace widgets {

using namespace platform;

HintInput::HintInput(double width, std::string hint, double size, bool secret)
    : UiInput(width, 0xffffff, size), hint_(std::move(hint)), secret_(secret) {}

void HintInput::construct() {
    UiInput::construct();
    on(events::FOCUS_IN, this, &HintInput::enter);
    on(events::FOCUS_OUT, this, &HintInput::leave);
    setText("");
}

void HintInput::setText(std::string_view text) {
    const bool empty = text.empty() || text == hint_;
    // The hint stays unmasked, or it could not be read in a secret field.
    setMasked(secret_ && !empty);
    setAlpha(empty ? 0.6 : 1);
    UiInput::setText(empty ? hint_ : text);
}

void HintInput::setHint(std::string hint) {
    // Compared before the hint changes; afterwards the old placeholder would pass for typed text.
    const bool shown = text() == hint_;
    hint_ = std::move(hint);
    if (shown) setText("");
}

std::string HintInput::written() const {
    return text() == hint_ ? "" : text();
}

void HintInput::enter() {
    if (text() != hint_) return;
    setMasked(secret_);
    setAlpha(1);
    // Calls the base, because the override would bring the hint back.
    UiInput::setText("");
}

void HintInput::leave() {
    left();
    if (text().empty()) setText("");
}

} // namespace widgets
