#include "platform/net/HttpServer.h"

#include <charconv>

namespace platform {

static constexpr size_t mostHead = 64 * 1024, mostBody = 64 * 1024 * 1024;

bool HttpServer::listen(uint16_t port, const std::string& address) {
    server_->on(events::CONNECT, this, &HttpServer::onGuest);
    return server_->listen(port, address);
}

void HttpServer::onGuest(AcceptEvent& event) {
    event.socket->on(events::SOCKET_DATA, this, &HttpServer::onData);
    event.socket->on(events::CLOSE, this, &HttpServer::onClose);
    guests_.push_back(event.socket);
}

void HttpServer::onClose(Event& event) {
    std::erase_if(guests_, [&](const auto& guest) { return guest.get() == event.target; });
}

void HttpServer::onData(Event& event) {
    auto& guest = dynamic_cast<Socket&>(*event.target);
    while (guest.connected() && answerOne(guest)) {
    }
    if (!guest.connected()) onClose(event);
}

static std::string lower(std::string_view text) {
    std::string result(text);
    for (char& c : result)
        if (c >= 'A' && c <= 'Z') c += 'a' - 'A';
    return result;
}

template <class T>
static bool readNumber(std::string_view text, T& number) {
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size();
}

// Cuts a text at the first of a mark; what stands before it is the result.
static std::string_view cutAt(std::string_view& text, std::string_view mark) {
    const size_t place = text.find(mark);
    const auto before = text.substr(0, place);
    text = place == text.npos ? std::string_view() : text.substr(place + mark.size());
    return before;
}

// Keeps only the bytes that the header "Range" asks for.
static std::string cutToRange(HttpAnswer& answer, std::string_view range) {
    if (answer.status != 200 || !range.starts_with("bytes=")) return {};
    range.remove_prefix(6);
    size_t from = 0, to = 0;
    const size_t size = answer.body.size();
    if (!readNumber(cutAt(range, "-"), from)) return {};
    if (range.empty() || !readNumber(range, to)) to = size;
    if (from >= size || to < from) {
        answer = {"", 416};
        return "Content-Range: bytes */" + std::to_string(size) + "\r\n";
    }
    to = std::min(to, size - 1);
    answer.body = answer.body.substr(from, to - from + 1);
    answer.status = 206;
    return "Content-Range: bytes " + std::to_string(from) + "-" + std::to_string(to) + "/" +
           std::to_string(size) + "\r\n";
}

bool HttpServer::answerOne(Socket& guest) {
    const auto data = guest.received();
    const std::string_view all(reinterpret_cast<const char*>(data.data()), data.size());
    const size_t headSize = all.find("\r\n\r\n");
    if (headSize == all.npos) {
        if (all.size() > mostHead) guest.close();
        return false;
    }
    HttpQuery query;
    std::string_view head = all.substr(0, headSize);
    std::string_view line = cutAt(head, "\r\n");
    query.method = cutAt(line, " ");
    query.path = cutAt(line, " ");
    while (!head.empty()) {
        line = cutAt(head, "\r\n");
        const std::string name = lower(cutAt(line, ":"));
        line.remove_prefix(std::min(line.find_first_not_of(' '), line.size()));
        query.headers[name] = line;
    }
    size_t bodySize = 0;
    const auto length = query.headers.find("content-length");
    if (length != query.headers.end() && (!readNumber(length->second, bodySize) || bodySize > mostBody)) {
        guest.close();
        return false;
    }
    if (all.size() < headSize + 4 + bodySize) return false;
    query.body = all.substr(headSize + 4, bodySize);
    guest.take(headSize + 4 + bodySize);

    auto answer = answerer_(query);
    if (!answer) return true;
    const std::string range = cutToRange(*answer, query.headers["range"]);
    std::string text = "HTTP/1.1 " + std::to_string(answer->status) + " -\r\nContent-Type: " + answer->type +
                       "\r\nContent-Length: " + std::to_string(answer->body.size()) + "\r\n" + range;
    for (const auto& [name, value] : answer->headers) text += name + ": " + value + "\r\n";
    text += "\r\n" + (query.method == "HEAD" ? "" : answer->body);
    guest.write({reinterpret_cast<const uint8_t*>(text.data()), text.size()});
    return true;
}

} // namespace platform
