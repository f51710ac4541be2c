/*
 * Rebuilds a row of item icons from text entries, placing them from left to right.
 */
#include "widgets/PrizeItems.h"

#include "widgets/ItemIcon.h"

namespace widgets {

void PrizeItems::construct() {
    UiPage::construct();
    setTouchable(false);
}

void PrizeItems::showData(const std::vector<std::string>& entries) {
    constexpr double gap = 10;
    disposeChildren();
    double x = 0;
    for (const std::string& entry : entries) {
        const auto item = itemOfEntry(entry);
        // Skipped before x advances, so an entry that gives no item leaves no gap.
        if (!item) continue;
        const auto icon = add<ItemIcon>();
        icon->showGoods(item);
        icon->setX(x);
        x += itemIconSize() + gap;
    }
}

} // namespace widgets
