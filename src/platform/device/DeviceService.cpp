#include "platform/device/DeviceService.h"

#include "platform/core/Clock.h"

#include <map>

namespace platform {

static std::map<std::string, DeviceService::Kind>& offers() {
    static std::map<std::string, DeviceService::Kind> table;
    return table;
}

Ref<DeviceService> DeviceService::open(const std::string& id) {
    const auto offer = offers().find(id);
    Ref<DeviceService> service = offer == offers().end() ? nullptr : offer->second();
    return service ? service : make<DeviceService>();
}

void DeviceService::offer(const std::string& id, Kind kind) {
    if (kind)
        offers()[id] = std::move(kind);
    else
        offers().erase(id);
}

void DeviceService::report(std::string level, std::string code) {
    clock().soon(this, [this, level = std::move(level), code = std::move(code)] {
        StatusEvent event(level, code);
        dispatch(event);
    });
}

} // namespace platform
