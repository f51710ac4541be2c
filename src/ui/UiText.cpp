#include "ui/UiText.h"

namespace ui {

using namespace platform;

namespace {
TextFormat formatOf(double size, uint32_t colour, TextAlign align = TextAlign::left) {
    return {{size, colour}, align};
}
} // namespace

UiLabel::UiLabel(std::string text, uint32_t colour, double size, std::optional<TextAlign> align)
    : TextField(formatOf(size, colour, align.value_or(TextAlign::left))),
      kept_(format()),
      first_(std::move(text)),
      aligned_(align.has_value()) {
    setTouchable(false);
    setAutoSize(!aligned_);
}

void UiLabel::construct() {
    TextField::construct();
    setText(first_);
    first_ = {};
}

void UiLabel::setText(std::string_view text) {
    TextField::setText(text);
    if (aligned_) setHeight(textHeight() + 3);
}

void UiLabel::setHtmlText(std::string_view markup) {
    TextField::setHtmlText(markup);
    setFormat(commonFormat());
}

void UiLabel::setTextColor(uint32_t rgb) {
    kept_.colour = rgb;
    applyFormat(kept_);
}

void UiLabel::setTextSize(double size) {
    kept_.size = size;
    applyFormat(kept_);
}

UiTextArea::UiTextArea(double size, uint32_t colour) : TextField(formatOf(size, colour)), kept_(format()) {
    setWordWrap(true);
}

void UiTextArea::setHtmlText(std::string_view markup) {
    TextField::setHtmlText(markup);
    setFormat(commonFormat());
}

void UiTextArea::setTextColor(uint32_t rgb) {
    kept_.colour = rgb;
    setFormat(kept_);
}

void UiTextArea::setTextSize(double size) {
    kept_.size = size;
    setFormat(kept_);
}

UiInput::UiInput(double width, uint32_t colour, double size, std::string_view text)
    : TextField(formatOf(size, colour)) {
    setAutoSize(false);
    TextField::setWidth(width);
    setEditable(true);
    TextField::setText(text);
}

} // namespace ui
