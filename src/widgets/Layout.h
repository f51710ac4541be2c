// The layout values of a window, from its file in resources/windows. A missing value is logged as an error.
//
//     <hall gap="10"><signIn gap="8" titleSizeSmall="20" titleSizeLarge="24"/></hall>
//
//     const Layout layout("hall", "signIn");
//     layout.fontSize("titleSize");
//
// A value may differ by interface style. "titleSize" is looked for as "titleSizeSmall", then in a child
// <Small>, then under its plain name. Sections are found in the same way.
#pragma once

#include "config/Element.h"
#include "ui/Area.h"

namespace widgets {

class Layout {
public:
    explicit Layout(std::string_view window);
    Layout(std::string_view window, std::string_view section) : Layout(Layout(window)[section]) {}
    Layout operator[](std::string_view section) const;

    double number(std::string_view name) const;
    double gap() const { return number("gap"); }
    uint32_t colour(std::string_view name = "fontColor") const;
    // The file holds the nominal size; this is the size in pixels on this screen.
    uint32_t fontSize(std::string_view name = "fontSize") const;
    // The centre of the stage, with two values as fractions of its width and height.
    ui::Area stageShare(std::string_view width = "scaleW", std::string_view height = "scaleH") const;

private:
    Layout(config::Element element, std::string path) : element_(element), path_(std::move(path)) {}
    std::string text(std::string_view name) const;

    config::Element element_;
    std::string path_; // for error messages
};

ui::Area stageArea();
// The centre of the stage, with fractions of its width and height.
ui::Area stageShare(double width, double height);

} // namespace widgets
