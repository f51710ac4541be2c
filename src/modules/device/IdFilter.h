// Hands the device the ids that the gateway wants filtered, at every heartbeat.
#pragma once

#include "platform/core/Callback.h"
#include "platform/data/Value.h"

#include <functional>
#include <optional>

namespace modules::device {

class IdFilter {
public:
    static IdFilter& getInstance();

    // Asks the gateway for the list, once; from then on hands it over. After a failure it asks again.
    void testIdFilter();

    // The gateway's call for the list. The login fills it in when it is registered.
    using Answer = platform::Callback<const platform::Value&>;
    inline static std::function<void(Answer result, Answer failure)> ask = [](auto, auto) {};

private:
    void handOver() const;

    std::optional<platform::List> filters_;
    bool loading_ = false;
};

} // namespace modules::device
