// Hands the device the ids that the gateway wants filtered, at every heartbeat.
#pragma once

#include "platform/core/Callback.h"
#include "platform/data/Value.h"

#include <functional>
#include <optional>

namespace modules::login {

class IdFilter {
public:
    using Answer = platform::Callback<const platform::Value&>;
    using Request = std::function<void(Answer result, Answer failure)>;

    explicit IdFilter(Request requestList) : requestList_(std::move(requestList)) {}
    static IdFilter& getInstance(); // asks the gateway

    // Asks the gateway for the list, once; from then on hands it over. After a failure it asks again.
    void testIdFilter();

private:
    void handOver() const;

    Request requestList_;
    std::optional<platform::List> filters_;
    bool loading_ = false;
};

} // namespace modules::login
