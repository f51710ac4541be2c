#include "platform/net/HttpLoader.h"

#include "platform/Runtime.h"
#include "platform/io/Folder.h"
#include "platform/net/NetworkLoop.h"
#include "platform/utils/StringUtils.h"

#include <asio/executor_work_guard.hpp>
#include <asio/io_context.hpp>
#include <curl/curl.h>

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <optional>

namespace platform {

static constexpr size_t maxHeaders = 256; // libcurl limits the length of each
static constexpr const char* tooLong = "the answer is too long";

std::string withoutPassword(std::string_view url) {
    return StringUtils::replace(url, "//[^/?#]*@", "//", "");
}

// The servers that no proxy is asked for: this machine, as in browsers, and those that the player has named.
static std::string withoutProxy() {
    const char* named = std::getenv("no_proxy");
    if (!named || !*named) named = std::getenv("NO_PROXY");
    const std::string list = named ? named : "";
    return list == "*" ? list : "localhost,127.0.0.1,::1," + list;
}

struct HttpLoader::Transfer {
    explicit Transfer(HttpCall call) : call(std::move(call)), easy(curl_easy_init()) {}
    ~Transfer() {
        curl_easy_cleanup(easy);
        curl_slist_free_all(headers);
        curl_mime_free(parts);
        if (file) std::fclose(file);
    }

    HttpCall call;
    CURL* easy;
    curl_slist* headers = nullptr;
    curl_mime* parts = nullptr;
    std::string form;
    FILE* file = nullptr;
    std::string problem;
    bool moved = false; // since the last PROGRESS
};

// All running transfers, turned once a frame. Listeners are told only when the library is not at work, so
// they may end and start transfers as they like.
class HttpLoop {
public:
    static HttpLoop& get() {
        static HttpLoop& loop = *new HttpLoop; // never destroyed, as the sockets' loop
        return loop;
    }

    void add(HttpLoader* loader) {
        curl_multi_add_handle(multi_, loader->transfer_->easy);
        loaders_.push_back(loader);
        if (!busy_) busy_.emplace(networkLoop().get_executor());
    }
    void remove(HttpLoader* loader) {
        curl_multi_remove_handle(multi_, loader->transfer_->easy);
        std::erase(loaders_, loader);
        if (loaders_.empty()) busy_.reset();
    }
    void count(size_t bytes) { received_ += bytes; }

private:
    HttpLoop() : multi_(curl_multi_init()) {
        runtime().addPoller(nullptr, [this] { turn(); });
    }

    void turn() {
        if (loaders_.empty()) return;
        // One turn of the library takes one buffer from each connection. Fast ones get several, not without
        // end.
        int running = 0;
        for (int i = 0; i < 16; ++i) {
            const uint64_t before = received_;
            curl_multi_perform(multi_, &running);
            if (received_ == before) break;
        }
        const std::vector<Weak<HttpLoader>> loaders(loaders_.begin(), loaders_.end());
        for (const auto& weak : loaders)
            if (const auto loader = weak.lock()) loader->tellProgress();
        int left = 0;
        while (const CURLMsg* message = curl_multi_info_read(multi_, &left)) {
            const auto ended = std::find_if(loaders_.begin(), loaders_.end(), [&](const HttpLoader* l) {
                return l->transfer_->easy == message->easy_handle;
            });
            if (ended != loaders_.end()) Ref<HttpLoader>(*ended)->finish(message->data.result);
        }
    }

    CURLM* multi_;
    std::vector<HttpLoader*> loaders_;
    uint64_t received_ = 0;
    // Transfers count as something to wait for.
    std::optional<asio::executor_work_guard<asio::io_context::executor_type>> busy_;
};

HttpLoader::HttpLoader() = default;

HttpLoader::~HttpLoader() {
    close();
}

void HttpLoader::dispose(bool flag) {
    if (disposed()) return;
    EventDispatcher::dispose(flag);
    close();
}

void HttpLoader::close() {
    clock().cancel(timer_);
    if (!transfer_) return;
    HttpLoop::get().remove(this);
    transfer_ = nullptr;
}

void HttpLoader::load(HttpCall given) {
    close();
    status_ = 0;
    bytesLoaded_ = bytesTotal_ = bytesSent_ = bytesToSend_ = 0;
    headers_.clear();
    data_.clear();
    transfer_ = std::make_unique<Transfer>(std::move(given));
    const HttpCall& call = transfer_->call;
    CURL* const easy = transfer_->easy;
    const auto set = [easy](CURLoption option, auto value) { curl_easy_setopt(easy, option, value); };

    set(CURLOPT_URL, call.url.c_str());
    set(CURLOPT_PROTOCOLS_STR, "http,https");
    // A redirect may send the request again, passwords included: what began encrypted stays encrypted.
    const bool encrypted = StringUtils::toLowerCase(call.url).starts_with("https:");
    set(CURLOPT_REDIR_PROTOCOLS_STR, encrypted ? "https" : "http,https");
    set(CURLOPT_FOLLOWLOCATION, 1L);
    set(CURLOPT_MAXREDIRS, 5L);
    set(CURLOPT_NOSIGNAL, 1L);
    set(CURLOPT_NOPROXY, withoutProxy().c_str());
    // A phone has no certificates that the library could read.
    const Folder& install = folders().install;
    if (install.exists("certificates.pem")) set(CURLOPT_CAINFO, install.path("certificates.pem").c_str());
    // Else a transfer that ends early would wait for the lookup of the server's name, and hold up the frame.
    set(CURLOPT_QUICK_EXIT, 1L);
    set(CURLOPT_BUFFERSIZE, 512L * 1024);
    set(CURLOPT_WRITEDATA, static_cast<void*>(this));
    set(
        CURLOPT_WRITEFUNCTION, +[](char* data, size_t size, size_t count, void* self) -> size_t {
            const std::span part(reinterpret_cast<const uint8_t*>(data), size * count);
            return static_cast<HttpLoader*>(self)->receive(part) ? part.size() : CURL_WRITEFUNC_ERROR;
        });
    set(CURLOPT_HEADERDATA, static_cast<void*>(this));
    set(
        CURLOPT_HEADERFUNCTION, +[](char* line, size_t size, size_t count, void* self) -> size_t {
            const std::string_view text(line, size * count);
            return static_cast<HttpLoader*>(self)->receiveHeader(text) ? text.size() : CURL_WRITEFUNC_ERROR;
        });
    set(CURLOPT_NOPROGRESS, 0L);
    set(CURLOPT_XFERINFODATA, static_cast<void*>(this));
    set(
        CURLOPT_XFERINFOFUNCTION,
        +[](void* data, curl_off_t, curl_off_t, curl_off_t toSend, curl_off_t sent) {
            auto* const self = static_cast<HttpLoader*>(data);
            if (self->bytesSent_ != sent) self->transfer_->moved = true;
            self->bytesSent_ = sent;
            self->bytesToSend_ = toSend;
            return 0;
        });

    // Without this, long posts wait a second for servers that do not say "go on".
    transfer_->headers = curl_slist_append(nullptr, "Expect:");
    for (const auto& [name, value] : call.headers)
        transfer_->headers = curl_slist_append(transfer_->headers, (name + ": " + value).c_str());
    set(CURLOPT_HTTPHEADER, transfer_->headers);

    if (!call.files.empty()) {
        transfer_->parts = curl_mime_init(easy);
        for (const auto& file : call.files) {
            curl_mimepart* const part = curl_mime_addpart(transfer_->parts);
            curl_mime_name(part, file.field.c_str());
            curl_mime_filedata(part, file.path.c_str());
            curl_mime_filename(part, file.fileName.c_str());
        }
        set(CURLOPT_MIMEPOST, transfer_->parts);
    } else if (!call.form.empty() || !call.body.empty()) {
        for (const auto& [name, value] : call.form) {
            for (const std::string* text : {&name, &value}) {
                char* const escaped = curl_easy_escape(easy, text->data(), static_cast<int>(text->size()));
                transfer_->form += transfer_->form.empty() ? "" : text == &name ? "&" : "=";
                transfer_->form += escaped;
                curl_free(escaped);
            }
        }
        const bool isForm = !call.form.empty();
        set(CURLOPT_POSTFIELDSIZE_LARGE,
            static_cast<curl_off_t>(isForm ? transfer_->form.size() : call.body.size()));
        set(CURLOPT_POSTFIELDS, isForm ? static_cast<const void*>(transfer_->form.data()) : call.body.data());
    } else if (call.method == "POST") {
        set(CURLOPT_POSTFIELDS, "");
    }
    // On a used connection the library repeats a request whose answer got lost, an order too.
    if (call.method != "GET") set(CURLOPT_FRESH_CONNECT, 1L);
    if (call.method != "GET" && call.method != "POST") set(CURLOPT_CUSTOMREQUEST, call.method.c_str());

    HttpLoop::get().add(this);
    if (call.timeout > 0) {
        timer_ = clock().after(call.timeout, this, [this] {
            close();
            ErrorEvent event(events::IO_ERROR, "timeout");
            dispatch(event);
        });
    }
}

bool HttpLoader::receiveHeader(std::string_view line) {
    if (line.starts_with("HTTP/")) headers_.clear(); // those before were a redirection's
    const size_t colon = line.find(':');
    if (colon == line.npos) return true;
    if (headers_.size() == maxHeaders) {
        transfer_->problem = tooLong;
        return false;
    }
    const size_t begin = std::min(line.find_first_not_of(' ', colon + 1), line.size());
    const size_t end = line.find_last_not_of("\r\n") + 1;
    headers_.emplace_back(StringUtils::toLowerCase(line.substr(0, colon)),
                          line.substr(begin, std::max(begin, end) - begin));
    return true;
}

std::string_view HttpLoader::header(std::string_view name) const {
    const auto found = std::ranges::find(headers_, name, &HttpFields::value_type::first);
    return found == headers_.end() ? std::string_view() : found->second;
}

bool HttpLoader::receive(std::span<const uint8_t> part) {
    HttpLoop::get().count(part.size());
    Transfer& transfer = *transfer_;
    long status = 0;
    curl_off_t total = 0;
    curl_easy_getinfo(transfer.easy, CURLINFO_RESPONSE_CODE, &status);
    curl_easy_getinfo(transfer.easy, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &total);
    status_ = static_cast<int>(status);
    bytesTotal_ = std::max<int64_t>(total, 0);
    bytesLoaded_ += static_cast<int64_t>(part.size());
    transfer.moved = true;
    // An error page is no part of the file, and may not use a large file's allowance in memory.
    const bool errorPage = status >= 400;
    if (bytesLoaded_ > (errorPage ? HttpCall::usualMaxBytes : transfer.call.maxBytes)) {
        transfer.problem = tooLong;
        return false;
    }
    if (transfer.call.file.empty() || errorPage) {
        data_.insert(data_.end(), part.begin(), part.end());
        return true;
    }
    if (!transfer.file) {
        if (transfer.call.fileOffset > 0 && status != 206) {
            transfer.problem = "the server sends no parts";
            return false;
        }
        if (FILE* const made = std::fopen(transfer.call.file.c_str(), "ab")) std::fclose(made);
        transfer.file = std::fopen(transfer.call.file.c_str(), "r+b");
        if (transfer.file) std::fseek(transfer.file, transfer.call.fileOffset, SEEK_SET);
    }
    if (transfer.file && std::fwrite(part.data(), 1, part.size(), transfer.file) == part.size()) return true;
    transfer.problem = "cannot write " + transfer.call.file;
    return false;
}

void HttpLoader::tellProgress() {
    if (transfer_ && std::exchange(transfer_->moved, false)) dispatch(events::PROGRESS);
}

void HttpLoader::finish(int result) {
    long status = 0;
    curl_easy_getinfo(transfer_->easy, CURLINFO_RESPONSE_CODE, &status);
    status_ = static_cast<int>(status);
    const auto code = static_cast<CURLcode>(result);
    std::string problem = std::exchange(transfer_->problem, {});
    if (transfer_->file && std::fclose(std::exchange(transfer_->file, nullptr)) != 0)
        problem = "cannot write " + transfer_->call.file;
    if (problem.empty() && code != CURLE_OK) problem = curl_easy_strerror(code);
    if (problem.empty() && status_ >= 400) problem = "status " + std::to_string(status_);
    close();

    if (status_) dispatch(events::HTTP_STATUS);
    if (running() || disposed()) return; // a listener has gone on already
    if (problem.empty()) return dispatch(events::COMPLETE);
    const bool forbidden = code == CURLE_UNSUPPORTED_PROTOCOL || code == CURLE_PEER_FAILED_VERIFICATION;
    ErrorEvent event(forbidden ? events::SECURITY_ERROR : events::IO_ERROR, problem);
    dispatch(event);
}

} // namespace platform
