#include "widgets/Throttle.h"

#include "config/TimeHelpers.h"
#include "platform/Runtime.h"
#include "platform/core/Clock.h"
#include "platform/display/Stage.h"
#include "widgets/Ask.h"

namespace widgets {

using config::CoolDownUtil;

void startThrottle(std::string_view key, int32_t milliseconds) {
    CoolDownUtil::getIntance().remove(std::string(key));
    resumeThrottle(key, milliseconds);
}

void resumeThrottle(std::string_view key, int32_t milliseconds) {
    CoolDownUtil::getIntance().addEventListener(std::string(key), milliseconds);
}

bool isThrottled(std::string_view key, std::string_view refusal) {
    const bool tooSoon = CoolDownUtil::getIntance().operate(std::string(key));
    if (tooSoon && !refusal.empty()) hint(refusal);
    return tooSoon;
}

bool isSecondTap() {
    constexpr int64_t interval = 300;
    constexpr double reach = 30; // of a finger that taps twice
    static int64_t firstTime = -interval;
    static platform::Point firstPlace;
    const int64_t now = platform::clock().now();
    const platform::Point place = platform::runtime().stage().pointer();
    const bool quick = now >= firstTime && now - firstTime < interval;
    if (quick && distance(place, firstPlace) < reach) return true;
    firstTime = now;
    firstPlace = place;
    return false;
}

} // namespace widgets
