/*
 * Puts the cooldowns of CoolDownUtil into a short form for buttons: a key is registered with its
 * pause, then asked at each press.
 */
#include "widgets/Throttle.h"

#include "config/TimeHelpers.h"
#include "widgets/Ask.h"

namespace widgets {

using config::CoolDownUtil;

void startThrottle(std::string_view key, int32_t milliseconds) {
    // Dropping the old entry is all that sets this apart from resumeThrottle().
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

} // namespace widgets
