// A small HTTP server for the local servers and for tests: it hands each request to one function and sends
// what that gives back.
#pragma once

#include "platform/net/ServerSocket.h"

#include <map>
#include <optional>

namespace platform {

struct HttpQuery {
    std::string method;
    std::string path;                           // with what follows a question mark
    std::map<std::string, std::string> headers; // names in lower case
    std::string body;
};

struct HttpAnswer {
    std::string body;
    int status = 200;
    std::string type = "text/plain; charset=utf-8";
    std::map<std::string, std::string> headers = {}; // further ones
};

class HttpServer : public Object {
public:
    // No answer at all leaves the client waiting.
    using Answerer = std::function<std::optional<HttpAnswer>(const HttpQuery&)>;
    explicit HttpServer(Answerer answerer) : answerer_(std::move(answerer)) {}

    // Port 0 takes one that is free.
    bool listen(uint16_t port = 0, const std::string& address = "127.0.0.1");
    uint16_t port() const { return server_->port(); }
    std::string url() const { return "http://127.0.0.1:" + std::to_string(port()); }

private:
    void onGuest(AcceptEvent& event);
    void onData(Event& event);
    void onClose(Event& event);
    // Answers the first request in the socket's data. False when it is not whole yet.
    bool answerOne(Socket& guest);

    Answerer answerer_;
    Ref<ServerSocket> server_ = make<ServerSocket>();
    std::vector<Ref<Socket>> guests_;
};

} // namespace platform
