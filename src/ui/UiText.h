// The text fields of the interface: a text field of the platform with the usual settings for each purpose.
#pragma once

#include "platform/text/TextField.h"

namespace ui {

using platform::TextAlign;

// One line that takes no touches. Without an alignment it is as wide as its text; with one it keeps its width
// and places the text in it.
class UiLabel : public platform::TextField {
public:
    explicit UiLabel(std::string text = "", uint32_t colour = 0xFFFFFF, double size = 24,
                     std::optional<TextAlign> align = {});
    void construct() override;

    // With an alignment, the height follows.
    void setText(std::string_view text) override;
    // The looks that the whole text has in common hold for plain texts that follow.
    void setHtmlText(std::string_view markup) override;
    // Colour or size of the whole text, now and later.
    virtual void setTextColor(uint32_t rgb);
    virtual void setTextSize(double size);

protected:
    platform::TextFormat kept_;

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

// Wrapped text of a fixed width, as high as it needs to be.
class UiTextArea : public platform::TextField {
public:
    explicit UiTextArea(double size = 24, uint32_t colour = 0xFFFFFF);

    void setHtmlText(std::string_view markup) override;
    // For texts that are set from now on.
    virtual void setTextColor(uint32_t rgb);
    virtual void setTextSize(double size);

private:
    platform::TextFormat kept_;
};

// A line that the player writes in.
class UiInput : public platform::TextField {
public:
    explicit UiInput(double width, uint32_t colour = 0xFFFFFF, double size = 24, std::string_view text = "");
};

} // namespace ui
