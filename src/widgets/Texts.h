// The usual colours and sizes of text, and labels that are made from markup.
#pragma once

#include "config/UiConfig.h"
#include "ui/UiText.h"

namespace widgets {

namespace colours {
inline constexpr uint32_t white = 0xffffff, grey = 0x999999, black = 0x000000, red = 0xff0000,
                          green = 0x00ff00, yellow = 0xffff00, cyan = 0x00fff0, title = 0xffe9b0;
} // namespace colours

// Pixels on this screen for a nominal font size. Without an argument: the size of ordinary text.
inline uint32_t fontSize(uint32_t nominal = 18) {
    return config::UiConfig::getFontSize(nominal);
}

// What a row needs for so many lines of a size in pixels, which may be more than its layout says on a dense
// screen.
inline double linesHeight(double lines, double size) {
    constexpr double lineHeight = 1.15;
    return std::ceil(lines * size * lineHeight);
}

// Markup that shows a plain text in a colour. The text is escaped, so it may be a player's name.
std::string inColour(uint32_t rgb, std::string_view text);

// One line of markup. setHtmlText() changes it.
class MarkupLabel : public ui::UiLabel {
public:
    explicit MarkupLabel(std::string markup = "", uint32_t colour = colours::white, double size = fontSize())
        : UiLabel("", colour, size), markup_(std::move(markup)) {}
    void construct() override;
    // Text outside of tags always has the label's own colour and size, whatever was shown before.
    void setHtmlText(std::string_view markup) override;

private:
    std::string markup_;
};

// Markup that wraps at a width and is as high as it needs to be. Only its links take touches.
class Paragraph : public ui::UiTextArea {
public:
    explicit Paragraph(double width, std::string_view markup = "", uint32_t colour = colours::white,
                       double size = fontSize());
    void setHtmlText(std::string_view markup) final;
};

} // namespace widgets
