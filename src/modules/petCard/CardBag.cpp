#include "modules/petCard/CardBag.h"

#include "widgets/View.h"

namespace modules::petCard {

constexpr double smallestGap = 4, dotGap = 2;

static Area aboveDots(Area area) {
    area.cutBottom(skin("PageFirst")->height() + dotGap);
    return area;
}

DottedGrid::DottedGrid(const Area& area, Kind<UiItem> cells, bool showEmptyCells)
    : PagedGrid(aboveDots(area), std::move(cells), {.minGap = smallestGap, .showEmptyCells = showEmptyCells}),
      area_(area) {}

void DottedGrid::construct() {
    // A page with few rows keeps them together instead of spreading them over its height.
    rowGap_ = std::min(rowGap_, std::max(colGap_, decltype(colGap_)(smallestGap)) * 2);
    PagedGrid::construct();
    setPageIconSkin(skin("PageFirst"), skin("PageLast"), dotGap);
    setIsCanDoubleClick(true);
    setX(std::round(area_.x + (area_.width - getWidth()) / 2));
}

// An empty bag shows a page of empty cells.
void DottedGrid::displayContent(int slot) {
    if (slot == 1 && items_[1]->numChildren() == 0) initItem(*items_[1]);
    PagedGrid::displayContent(slot);
}

} // namespace modules::petCard
