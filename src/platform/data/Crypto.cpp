/*
 * Wraps OpenSSL for digests, RSA encryption, signature checks and sealing under a secret key.
 * Smart pointers own the OpenSSL objects, so each early return releases them. An unsound RSA or
 * signature key, or sealed data that does not verify, shows as an empty result or false, while a
 * failing digest, random source or encryption throws. The sealing pair shares one byte layout, so
 * both sides must change together.
 */
#include "platform/data/Crypto.h"

#include <openssl/bn.h>
#include <openssl/core_names.h>
#include <openssl/evp.h>
#include <openssl/param_build.h>
#include <openssl/rand.h>
#include <openssl/rsa.h>
#include <openssl/x509.h>

#include <algorithm>
#include <stdexcept>

namespace platform {

namespace {

// Makes a deleter from a release function. unique_ptr calls it only for pointers that are not
// null, so failed allocations need no case here.
template <auto Free>
struct Freed {
    template <class T>
    void operator()(T* object) const {
        Free(object);
    }
};
using Number = std::unique_ptr<BIGNUM, Freed<BN_free>>;
using ParameterBuilder = std::unique_ptr<OSSL_PARAM_BLD, Freed<OSSL_PARAM_BLD_free>>;
using Parameters = std::unique_ptr<OSSL_PARAM, Freed<OSSL_PARAM_free>>;
using Key = std::unique_ptr<EVP_PKEY, Freed<EVP_PKEY_free>>;
using KeyContext = std::unique_ptr<EVP_PKEY_CTX, Freed<EVP_PKEY_CTX_free>>;
using CipherContext = std::unique_ptr<EVP_CIPHER_CTX, Freed<EVP_CIPHER_CTX_free>>;

// OPENSSL_free is a macro and cannot be a template argument, so this function stands in for it.
void freeBytes(uint8_t* bytes) {
    OPENSSL_free(bytes);
}

std::string hex(std::span<const uint8_t> bytes) {
    static constexpr char digits[] = "0123456789abcdef";
    std::string text;
    text.reserve(bytes.size() * 2);
    for (const uint8_t byte : bytes) text += digits[byte >> 4], text += digits[byte & 15];
    return text;
}

const uint8_t* raw(std::string_view text) {
    return reinterpret_cast<const uint8_t*>(text.data());
}

// BN_hex2bn tells how many digits it took and stops at the first character that is not
// hexadecimal. "10001" gives 5 and is accepted; "10x01" gives 2 against a length of 5, so the
// partial number is freed and null returned.
Number number(const std::string& digits) {
    BIGNUM* value = nullptr;
    if (BN_hex2bn(&value, digits.c_str()) != static_cast<int>(digits.size())) {
        BN_free(value);
        value = nullptr;
    }
    return Number(value);
}

Key publicKey(const std::string& modulus, const std::string& exponent) {
    // The builder keeps pointers to these numbers until OSSL_PARAM_BLD_to_param runs, so both must
    // live until then.
    const Number n = number(modulus), e = number(exponent);
    const ParameterBuilder builder(OSSL_PARAM_BLD_new());
    if (!n || !e || !OSSL_PARAM_BLD_push_BN(builder.get(), OSSL_PKEY_PARAM_RSA_N, n.get()) ||
        !OSSL_PARAM_BLD_push_BN(builder.get(), OSSL_PKEY_PARAM_RSA_E, e.get()))
        return nullptr;
    const Parameters parameters(OSSL_PARAM_BLD_to_param(builder.get()));
    const KeyContext context(EVP_PKEY_CTX_new_from_name(nullptr, "RSA", nullptr));
    EVP_PKEY* key = nullptr;
    if (EVP_PKEY_fromdata_init(context.get()) <= 0 ||
        EVP_PKEY_fromdata(context.get(), &key, EVP_PKEY_PUBLIC_KEY, parameters.get()) <= 0)
        return nullptr;
    return Key(key);
}

constexpr size_t nonceSize = 12, tagSize = 16;

} // namespace

std::string md5Hex(std::string_view data) {
    uint8_t digest[EVP_MAX_MD_SIZE];
    unsigned size = 0;
    if (!EVP_Digest(data.data(), data.size(), digest, &size, EVP_md5(), nullptr))
        throw std::runtime_error("no MD5");
    return hex({digest, size});
}

// A 1024-bit modulus makes block 128, so a text of 200 bytes is cut into 117 and 83 and gives two
// blocks, 512 hexadecimal digits. An empty text gives an empty result, just as a failure does.
std::string rsaEncryptHex(std::string_view text, const std::string& modulus, const std::string& exponent) {
    const Key key = publicKey(modulus, exponent);
    const KeyContext context(key ? EVP_PKEY_CTX_new(key.get(), nullptr) : nullptr);
    if (!context || EVP_PKEY_encrypt_init(context.get()) <= 0 ||
        EVP_PKEY_CTX_set_rsa_padding(context.get(), RSA_PKCS1_PADDING) <= 0)
        return "";
    const size_t block = static_cast<size_t>(EVP_PKEY_get_size(key.get()));
    // A block of 11 would leave empty pieces and a loop without end; a smaller one would wrap the
    // unsigned difference.
    if (block <= 11) return "";
    std::string out;
    while (!text.empty()) {
        const std::string_view piece = text.substr(0, block - 11);
        Bytes cipher(block);
        size_t size = block;
        if (EVP_PKEY_encrypt(context.get(), cipher.data(), &size, raw(piece), piece.size()) <= 0) return "";
        out += hex({cipher.data(), size});
        text.remove_prefix(piece.size());
    }
    return out;
}

SignatureCheck::SignatureCheck(std::string_view publicKey) {
    long size = 0;
    const std::unique_ptr<uint8_t, Freed<freeBytes>> bytes(
        OPENSSL_hexstr2buf(std::string(publicKey).c_str(), &size));
    // d2i_PUBKEY moves the pointer it is given, so it gets a copy and bytes keeps the start for
    // freeing.
    const uint8_t* at = bytes.get();
    const Key key(at ? d2i_PUBKEY(nullptr, &at, size) : nullptr);
    const std::shared_ptr<EVP_MD_CTX> digest(EVP_MD_CTX_new(), EVP_MD_CTX_free);
    if (key && EVP_DigestVerifyInit(digest.get(), nullptr, EVP_sha256(), nullptr, key.get()) > 0)
        digest_ = digest;
}

void SignatureCheck::add(std::span<const uint8_t> data) {
    if (digest_) EVP_DigestVerifyUpdate(static_cast<EVP_MD_CTX*>(digest_.get()), data.data(), data.size());
}

bool SignatureCheck::matches(std::span<const uint8_t> signature) {
    // The final step gives 0 for a wrong signature and may give a negative number for other
    // failures, so only 1 counts.
    return digest_ && EVP_DigestVerifyFinal(static_cast<EVP_MD_CTX*>(digest_.get()), signature.data(),
                                            signature.size()) == 1;
}

Bytes randomBytes(size_t count) {
    Bytes bytes(count);
    if (RAND_bytes(bytes.data(), static_cast<int>(count)) != 1) throw std::runtime_error("no random numbers");
    return bytes;
}

// Nonce, tag, then the encrypted text.
Bytes seal(std::string_view secret, std::span<const uint8_t> key) {
    if (key.size() != sealKeySize) throw std::invalid_argument("key of a wrong size");
    Bytes out = randomBytes(nonceSize);
    // A secret of 5 bytes takes 12 + 16 + 5 = 33 bytes; growing keeps the nonce in front.
    out.resize(nonceSize + tagSize + secret.size());
    const CipherContext context(EVP_CIPHER_CTX_new());
    int size = 0;
    // The tag exists only after the final step, so it is fetched last. GCM writes no bytes in that
    // step, so it may point at the end of the buffer.
    if (!EVP_EncryptInit_ex(context.get(), EVP_aes_256_gcm(), nullptr, key.data(), out.data()) ||
        !EVP_EncryptUpdate(context.get(), out.data() + nonceSize + tagSize, &size, raw(secret),
                           static_cast<int>(secret.size())) ||
        !EVP_EncryptFinal_ex(context.get(), out.data() + out.size(), &size) ||
        !EVP_CIPHER_CTX_ctrl(context.get(), EVP_CTRL_GCM_GET_TAG, tagSize, out.data() + nonceSize))
        throw std::runtime_error("cannot encrypt");
    return out;
}

std::optional<std::string> unseal(std::span<const uint8_t> sealed, std::span<const uint8_t> key) {
    if (key.size() != sealKeySize || sealed.size() < nonceSize + tagSize) return std::nullopt;
    const auto cipher = sealed.subspan(nonceSize + tagSize);
    std::string out(cipher.size(), '\0');
    auto* const to = reinterpret_cast<uint8_t*>(out.data());
    const CipherContext context(EVP_CIPHER_CTX_new());
    int size = 0;
    // The expected tag must be set before the final step, which compares it. Until then out holds
    // unproven text, so it is returned only afterwards.
    if (!EVP_DecryptInit_ex(context.get(), EVP_aes_256_gcm(), nullptr, key.data(), sealed.data()) ||
        !EVP_DecryptUpdate(context.get(), to, &size, cipher.data(), static_cast<int>(cipher.size())) ||
        !EVP_CIPHER_CTX_ctrl(context.get(), EVP_CTRL_GCM_SET_TAG, tagSize,
                             const_cast<uint8_t*>(sealed.data() + nonceSize)) ||
        EVP_DecryptFinal_ex(context.get(), to + out.size(), &size) <= 0)
        return std::nullopt;
    return out;
}

} // namespace platform
