/*
 * Ciphers and deciphers whole strings in memory with OpenSSL's EVP functions. Both public methods
 * first refuse empty arguments, then go through the same run, where a flag gives the direction,
 * the key's length picks the cipher, and the IV must fill one block of 16 bytes.
 */
#include "foundation/helpers/AesCrypt.hpp"

#include <openssl/evp.h>

#include <memory>
#include <stdexcept>

namespace {

const EVP_CIPHER* CipherFor(size_t keyLength) {
    switch (keyLength) {
        case 16: return EVP_aes_128_cbc();
        case 24: return EVP_aes_192_cbc();
        case 32: return EVP_aes_256_cbc();
        default: throw std::runtime_error("a key has 16, 24 or 32 bytes");
    }
}

void ExpectText(std::string_view text, const char* name) {
    if (text.empty()) throw std::invalid_argument(name);
}

std::string Run(std::string_view input, std::string_view key, std::string_view iv, bool encrypt) {
    if (iv.size() != 16) throw std::runtime_error("an IV has 16 bytes");
    const auto bytes = [](std::string_view text) { return reinterpret_cast<const uint8_t*>(text.data()); };
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    // Padding adds 1 to 16 bytes, so one spare block is enough: 5 bytes become 16, and 16 become
    // 32.
    std::string output(input.size() + 16, '\0');
    auto* to = reinterpret_cast<uint8_t*>(output.data());
    int length = 0, rest = 0;
    // The order is fixed: the final call writes behind what the update wrote. It adds the padded
    // last block or, when deciphering, checks and strips the padding, which is where a wrong key
    // usually shows.
    if (!EVP_CipherInit_ex(context.get(), CipherFor(key.size()), nullptr, bytes(key), bytes(iv), encrypt) ||
        !EVP_CipherUpdate(context.get(), to, &length, bytes(input), int(input.size())) || !EVP_CipherFinal_ex(context.get(), to + length, &rest))
        throw std::runtime_error("the text can't be deciphered");
    output.resize(size_t(length + rest));
    return output;
}

}  // namespace

std::string AesCrypt::EncryptStringToBytes(std::string_view plainText, std::string_view Key, std::string_view IV) {
    ExpectText(plainText, "plainText");
    ExpectText(Key, "Key");
    ExpectText(IV, "IV");
    return Run(plainText, Key, IV, true);
}

std::string AesCrypt::DecryptStringFromBytes(std::string_view cipherText, std::string_view Key, std::string_view IV) {
    ExpectText(cipherText, "cipherText");
    ExpectText(Key, "Key");
    ExpectText(IV, "IV");
    return Run(cipherText, Key, IV, false);
}
