#include "platform/device/DeviceInfo.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <ifaddrs.h>
#include <net/if.h>
#include <sys/utsname.h>
#include <unistd.h>

namespace platform {

std::vector<NetworkInterface> networkInterfaces() {
    std::vector<NetworkInterface> found;
    std::vector<std::string> names;
    ifaddrs* list = nullptr;
    if (getifaddrs(&list) != 0) return found;
    for (const ifaddrs* entry = list; entry; entry = entry->ifa_next) {
        // An interface has one entry for each of its addresses.
        const std::string name = entry->ifa_name;
        if (entry->ifa_flags & IFF_LOOPBACK || std::count(names.begin(), names.end(), name)) continue;
        names.push_back(name);
        const std::filesystem::path place = "/sys/class/net/" + name;
        std::error_code ignored;
        const bool wireless = name.starts_with("wl") || std::filesystem::exists(place / "wireless", ignored);
        NetworkInterface& interface = found.emplace_back();
        interface.name = wireless ? "wifi" : name;
        interface.active = entry->ifa_flags & IFF_UP && entry->ifa_flags & IFF_RUNNING;
        std::ifstream(place / "address") >> interface.hardwareAddress;
        if (interface.hardwareAddress == "00:00:00:00:00:00") interface.hardwareAddress.clear();
    }
    freeifaddrs(list);
    return found;
}

std::string hardwareAddress() {
    auto interfaces = networkInterfaces();
    std::stable_partition(interfaces.begin(), interfaces.end(), [](const auto& i) { return i.active; });
    for (const auto& interface : interfaces)
        if (!interface.hardwareAddress.empty()) return interface.hardwareAddress;
    return {};
}

int systemVersion() {
    utsname name{};
    return uname(&name) == 0 ? std::atoi(name.release) : 0;
}

int64_t freeStorage(const std::string& folder) {
    std::error_code error;
    const auto space = std::filesystem::space(folder, error);
    return error ? 0 : static_cast<int64_t>(space.available);
}

int64_t memoryUsed() {
    int64_t whole = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> whole >> resident;
    return resident * sysconf(_SC_PAGESIZE);
}

} // namespace platform
