// Wide tabs down the left side of a window whose owner switches the content itself.
#pragma once

#include "widgets/Tabs.h"

namespace widgets {

class TabColumn final : public ui::UiTabButtons {
public:
    // Stands in the upper left corner of the area, and is no higher than it.
    TabColumn(const ui::Area& area, const std::vector<std::string>& labels);

    BlueTabButton1& button(size_t index) const { return static_cast<BlueTabButton1&>(*buttons_.at(index)); }
};

} // namespace widgets
