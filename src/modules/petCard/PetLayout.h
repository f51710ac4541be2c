// The layout values, title bars and dividers that the card and pearl pages share.
#pragma once

#include "widgets/View.h"

namespace modules::petCard {

struct PetLayout : Layout {
    PetLayout() : Layout("pet") {}

    const uint32_t titleSize = fontSize("titleSize"), infoSize = fontSize("infoSize"),
                   noteSize = fontSize("noteSize");
    const double barHeight = number("bar"); // of a row of buttons

    // Each cuts its place off the top of an area.
    Ref<UiLabel> addTitle(UiPage& page, Area& rest, const std::string& text, bool red = false) const;
    Ref<UiLabel> addNote(UiPage& page, Area& rest, const std::string& text, uint32_t colour) const;
};

// Dividers along an edge of an area.
Ref<Background> addLineAbove(UiPage& page, const Area& area);
void addLineLeftOf(UiPage& page, const Area& area);

} // namespace modules::petCard
