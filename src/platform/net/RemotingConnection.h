// Calls named services of a remoting gateway, any number at a time. A call that does not reach the gateway,
// or gets no answer that can be read within half a minute, raises IO_ERROR (ErrorEvent).
#pragma once

#include "platform/core/Callback.h"
#include "platform/data/Value.h"
#include "platform/net/HttpLoader.h"

namespace platform {

class RemotingConnection : public EventDispatcher {
public:
    using Answer = Callback<const Value&>;
    using Lost = Callback<std::string_view>;

    explicit RemotingConnection(std::string url) : url_(std::move(url)) {}

    // `result` gets what the service gives, `status` what it reports as wrong, `lost` why there is no answer.
    void call(std::string service, List arguments, Answer result = {}, Answer status = {}, Lost lost = {});
    // Drops all calls.
    void close() { calls_.clear(); }
    void dispose(bool flag = false) override;

private:
    struct Call {
        Ref<HttpLoader> loader;
        Answer result, status;
        Lost lost;
    };
    void answered(const HttpLoader* loader);
    void fail(const HttpLoader* loader, std::string_view problem);
    Call take(const HttpLoader* loader);

    std::string url_;
    std::vector<Call> calls_;
    uint32_t lastCall_ = 0;
};

} // namespace platform
