// What the device says of itself.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace platform {

struct NetworkInterface {
    std::string name;            // "wifi" for a wireless one, else the system's name
    std::string hardwareAddress; // "00:1a:2b:3c:4d:5e"; empty when it is hidden
    bool active = false;
};
// All but the one by which the device speaks to itself.
std::vector<NetworkInterface> networkInterfaces();
// Of the first interface that has one, active ones first; empty when all are hidden.
std::string hardwareAddress();

// The first number of the system's version; 0 when it is not told.
int systemVersion();
// Free bytes where the folder lies; 0 when it cannot be said.
int64_t freeStorage(const std::string& folder);
// Bytes of memory that the program holds; 0 when it cannot be said.
int64_t memoryUsed();

} // namespace platform
