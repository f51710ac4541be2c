// Where the client gets its update packages, signed, and where players leave their voice clips for each
// other.
#pragma once

#include "platform/data/Value.h"
#include "platform/net/HttpServer.h"

namespace world {

using platform::Ref;

class FileServer : public platform::Object {
public:
    FileServer();
    void construct() override;

    // Port 0 takes one that is free.
    bool listen(uint16_t port = 0, const std::string& address = "127.0.0.1");
    std::string url() const { return http_->url() + "/"; }
    std::string uploadUrl() const { return url() + "upload.php"; }
    // The client's setting "package-key".
    const std::string& publicKey() const { return publicKey_; }

    // By their names, as "update_2.wk". Each has its signature beside it.
    std::map<std::string, std::string> files;
    std::string sign(const std::string& name, const std::string& content) const;

    // Told of every request; may answer it in another way, for troubles in tests.
    std::function<bool(const platform::HttpQuery&, std::optional<platform::HttpAnswer>&)> asked;

private:
    std::optional<platform::HttpAnswer> answer(const platform::HttpQuery& query);
    void keep(const platform::HttpQuery& upload);

    Ref<platform::HttpServer> http_;
    std::shared_ptr<void> key_;
    std::string publicKey_;
};

} // namespace world
