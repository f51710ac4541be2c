/*
 * Serves files from memory over HTTP, signs them on request and stores uploaded ones. A request
 * goes to the hook first and to the regular answer only if the hook declines. The key pair is made
 * anew for each server, so a client needs the public key of this very instance.
 */
#include "world/FileServer.h"

#include "platform/data/Crypto.h"

#include <openssl/ec.h>
#include <openssl/evp.h>
#include <openssl/x509.h>

namespace world {

using namespace platform;

FileServer::FileServer()
    : key_(EVP_EC_gen("P-256"), [](void* key) { EVP_PKEY_free(static_cast<EVP_PKEY*>(key)); }) {
    uint8_t* bytes = nullptr;
    // With a null pointer passed in, OpenSSL allocates the buffer itself, hence the OPENSSL_free()
    // below. The hex text comes with colons between the bytes, which are taken out.
    const int size = i2d_PUBKEY(static_cast<EVP_PKEY*>(key_.get()), &bytes);
    char* const text = OPENSSL_buf2hexstr(bytes, size);
    publicKey_ = text;
    std::erase(publicKey_, ':');
    OPENSSL_free(text);
    OPENSSL_free(bytes);
}

void FileServer::construct() {
    Object::construct();
    http_ = make<HttpServer>([this](const HttpQuery& query) {
        std::optional<HttpAnswer> changed;
        return asked && asked(query, changed) ? changed : answer(query);
    });
}

bool FileServer::listen(uint16_t port, const std::string& address) {
    return http_->listen(port, address);
}

std::string FileServer::sign(const std::string& name, const std::string& content) const {
    // The name is signed too, so a signature does not fit the same content under another name.
    const std::string text = name + "\n" + content;
    const std::shared_ptr<EVP_MD_CTX> digest(EVP_MD_CTX_new(), EVP_MD_CTX_free);
    const auto* const data = reinterpret_cast<const uint8_t*>(text.data());
    std::string signature(256, '\0');
    // Goes in as the room available and comes out as the length used, which varies for this kind
    // of signature.
    size_t size = signature.size();
    EVP_DigestSignInit(digest.get(), nullptr, EVP_sha256(), nullptr, static_cast<EVP_PKEY*>(key_.get()));
    EVP_DigestSign(digest.get(), reinterpret_cast<uint8_t*>(signature.data()), &size, data, text.size());
    signature.resize(size);
    return signature;
}

std::optional<HttpAnswer> FileServer::answer(const HttpQuery& query) {
    if (query.method == "POST") {
        keep(query);
        return HttpAnswer{"kept"};
    }
    constexpr std::string_view signature = ".sig";
    // "/update_2.wk?x" gives "update_2.wk". Without a question mark the count is huge and the rest
    // of the path is taken.
    std::string name = query.path.substr(1, query.path.find('?') - 1);
    const bool wantsSignature = name.ends_with(signature);
    if (wantsSignature) name.resize(name.size() - signature.size());
    const auto file = files.find(name);
    if (file == files.end()) return HttpAnswer{"there is no " + name, 404};
    if (wantsSignature) return HttpAnswer{sign(name, file->second)};
    return HttpAnswer{file->second, 200, "application/octet-stream", {{"ETag", md5Hex(file->second)}}};
}

// One file, sent as a form: its name stands in the part's head, its content between that and the next
// boundary.
void FileServer::keep(const HttpQuery& upload) {
    const std::string& body = upload.body;
    // The body's first line is the boundary. With the line break in front it matches only a later
    // one, so the break stays out of the content.
    const std::string boundary = "\r\n" + body.substr(0, body.find("\r\n"));
    constexpr std::string_view name = "filename=\"";
    const size_t nameAt = body.find(name), head = body.find("\r\n\r\n"), end = body.find(boundary, head);
    if (nameAt == body.npos || head == body.npos || end == body.npos) return;
    const size_t from = nameAt + name.size();
    // An upload replaces a file of the same name.
    files[body.substr(from, body.find('"', from) - from)] = body.substr(head + 4, end - head - 4);
}

} // namespace world
