/*
 * Shows a number in a framed field and lets a click open the number pad to replace it. The value,
 * the label and the pad's starting number are kept in step by setValue(), which the pad's answer
 * goes through as well. The subclasses add the layout, and need construct() to have run before
 * their parts can be changed.
 */
#include "widgets/InputLabels.h"

#include "platform/display/Stage.h"
#include "ui/Place.h"
#include "widgets/Buttons.h"
#include "widgets/Texts.h"

namespace widgets {

using namespace platform;
using namespace ui;

static constexpr double padding = 5;

NumberField::NumberField(double width, const NumberStyle& style, NumberQuestion question)
    : pad(std::move(question)), width_(width), style_(style) {}

void NumberField::construct() {
    UiPage::construct();
    background_ = add<Background>("SubBg9");
    number_ = add<UiLabel>("", style_.colour, fontSize(style_.size));
    setValue(pad.defaultNum);
    on(events::CLICK, this, &NumberField::openPad);
}

// Doesn't call setNumFun, so code can set the number without being told of its own change.
void NumberField::setValue(uint32_t value) {
    value_ = pad.defaultNum = value;
    setLabel(std::to_string(value));
}

void NumberField::openPad() {
    if (!enabled_) return;
    askNumber(this, pad, [this](uint32_t value) {
        if (!enabled_) return; // disabled while the pad was up
        setValue(value);
        // Comes after setValue(), so the listener already reads the new number from value().
        setNumFun(value);
    });
}

void SimpleInputLabel::construct() {
    NumberField::construct();
    background_->setSize(width_, number_->height() + 2 * padding);
    place(number_).centre(background_);
}

InputLabel::InputLabel(double width, std::string caption, const NumberStyle& style, NumberQuestion question)
    : NumberField(width, style, std::move(question)),
      caption_(make<UiLabel>(std::move(caption), style.colour, fontSize(style.size))) {}

void InputLabel::construct() {
    NumberField::construct();
    addChild(caption_);
    button_ = add<InputButton>();
    layOut();
}

void InputLabel::setTxt(std::string_view caption) {
    caption_->setText(caption);
    layOut();
}

// The button is created in construct(), so this must not be called earlier.
void InputLabel::setEnabled(bool flag) {
    NumberField::setEnabled(flag);
    button_->setEnabled(flag);
}

// The caption takes its width from the field's: with a total of 260 and a caption of 60, the
// background starts at x 60 and is 200 wide. A new caption therefore needs a new layout.
void InputLabel::layOut() {
    constexpr double rowMargins = 6;
    const double height = std::max(number_->height(), button_->height()) + rowMargins;
    place(background_).fill({caption_->width(), 0, width_ - caption_->width(), height});
    place(caption_).centreY(background_);
    place(number_).left(background_, padding).centreY(background_);
    place(button_).right(background_, padding).centreY(background_);
}

} // namespace widgets
