// Turns texts into ciphers and back: AES, CBC, PKCS#7. The caller brings the key, whose length says which AES.
#pragma once
#include <string>
#include <string_view>

class AesCrypt {
public:
    // Both throw std::invalid_argument for an empty argument, and std::runtime_error for a wrong key or a broken cipher.
    static std::string EncryptStringToBytes(std::string_view plainText, std::string_view Key, std::string_view IV);
    static std::string DecryptStringFromBytes(std::string_view cipherText, std::string_view Key, std::string_view IV);
};
