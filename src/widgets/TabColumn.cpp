/*
 * Makes a column of tabs that all take the width of the widest label, and places it at the area's
 * corner.
 */
#include "widgets/TabColumn.h"

#include "ui/Place.h"
#include "widgets/Texts.h"

namespace widgets {

using Buttons = std::vector<platform::Ref<ui::UiTabButton>>;

static constexpr double gap = 4;

static Buttons buttonsOfOneSize(const std::vector<std::string>& labels, double room) {
    constexpr double heightInLetters = 3;
    Buttons buttons;
    double width = 0;
    for (const std::string& label : labels) {
        buttons.push_back(platform::make<BlueTabButton1>(label, fontSize()));
        width = std::max(width, buttons.back()->width());
    }
    // Each tab gives up one gap from its share of the room. With 300 pixels and an 18 pixel font,
    // five tabs get min(54, 60 - 4) = 54, six get min(54, 50 - 4) = 46.
    const double height = std::min(heightInLetters * fontSize(), std::floor(room / labels.size()) - gap);
    for (const auto& button : buttons) ui::place(button).size(width, height);
    return buttons;
}

TabColumn::TabColumn(const ui::Area& area, const std::vector<std::string>& labels)
    : UiTabButtons(buttonsOfOneSize(labels, area.height), gap, ui::UiFrameworkConfig::DIR_V) {
    moveTo(area.x, area.y);
}

} // namespace widgets
