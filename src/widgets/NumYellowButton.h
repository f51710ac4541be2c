// A yellow button with a count badge on its upper right corner: button->setNumId(INFO_QUIZ_MASTRIGHT).
#pragma once

#include "widgets/Badge.h"
#include "widgets/Buttons.h"

namespace widgets {

struct NumYellowButton : Badged<YellowButton> {
    explicit NumYellowButton(std::string label, double size = 24)
        : Badged(platform::make<Badge>(badgeLeft, badgeTop), std::move(label), size) {}

private:
    static constexpr double badgeLeft = 0.88, badgeTop = -10;
};

} // namespace widgets
