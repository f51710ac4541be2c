#include "platform/net/RemotingConnection.h"

#include "platform/data/Bytes.h"
#include "platform/data/Remoting.h"

namespace platform {

void RemotingConnection::dispose(bool flag) {
    if (disposed()) return;
    EventDispatcher::dispose(flag);
    close();
}

void RemotingConnection::call(std::string service, List arguments, Answer result, Answer status) {
    const std::string name = "/" + std::to_string(++lastCall_);
    const auto loader = make<HttpLoader>();
    HttpLoader* const l = loader.get(); // lives until it has told its end
    loader->on(events::COMPLETE, this, [=, this](Event&) { answered(l, result, status); });
    for (const auto type : {events::IO_ERROR, events::SECURITY_ERROR})
        loader->on(type, this, [=, this](Event& e) { fail(l, dynamic_cast<ErrorEvent&>(e).text); });
    calls_.push_back(loader);
    loader->load({.url = url_,
                  .method = "POST",
                  .headers = {{"Content-Type", "application/x-amf"}},
                  .body = encodeRemoting({{std::move(service), name, std::move(arguments)}})});
}

void RemotingConnection::answered(const Ref<HttpLoader>& loader, const Answer& result, const Answer& status) {
    std::vector<RemotingMessage> messages;
    try {
        messages = decodeRemoting(loader->data());
    } catch (const DataError& error) {
        return fail(loader, error.what());
    }
    if (messages.empty()) return fail(loader, "empty answer");
    std::erase(calls_, loader);
    // One call travels alone, so the first message is its answer.
    (messages[0].target.ends_with("/onStatus") ? status : result)(messages[0].body);
}

void RemotingConnection::fail(const Ref<HttpLoader>& loader, std::string_view problem) {
    std::erase(calls_, loader);
    ErrorEvent event(events::IO_ERROR, problem);
    dispatch(event);
}

} // namespace platform
