// The buttons at the foot of an item's detail box, and what they do.
#pragma once

#include "widgets/SuspendeBoxVo.h"

namespace modules::detailBox {

struct BoxButton {
    enum class Then { hideBox, keepBox };

    std::string_view label;
    Then (*action)(const widgets::SuspendeBoxVo& request);
    bool enabled = true;

    // Runs the action and hides the box, unless the action keeps it. The caller keeps the request alive.
    void press(const widgets::SuspendeBoxVo& request) const;
};

// The buttons for the place where the item was touched, from right to left.
std::vector<BoxButton> buttonsFor(const widgets::SuspendeBoxVo& request);

} // namespace modules::detailBox
