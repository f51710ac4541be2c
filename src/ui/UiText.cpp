/*
 * Keeps the chosen colour and size in kept_, apart from the field's own format, and lets labels
 * and text areas decide in keptChanged() how a change is applied.
 */
#include "ui/UiText.h"

namespace ui {

using namespace platform;

UiText::UiText(double size, uint32_t colour, TextAlign align)
    : TextField({{size, colour}, align}), kept_(format()) {}

void UiText::setHtmlText(std::string_view markup) {
    TextField::setHtmlText(markup);
    setFormat(commonFormat());
}

void UiText::setTextColor(uint32_t rgb) {
    kept_.colour = rgb;
    keptChanged();
}

void UiText::setTextSize(double size) {
    kept_.size = size;
    keptChanged();
}

UiLabel::UiLabel(std::string text, uint32_t colour, double size, std::optional<TextAlign> align)
    : UiText(size, colour, align.value_or(TextAlign::left)),
      first_(std::move(text)),
      aligned_(align.has_value()) {
    setTouchable(false);
    setAutoSize(!aligned_);
}

void UiLabel::construct() {
    UiText::construct();
    // Replaces any text that was set before construct().
    setText(first_);
    first_ = {};
}

void UiLabel::setText(std::string_view text) {
    // The anchor point is found with the old width and x set back with the new one: at x 100 with
    // anchor 0.5, a width going from 80 to 50 gives 140 - 25 = 115.
    const double anchorX = x() + anchorOffset();
    UiText::setText(text);
    if (aligned_) setHeight(textHeight() + 3);
    setX(anchorX - anchorOffset());
}

void UiLabel::setHtmlText(std::string_view markup) {
    const double anchorX = x() + anchorOffset();
    UiText::setHtmlText(markup);
    setX(anchorX - anchorOffset());
}

void UiLabel::setRoom(double width) {
    const double anchorX = x() + anchorOffset();
    UiText::setRoom(width);
    setX(anchorX - anchorOffset());
}

UiTextArea::UiTextArea(double size, uint32_t colour) : UiText(size, colour) {
    setWordWrap(true);
}

UiInput::UiInput(double width, uint32_t colour, double size, std::string_view text)
    : TextField(TextFormat{{size, colour}}) {
    // Turned off before the width is set, so that the text does not decide the width.
    setAutoSize(false);
    TextField::setWidth(width);
    setEditable(true);
    TextField::setText(text);
}

} // namespace ui
