// Redirects of encrypted requests, against a TLS server with a throwaway certificate.

#include "Frames.h"
#include "platform/io/Folder.h"
#include "platform/net/HttpLoader.h"
#include "platform/net/HttpServer.h"

#include <gtest/gtest.h>
#include <openssl/pem.h>
#include <openssl/ssl.h>

#include <cstdio>
#include <netinet/in.h>
#include <thread>
#include <unistd.h>

using namespace platform;

namespace {

// Answers one request with a redirect that asks for the same request again.
class RedirectingTlsServer {
public:
    explicit RedirectingTlsServer(const std::string& target) {
        addCertificate();
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        EXPECT_EQ(bind(socket_, reinterpret_cast<sockaddr*>(&address), size), 0);
        listen(socket_, 1);
        getsockname(socket_, reinterpret_cast<sockaddr*>(&address), &size);
        url = "https://127.0.0.1:" + std::to_string(ntohs(address.sin_port));
        thread_ = std::thread([this, target] {
            answer("HTTP/1.1 307 -\r\nLocation: " + target + "\r\nContent-Length: 0\r\n\r\n");
        });
    }
    ~RedirectingTlsServer() {
        folders().install = {};
        shutdown(socket_, SHUT_RDWR);
        if (const int open = guest_; open >= 0) shutdown(open, SHUT_RD);
        thread_.join();
        close(guest_);
        close(socket_);
    }

    std::string url;

private:
    void addCertificate() {
        const std::shared_ptr<EVP_PKEY> key(EVP_EC_gen("P-256"), EVP_PKEY_free);
        const std::shared_ptr<X509> certificate(X509_new(), X509_free);
        X509_gmtime_adj(X509_getm_notBefore(certificate.get()), 0);
        X509_gmtime_adj(X509_getm_notAfter(certificate.get()), 60);
        X509_NAME* const name = X509_get_subject_name(certificate.get());
        X509_NAME_add_entry_by_txt(name, "CN", MBSTRING_ASC, reinterpret_cast<const uint8_t*>("127.0.0.1"),
                                   -1, -1, 0);
        X509_set_issuer_name(certificate.get(), name);
        X509_set_pubkey(certificate.get(), key.get());
        X509_sign(certificate.get(), key.get(), EVP_sha256());
        SSL_CTX_use_certificate(context_.get(), certificate.get());
        SSL_CTX_use_PrivateKey(context_.get(), key.get());

        folders().install = Folder(testing::TempDir());
        FILE* const trusted = fopen(folders().install.path("certificates.pem").c_str(), "w");
        PEM_write_X509(trusted, certificate.get());
        fclose(trusted);
    }
    void answer(const std::string& text) {
        guest_ = accept(socket_, nullptr, nullptr);
        const std::shared_ptr<SSL> tls(SSL_new(context_.get()), SSL_free);
        SSL_set_fd(tls.get(), guest_);
        char request[4096];
        if (SSL_accept(tls.get()) == 1 && SSL_read(tls.get(), request, sizeof request) > 0)
            SSL_write(tls.get(), text.data(), int(text.size()));
    }

    std::shared_ptr<SSL_CTX> context_{SSL_CTX_new(TLS_server_method()), SSL_CTX_free};
    int socket_ = socket(AF_INET, SOCK_STREAM, 0);
    std::atomic<int> guest_ = -1;
    std::thread thread_;
};

TEST(Https, ARedirectNeverSendsAPasswordInTheClear) {
    std::string heard;
    const auto plain = make<HttpServer>([&](const HttpQuery& query) {
        heard += query.body;
        return HttpAnswer{"welcome"};
    });
    ASSERT_TRUE(plain->listen());
    const RedirectingTlsServer encrypted(plain->url());

    const auto loader = make<HttpLoader>();
    bool refused = false;
    loader->on(events::SECURITY_ERROR, nullptr, [&](Event&) { refused = true; });
    loader->load({.url = encrypted.url, .method = "POST", .form = {{"password", "secret"}}});
    ASSERT_TRUE(framesUntil([&] { return !loader->running(); }));
    EXPECT_EQ(loader->status(), 307);
    EXPECT_TRUE(refused);
    EXPECT_EQ(heard, "");
}

} // namespace
