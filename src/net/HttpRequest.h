// One web address that takes forms. Each post carries the fields that it is given and no others; one runs at
// a time, for half a minute at most. What comes back reaches the hooks, which a service overrides.
#pragma once

#include "platform/net/HttpLoader.h"

namespace net {

class HttpRequest : public platform::EventDispatcher {
public:
    explicit HttpRequest(std::string url) : url_(std::move(url)) {}

    void construct() override;
    void send(platform::HttpFields fields);
    void dispose(bool flag = false) override;

protected:
    // The whole answer.
    virtual void onData(std::string_view text);
    // No answer came; the text is for the log.
    virtual void onLoadError(std::string_view problem);
    virtual void httpStatusHandler(int /*status*/) {}

private:
    void onError(platform::ErrorEvent& event) { onLoadError(event.text); }

    std::string url_;
    platform::Ref<platform::HttpLoader> loader_ = platform::make<platform::HttpLoader>();
};

} // namespace net
