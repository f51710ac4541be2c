// A row of prize icons within an area. A tap on one opens its description.
#pragma once

#include "ui/UiPage.h"

namespace config {
struct ItemVo;
}

namespace widgets {

class PrizeStrip : public ui::UiPage {
public:
    using Items = std::vector<platform::Ref<config::ItemVo>>;
    enum Amounts { OF_ITEMS, WITH_MONEY };
    enum Alignment { LEFT, CENTRE, EVEN /* the same gap before, between and after the icons */ };

    explicit PrizeStrip(const ui::Area& area, Alignment alignment = LEFT)
        : UiPage(area), alignment_(alignment) {}

    // Replaces the row. A null item is an empty frame, one of type 0 a gap. Icons shrink if they must.
    void show(const Items& items, Amounts amounts = OF_ITEMS);

private:
    Alignment alignment_;
};

} // namespace widgets
