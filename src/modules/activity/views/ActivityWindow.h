// The activity window: the calendar, the world bosses, the ranking activities and the tournament.
#pragma once

#include "widgets/View.h"

namespace modules::activity {

struct ActivityWindow final : TabWindow {
    static constexpr std::string_view NAME = "ActivityWindow";

    ActivityWindow();
    void construct() override;
};

} // namespace modules::activity
