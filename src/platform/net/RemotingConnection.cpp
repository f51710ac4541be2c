#include "platform/net/RemotingConnection.h"

#include "platform/data/Bytes.h"
#include "platform/data/Remoting.h"

#include <algorithm>

namespace platform {

void RemotingConnection::dispose(bool flag) {
    if (disposed()) return;
    EventDispatcher::dispose(flag);
    close();
}

void RemotingConnection::call(std::string service, List arguments, Answer result, Answer status, Lost lost) {
    const std::string name = "/" + std::to_string(++lastCall_);
    const auto loader = make<HttpLoader>();
    const HttpLoader* const l = loader.get(); // lives until it has told its end
    loader->on(events::COMPLETE, this, [=, this](Event&) { answered(l); });
    for (const auto type : {events::IO_ERROR, events::SECURITY_ERROR})
        loader->on(type, this, [=, this](Event& e) { fail(l, dynamic_cast<ErrorEvent&>(e).text); });
    calls_.push_back({loader, std::move(result), std::move(status), std::move(lost)});
    loader->load({.url = url_,
                  .method = "POST",
                  .headers = {{"Content-Type", "application/x-amf"}},
                  .body = encodeRemoting({{std::move(service), name, std::move(arguments)}}),
                  .timeout = 30'000});
}

RemotingConnection::Call RemotingConnection::take(const HttpLoader* loader) {
    const auto found = std::ranges::find(calls_, loader, [](const Call& call) { return call.loader.get(); });
    Call call = std::move(*found);
    calls_.erase(found);
    return call;
}

void RemotingConnection::answered(const HttpLoader* loader) {
    std::vector<RemotingMessage> messages;
    try {
        messages = decodeRemoting(loader->data());
    } catch (const DataError& error) {
        return fail(loader, error.what());
    }
    if (messages.empty()) return fail(loader, "empty answer");
    const Call call = take(loader);
    // One call travels alone, so the first message is its answer.
    (messages[0].target.ends_with("/onStatus") ? call.status : call.result)(messages[0].body);
}

void RemotingConnection::fail(const HttpLoader* loader, std::string_view problem) {
    const Call call = take(loader);
    call.lost(problem);
    ErrorEvent event(events::IO_ERROR, problem);
    dispatch(event);
}

} // namespace platform
