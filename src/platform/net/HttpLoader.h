// One transfer over HTTP at a time. What happens is told between frames:
//   PROGRESS        bytes went out or came in; the announced length is known by now
//   HTTP_STATUS     the answer's status; raised once, before the end
//   COMPLETE        the answer is there
//   IO_ERROR        it failed, the answer is too long, or the status is 400 and above (ErrorEvent)
//   SECURITY_ERROR  neither http nor https, a redirect from https to http, or a certificate that is not
//   trusted
//                   (ErrorEvent)
#pragma once

#include "platform/core/Clock.h"
#include "platform/core/EventDispatcher.h"

#include <memory>
#include <span>

namespace platform {

namespace events {
inline constexpr std::string_view HTTP_STATUS = "httpStatus";
}

using HttpFields = std::vector<std::pair<std::string, std::string>>;

struct HttpCall {
    // One file of a multipart form.
    struct Part {
        std::string field, fileName, path;
    };

    std::string url;
    std::string method = "GET";
    HttpFields headers = {};

    // What is sent: the first of these that is not empty.
    std::vector<Part> files = {};
    HttpFields form = {};
    std::vector<uint8_t> body = {}; // its type is the header "Content-Type"

    // Where the answer goes: into this file, from this place on, else into memory. The file is made when it
    // is missing and never shortened.
    std::string file = {};
    int64_t fileOffset = 0;

    // A longer answer fails the transfer; nothing beyond the limit is stored.
    static constexpr int64_t usualMaxBytes = 16 << 20;
    int64_t maxBytes = usualMaxBytes;

    int64_t timeout = 0; // milliseconds for the whole transfer; 0: as long as it takes
};

// An address as the log may show it: without the name and the password that it may hold.
std::string withoutPassword(std::string_view url);

class HttpLoader : public EventDispatcher {
public:
    HttpLoader();

    // Starts a transfer and drops the one that may still be running.
    void load(HttpCall call);
    // Ends the transfer, from any of its events too. No event follows.
    void close();
    bool running() const { return transfer_ != nullptr; }
    void dispose(bool flag = false) override;

    // Of the running or the last transfer.
    int status() const { return status_; }               // 0: none came
    int64_t bytesLoaded() const { return bytesLoaded_; } // of the answer
    int64_t bytesTotal() const { return bytesTotal_; }   // as announced; 0: not known
    int64_t bytesSent() const { return bytesSent_; }
    int64_t bytesToSend() const { return bytesToSend_; }
    std::string_view header(std::string_view name) const; // by its name in lower case; empty when absent
    const std::vector<uint8_t>& data() const { return data_; }
    std::string_view text() const { return {reinterpret_cast<const char*>(data_.data()), data_.size()}; }

protected:
    ~HttpLoader() override;

private:
    struct Transfer;
    friend class HttpLoop;

    bool receive(std::span<const uint8_t> part);
    bool receiveHeader(std::string_view line);
    void tellProgress();
    void finish(int result);

    std::unique_ptr<Transfer> transfer_;
    int status_ = 0;
    int64_t bytesLoaded_ = 0, bytesTotal_ = 0, bytesSent_ = 0, bytesToSend_ = 0;
    HttpFields headers_;
    std::vector<uint8_t> data_;
    Clock::Timer timer_ = 0;
};

} // namespace platform
