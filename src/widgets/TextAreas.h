// Long texts: a block that scrolls, and the tutorial's bubble.
#pragma once

#include "ui/UiScroll.h"
#include "ui/UiText.h"

namespace widgets {

// Markup that scrolls within a window of a given size, perhaps with a row of prizes below it.
class UiVScrollTextArea : public ui::UiVScroll {
public:
    // The font size is a nominal one. The prizes take touches only if `touchable` is set.
    UiVScrollTextArea(double width, double height, uint32_t fontSize = 24, bool touchable = false);
    void construct() override;

    void setText(std::string_view markup); // a new text begins at its top
    // Each prize is "type*amount". Does nothing if prizes are already shown.
    void setPrizes(const std::vector<std::string>& prizes);
    void clearPrizes();
    void setMaskSize(double width, double height) override;
    ui::UiTextArea& textArea() { return *text_; }
    void dispose(bool flag = false) override;

private:
    void placeParts();
    std::string markup_;
    platform::Ref<ui::UiTextArea> text_;
    platform::Ref<ui::UiPage> prizes_;
    bool touchable_;
};

// The tutorial's bubble. It is as large as its text, which breaks only at explicit line breaks.
class GuideText : public ui::UiPage {
public:
    void construct() override;
    void setText(std::string_view markup);

private:
    platform::Ref<platform::NineSlice> bubble_;
    platform::Ref<ui::UiLabel> label_;
};

} // namespace widgets
