// Paged grids of square cells with a row of page dots, in which cards and pearls are offered.
#pragma once

#include "modules/petCard/PetCardIcon.h"
#include "widgets/ListViews.h"

namespace modules::petCard {

// Fills an area, dots included, and tells taps from double taps.
class DottedGrid : public widgets::PagedGrid {
public:
    DottedGrid(const ui::Area& area, ui::Kind<ui::UiItem> cells, bool showEmptyCells = true);
    void construct() override;

    // The first cell of the page that is shown; null when there are no entries.
    ui::UiItem* firstCell() const { return currentPageItems_.empty() ? nullptr : currentPageItems_.front(); }

protected:
    void displayContent(int slot) override;

private:
    ui::Area area_;
};

struct CardBag : DottedGrid {
    CardBag(const ui::Area& area, const CardCellRules& rules)
        : DottedGrid(area, widgets::cells<PetCardIcon>(rules, true)) {}
};

} // namespace modules::petCard
