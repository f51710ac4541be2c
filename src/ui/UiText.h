// The text fields of the interface: a text field of the platform with the usual settings for each purpose.
#pragma once

#include "platform/text/TextField.h"

namespace ui {

using platform::TextAlign;

// What labels and text areas have in common.
class UiText : public platform::TextField {
public:
    // The looks that the whole text has in common hold for plain texts that follow.
    void setHtmlText(std::string_view markup) override;
    virtual void setTextColor(uint32_t rgb);
    virtual void setTextSize(double size);

protected:
    UiText(double size, uint32_t colour, TextAlign align = TextAlign::left);
    virtual void keptChanged() = 0;
    platform::TextFormat kept_;
};

// One line that takes no touches. Without an alignment it is as wide as its text; with one it keeps its width
// and places the text in it. Colour and size hold for the text that is shown, too.
class UiLabel : public UiText {
public:
    explicit UiLabel(std::string text = "", uint32_t colour = 0xFFFFFF, double size = 24,
                     std::optional<TextAlign> align = {});
    void construct() override;

    void setText(std::string_view text) override;

protected:
    void keptChanged() override { applyFormat(kept_); }

private:
    std::string first_;
    bool aligned_;
};

class UiLinkLabel : public UiLabel {
public:
    template <class... Args>
    explicit UiLinkLabel(Args&&... args) : UiLabel(std::forward<Args>(args)...) {
        kept_.underline = true;
        setFormat(kept_);
    }
};

// Wrapped text of a fixed width, as high as it needs to be. Colour and size hold for texts that are set
// later.
class UiTextArea : public UiText {
public:
    explicit UiTextArea(double size = 24, uint32_t colour = 0xFFFFFF);

protected:
    void keptChanged() override { setFormat(kept_); }
};

// A line that the player writes in.
class UiInput : public platform::TextField {
public:
    explicit UiInput(double width, uint32_t colour = 0xFFFFFF, double size = 24, std::string_view text = "");
};

} // namespace ui
