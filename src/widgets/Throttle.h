// Keeps a button from being pressed again too soon. The limits are the named ones of config::CoolDownUtil.
//
//     startThrottle(key);                // when the page is built
//     if (isThrottled(key)) return;      // at each press; has shown "冷却中"
#pragma once

#include <cstdint>
#include <string_view>

namespace widgets {

// The first press after this passes. Nothing has to be removed when the page closes.
void startThrottle(std::string_view key, int32_t milliseconds = 1000);
// For limits that reopening the page must not lift: once a press has passed, the pause starts over here.
void resumeThrottle(std::string_view key, int32_t milliseconds = 1000);

// Whether a press comes too soon. If so, the player sees the refusal, unless that is empty.
[[nodiscard]] bool isThrottled(std::string_view key, std::string_view refusal = "冷却中");

} // namespace widgets
