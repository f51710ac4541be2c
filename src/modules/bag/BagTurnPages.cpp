/*
 * Sizes a paged grid of item cells from the area it is given: the constructor works out rows,
 * columns and gap, and construct() then builds the pages and centres the page dots in the height
 * left below them.
 */
#include "modules/bag/BagTurnPages.h"

#include "modules/bag/BagLogic.h"
#include "widgets/View.h"

namespace modules::bag {

// Taps reach the cells only through the grid, which tells single from double ones.
static Kind<UiItem> gridCells(Kind<BagItem> cells, uint32_t displayPos) {
    return [cells = std::move(cells), displayPos] {
        const Ref<BagItem> cell = cells();
        cell->removeClickEvent();
        cell->displayPos = displayPos;
        return Ref<UiItem>(cell);
    };
}

BagTurnPages::BagTurnPages(const Area& area, uint32_t displayPos, Kind<BagItem> cells)
    : UiTurnPages(gridCells(std::move(cells), displayPos), 1, 1), area_(area) {
    const BagLogic::Grid grid = BagLogic::gridFor(area.width, area.height, itemIconSize());
    row_ = grid.rows;
    col_ = grid.columns;
    rowGap_ = colGap_ = grid.gap;
    itemWidth_ = itemHeight_ = itemIconSize();
    isCanDoubleClick_ = true;
}

void BagTurnPages::construct() {
    constexpr double leastDotGap = 5;
    UiTurnPages::construct();
    moveTo(area_.x, area_.y);
    initItem(*items_[1]); // an empty bag shows its cells, too
    const auto dot = skin("PageFirst");
    // In an area 500 high, with a grid of 440 and a dot of 20, about 20 stays free above and below
    // the dot. A grid that nearly fills the area still gets the least gap of 5.
    const double dotGap = halved(area_.height - getHeight() - dot->height());
    setPageIconSkin(dot, skin("PageLast"), std::max(dotGap, leastDotGap));
}

} // namespace modules::bag
