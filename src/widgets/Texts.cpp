/*
 * Makes coloured markup, and text objects that restore their kept format after each change of
 * markup, so that no formatting of an earlier text lingers.
 */
#include "widgets/Texts.h"

#include "platform/text/Markup.h"

#include <cstdio>

namespace widgets {

std::string inColour(uint32_t rgb, std::string_view text) {
    char colour[sizeof "#rrggbb"];
    // The mask leaves six digits, which fill the buffer exactly: 0xff00ff00 becomes #00ff00.
    std::snprintf(colour, sizeof colour, "#%06x", rgb & 0xffffff);
    return platform::coloured(colour, platform::escapeMarkup(text));
}

void MarkupLabel::construct() {
    UiLabel::construct();
    // The constructor's markup waits until here, and replaces any text set earlier.
    setHtmlText(std::exchange(markup_, {}));
}

void MarkupLabel::setHtmlText(std::string_view markup) {
    UiLabel::setHtmlText(markup);
    setFormat(kept_);
}

Paragraph::Paragraph(double width, std::string_view markup, uint32_t colour, double size)
    : UiTextArea(size, colour) {
    setWidth(width);
    setHtmlText(markup);
}

void Paragraph::setHtmlText(std::string_view markup) {
    UiTextArea::setHtmlText(markup);
    setFormat(kept_);
    setTouchable(hasLinks()); // else it would keep touches from what lies below it
}

} // namespace widgets
