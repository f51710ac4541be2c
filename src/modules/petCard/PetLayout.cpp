/*
 * Builds title bars, notes and dividers from the shared sizes. The two add methods shrink the
 * caller's area, so calls in sequence stack downwards; the line functions leave the area as it is.
 */
#include "modules/petCard/PetLayout.h"

#include "widgets/Panels.h"

namespace modules::petCard {

Ref<UiLabel> PetLayout::addTitle(UiPage& page, Area& rest, const std::string& text, bool red) const {
    // With a title size of 20 and a gap of 6 the bar is 32 high, and another 6 stay free below it.
    const Area bar = rest.cutTop(titleSize + 2 * gap(), gap());
    return addTitleBar(page, bar, text,
                       red ? TitleStyle{"TitleBgRed", colours::yellow, titleSize}
                           : TitleStyle{.size = titleSize});
}

Ref<UiLabel> PetLayout::addNote(UiPage& page, Area& rest, const std::string& text, uint32_t colour) const {
    const auto label = page.add<UiLabel>(text, colour, noteSize);
    place(label).centre(rest.cutTop(noteSize + gap()));
    return label;
}

Ref<Background> addLineAbove(UiPage& page, const Area& area) {
    const auto line = page.add<Background>("LineH");
    place(line).fillX(area).above(area);
    return line;
}

void addLineLeftOf(UiPage& page, const Area& area) {
    const auto line = page.add<Background>("LineVertical");
    // Keeps the picture's own width and stretches only the height.
    place(line).size(line->width(), area.height).leftOf(area).top(area);
}

} // namespace modules::petCard
