// Fields that show a number. A tap opens the number pad, which is the only way to change it.
//
//     count_ = add<InputLabel>(260, "数量:", NumberStyle{.size = 18}, NumberQuestion{.max = 99});
//     count_->setNumFun = {this, &SellPage::onCount};
#pragma once

#include "ui/UiText.h"
#include "widgets/Background.h"
#include "widgets/InputNumberRender.h"

namespace widgets {

struct NumberStyle {
    uint32_t colour = 0xffeb65;
    uint32_t size = 30; // nominal
};

class NumberField : public ui::UiPage {
public:
    void construct() override;

    NumberQuestion pad;                     // the title, the limits and the starting number for the next tap
    platform::Callback<uint32_t> setNumFun; // told each confirmed number

    uint32_t value() const { return value_; }
    void setValue(uint32_t value); // also the number that the pad starts from
    // Shows a text in place of the number; the value stays.
    void setLabel(std::string_view text) { number_->setText(text); }
    virtual void setEnabled(bool flag) { enabled_ = flag; }

protected:
    NumberField(double width, const NumberStyle& style, NumberQuestion question);
    static NumberQuestion usualLimits() { return {.max = 999}; }

    double width_;
    NumberStyle style_;
    platform::Ref<Background> background_;
    platform::Ref<ui::UiLabel> number_;

private:
    void openPad();

    uint32_t value_ = 0;
    bool enabled_ = true;
};

// The number alone, centred.
class SimpleInputLabel : public NumberField {
public:
    explicit SimpleInputLabel(double width, const NumberStyle& style = {},
                              NumberQuestion question = usualLimits())
        : NumberField(width, style, std::move(question)) {}
    void construct() override;
};

// A caption, then the field with a pencil button at its right end.
class InputLabel : public NumberField {
public:
    explicit InputLabel(double width, std::string caption = "", const NumberStyle& style = {},
                        NumberQuestion question = usualLimits());
    void construct() override;

    void setTxt(std::string_view caption);
    void setEnabled(bool flag) override;

private:
    void layOut();

    platform::Ref<ui::UiLabel> caption_;
    platform::Ref<ui::UiButton> button_;
};

} // namespace widgets
