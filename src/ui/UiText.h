// The text fields of the interface: a text field of the platform with the usual settings for each purpose.
#pragma once

#include "platform/text/TextField.h"

namespace ui {

using platform::TextAlign;

// What labels and text areas have in common.
class UiText : public platform::TextField {
public:
    // If the whole markup has one colour or size, later texts keep it.
    void setHtmlText(std::string_view markup) override;
    void setTextColor(uint32_t rgb);
    void setTextSize(double size);

protected:
    UiText(double size, uint32_t colour, TextAlign align = TextAlign::left);
    virtual void keptChanged() = 0;
    platform::TextFormat kept_;
};

// One line that takes no touches. Without an alignment it is as wide as its text; with one it keeps its width
// and aligns the text in it. A new colour or size also applies to the current text.
class UiLabel : public UiText {
public:
    explicit UiLabel(std::string text = "", uint32_t colour = 0xFFFFFF, double size = 24,
                     std::optional<TextAlign> align = {});
    void construct() override;

    void setText(std::string_view text) override;
    void setHtmlText(std::string_view markup) override;
    void setRoom(double width) override;
    // The point that stays in place when the text changes: 0 the left end, 0.5 the centre, 1 the right end.
    void setAnchor(double fraction) { anchor_ = fraction; }
    double anchor() const { return anchor_; }

protected:
    void keptChanged() override { applyFormat(kept_); }

private:
    double anchorOffset() const { return anchor_ > 0 ? std::floor(width() * anchor_) : 0; }

    double anchor_ = 0;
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

// Wrapped text of a fixed width, as high as it needs to be. A new colour or size applies to later texts only.
class UiTextArea : public UiText {
public:
    explicit UiTextArea(double size = 24, uint32_t colour = 0xFFFFFF);

protected:
    void keptChanged() override { setFormat(kept_); }
};

// A single-line input field.
class UiInput : public platform::TextField {
public:
    explicit UiInput(double width, uint32_t colour = 0xFFFFFF, double size = 24, std::string_view text = "");
};

} // namespace ui
