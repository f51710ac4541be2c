/*
 * Ties a loader's events to overridable hooks and posts forms through it. construct() has to run
 * before send(), since it adds the listeners; without them an answer would reach no hook.
 */
#include "net/HttpRequest.h"

#include "platform/core/Log.h"

namespace net {

namespace events = platform::events;

void HttpRequest::construct() {
    EventDispatcher::construct();
    loader_->on(events::HTTP_STATUS, this,
                [this](platform::Event&) { httpStatusHandler(loader_->status()); });
    loader_->on(events::COMPLETE, this, [this](platform::Event&) { onData(loader_->text()); });
    // Both kinds of failure end in onLoadError(), so a service overrides one hook for them.
    loader_->on(events::IO_ERROR, this, &HttpRequest::onError);
    loader_->on(events::SECURITY_ERROR, this, &HttpRequest::onError);
}

void HttpRequest::send(platform::HttpFields fields) {
    loader_->load({.url = url_, .method = "POST", .form = std::move(fields), .timeout = 30'000});
}

void HttpRequest::dispose(bool flag) {
    // A repeated call ends here, so nothing is torn down twice.
    if (disposed()) return;
    EventDispatcher::dispose(flag);
    loader_->dispose();
}

// Answers may hold account data: only their size is logged.
void HttpRequest::onData(std::string_view text) {
    platform::logDebug("answer of " + std::to_string(text.size()) + " bytes");
}

void HttpRequest::onLoadError(std::string_view problem) {
    platform::logWarn("onLoadError - " + std::string(problem));
}

} // namespace net
