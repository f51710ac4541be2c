// Long texts: a block that scrolls, and the tutorial's bubble.
#pragma once

#include "ui/UiScroll.h"
#include "ui/UiText.h"

namespace widgets {

// Markup that scrolls within a window of a given size, perhaps with a row of prizes below it.
class UiVScrollTextArea : public ui::UiVScroll {
public:
    // The size of the font is a design size. The prizes only take touches when the content does.
    UiVScrollTextArea(double width, double height, uint32_t fontSize = 24, bool touchable = false);
    void construct() override;

    void setText(std::string_view markup); // begins at its top
    // Texts of an item type, "*" and an amount. Prizes that are there already stay.
    void setPrizes(const std::vector<std::string>& prizes);
    void clearPrizes();
    void setMaskSize(double width, double height) override;
    ui::UiTextArea& textArea() { return *text_; }
    void dispose(bool flag = false) override;

private:
    void place();
    platform::Ref<ui::UiTextArea> text_;
    platform::Ref<ui::UiPage> prizes_;
    bool touchable_;
};

// As large as its text, which breaks only where it says so.
class GuideText : public ui::UiPage {
public:
    void construct() override;
    void setText(std::string_view markup);

private:
    platform::Ref<platform::NineSlice> bubble_;
    platform::Ref<ui::UiLabel> label_;
};

} // namespace widgets
