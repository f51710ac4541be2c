// The newcomer's gift.
#pragma once

#include "framework/Event.h"

namespace platform {
struct Rect;
}

namespace config {

using framework::Event;

struct GiftBagEvents {
    // The type of an item; 0 after a change of the hero's level.
    static constexpr Event<int32_t> REFRESHMAN_GIFT_JUDGE{"refreshman_gift_judge"};
    // Area of its icon.
    static constexpr Event<platform::Rect> REFRESHMAN_GIFT_OPENINFO{"refreshman_gift_openinfo"};
    static constexpr Event<> REFRESHMAN_GIFT_CLOSEINFO{"refreshman_gift_closeinfo"};
    static constexpr Event<bool> REFRESHMAN_GIFT_SHOWICON{"refreshman_gift_show"}; // whether there is one
    // Area of its icon.
    static constexpr Event<platform::Rect> REFRESNMAN_UPDATE_POSITION{"refreshman_update_position"};
};

} // namespace config
