// The servers' clock as the client keeps it. It stands at 0 until the first heartbeat has been answered.
#pragma once

#include "config/CommonData.h"
#include "platform/core/Clock.h"

namespace config {

// Whole seconds since 1970, the unit of all times that the servers send.
inline int64_t serverSeconds() {
    return CommonData::systemDate / 1000;
}

// The same moment in the device's time zone.
inline platform::LocalDate serverDate() {
    return platform::localDate(CommonData::systemDate);
}

} // namespace config
