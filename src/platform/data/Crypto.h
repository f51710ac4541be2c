// Digests and encryption.
#pragma once

#include "platform/data/Value.h"

#include <optional>
#include <span>

namespace platform {

// 32 lower-case hexadecimal digits.
std::string md5Hex(std::string_view data);

// Encrypts with an RSA public key under PKCS #1 v1.5 padding. Modulus, exponent and result are hexadecimal.
// The text is taken in pieces of 11 bytes less than the modulus; each gives one block. Empty when the key is
// unsound.
std::string rsaEncryptHex(std::string_view text, const std::string& modulus,
                          const std::string& exponent = "10001");

// Whether data was signed by the owner of a key. The data comes in pieces, so that files of any size can be
// tested. A signature is what `openssl dgst -sha256 -sign key.pem package` writes; its public key is the
// hexadecimal form of `openssl pkey -in key.pem -pubout -outform DER`.
class SignatureCheck {
public:
    explicit SignatureCheck(std::string_view publicKey);
    bool hasSoundKey() const { return digest_ != nullptr; }
    void add(std::span<const uint8_t> data);
    bool matches(std::span<const uint8_t> signature); // once, at the end; never under an unsound key

private:
    std::shared_ptr<void> digest_;
};

Bytes randomBytes(size_t count);

// Encryption that notices every change, under a key of 32 bytes.
inline constexpr size_t sealKeySize = 32;
Bytes seal(std::string_view secret, std::span<const uint8_t> key);
// Nothing when the data was not sealed under this key.
std::optional<std::string> unseal(std::span<const uint8_t> sealed, std::span<const uint8_t> key);

} // namespace platform
