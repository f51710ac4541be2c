// Calls named services of a remoting gateway, any number at a time. A call that does not reach the gateway,
// or gets no answer that can be read, raises IO_ERROR (ErrorEvent) and tells neither of its callbacks.
#pragma once

#include "platform/core/Callback.h"
#include "platform/data/Value.h"
#include "platform/net/HttpLoader.h"

namespace platform {

class RemotingConnection : public EventDispatcher {
public:
    using Answer = Callback<const Value&>;

    explicit RemotingConnection(std::string url) : url_(std::move(url)) {}

    // `result` gets what the service gives, `status` what it reports as wrong.
    void call(std::string service, List arguments, Answer result = {}, Answer status = {});
    // Drops all calls.
    void close() { calls_.clear(); }
    void dispose(bool flag = false) override;

private:
    void answered(const Ref<HttpLoader>& loader, const Answer& result, const Answer& status);
    void fail(const Ref<HttpLoader>& loader, std::string_view problem);

    std::string url_;
    std::vector<Ref<HttpLoader>> calls_;
    uint32_t lastCall_ = 0;
};

} // namespace platform
