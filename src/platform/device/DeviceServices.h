// The device services that this program brings along, ready to be offered.
#pragma once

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

} // namespace platform
