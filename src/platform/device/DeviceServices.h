// The device services that this program brings along, ready to be offered.
#pragma once

#include "platform/core/Signal.h"

#include <string>

namespace platform {

struct DeviceServiceOptions {
    std::string folder = ".";         // whose free space counts
    std::string player = "developer"; // whom the channel's login reports
};

// Offers
//   "android"    the device's address, version and free space, alerts, installing a package
//   "recordANE"  records and plays voice clips
//   "Nolva8ane"  in place of the distribution channel: logs the player of the options in, and takes payments
//                that cost nothing
void offerDeviceServices(const DeviceServiceOptions& options = {});

// The channel's stand-in has taken a payment of so many yuan. A real channel would tell the game's servers.
inline Signal<int32_t> standInPayment;

} // namespace platform
