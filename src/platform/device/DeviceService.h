// Something that the device offers beyond the program, named by an id: it takes calls by name and reports by
// itself with STATUS.
#pragma once

#include "platform/core/EventDispatcher.h"
#include "platform/data/Value.h"

namespace platform {

namespace events {
inline constexpr std::string_view STATUS = "status";
}

struct StatusEvent : Event {
    StatusEvent(std::string level, std::string code)
        : Event(events::STATUS), level(std::move(level)), code(std::move(code)) {}
    std::string level, code;
};

class DeviceService : public EventDispatcher {
public:
    using Kind = std::function<Ref<DeviceService>()>;

    // Never null: where the device does not offer it, calls do nothing and give null.
    static Ref<DeviceService> open(const std::string& id);
    // What open() gives for an id from now on; an empty function takes it away.
    static void offer(const std::string& id, Kind kind);

    virtual bool available() const { return false; }
    virtual Value call(std::string_view /*name*/, const List& /*arguments*/ = {}) { return {}; }

protected:
    // Raises STATUS once the caller is done.
    void report(std::string level, std::string code);
};

} // namespace platform
