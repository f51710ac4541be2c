/*
 * Fits one row of prize icons into the strip's area, deriving their size and spacing from the
 * number of items and the alignment.
 */
#include "widgets/PrizeStrip.h"

#include "widgets/ItemIcon.h"
#include "widgets/ItemLooks.h"

namespace widgets {

void PrizeStrip::show(const Items& items, Amounts amounts) {
    constexpr double usualGap = 8;
    disposeChildren();
    const auto count = double(items.size());
    if (count == 0) return;
    // For n icons and n - 1 gaps of 8 to fit, a side may be at most (width + 8) / n - 8: 5 icons
    // in a width of 192 get 200 / 5 - 8 = 32.
    const double side =
        std::floor(std::min({itemIconSize(), getHeight(), (getWidth() + usualGap) / count - usualGap}));
    const double gap = alignment_ == EVEN ? (getWidth() - count * side) / (count + 1) : usualGap;
    // The row is count * (side + gap) - gap wide. With EVEN, halving what is left gives exactly
    // one gap before the first icon.
    double x = alignment_ == LEFT ? 0 : (getWidth() - count * (side + gap) + gap) / 2;
    for (const auto& item : items) {
        if (!item || item->type != 0) {
            const auto icon = add<ItemIcon>();
            icon->setName("prize");
            icon->showGoods(item);
            if (item && amounts == WITH_MONEY) icon->setNum(item->amount);
            icon->setScaleX(side / itemIconSize());
            icon->setScaleY(side / itemIconSize());
            icon->moveTo(std::round(x), std::round((getHeight() - side) / 2));
        }
        // Type 0 advances too, which is what makes its gap.
        x += side + gap;
    }
}

} // namespace widgets
