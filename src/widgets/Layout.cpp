/*
 * Reads a window's layout values and lets the current interface style override them. Numbers,
 * colours and font sizes go through one text lookup, which tries the styled forms before the plain
 * one. Each step into a section extends the path that the error message shows.
 */
#include "widgets/Layout.h"

#include "config/Config.h"
#include "config/UiConfig.h"
#include "platform/core/Log.h"
#include "platform/core/Numbers.h"

namespace widgets {

using namespace platform;
using config::Config;
using config::Element;
using config::UiConfig;

Layout::Layout(std::string_view window)
    : Layout(config::WindowsConfig::configXML()[window], std::string(window)) {}

// The plain section is returned unchecked, so a missing one is not logged here.
Layout Layout::operator[](std::string_view section) const {
    const std::string path = path_ + "/" + std::string(section);
    for (const Element& found : {element_.styled(section), element_[UiConfig::getStyle()][section]})
        if (found) return {found, path};
    return {element_[section], path};
}

// An empty value counts as missing and falls through to the next form. The final "0" gives the
// callers something to parse.
std::string Layout::text(std::string_view name) const {
    const std::string& style = UiConfig::getStyle();
    std::string value = element_.text(std::string(name) + style);
    if (value.empty()) value = element_[style].text(name);
    if (value.empty()) value = element_.text(name);
    if (!value.empty()) return value;
    logError("layout value missing in resources/windows: " + path_ + "/" + std::string(name));
    return "0";
}

double Layout::number(std::string_view name) const {
    return parseNumber(text(name));
}

// The mask keeps the lower 24 bits: 0xffff8a00 becomes 0xff8a00.
uint32_t Layout::colour(std::string_view name) const {
    return parseColour(text(name)) & 0xffffff;
}

uint32_t Layout::fontSize(std::string_view name) const {
    return UiConfig::getFontSize(toUint(number(name)));
}

ui::Area Layout::stageShare(std::string_view width, std::string_view height) const {
    return widgets::stageShare(number(width), number(height));
}

ui::Area stageArea() {
    return {0, 0, double(Config::STAGEWIDTH), double(Config::STAGEHEIGHT)};
}

// On a stage of 1000 by 600, fractions of 0.8 and 0.5 give a centred area of 800 by 300.
ui::Area stageShare(double width, double height) {
    return stageArea().centred(Config::STAGEWIDTH * width, Config::STAGEHEIGHT * height);
}

} // namespace widgets
