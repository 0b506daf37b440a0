#include "foundation/helpers/AesCrypt.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

std::string AesCrypt::EncryptStringToBytes(std::string_view plainText, std::string_view Key, std::string_view IV) { /* NOT BUILT YET */
    throw std::logic_error("AesCrypt::EncryptStringToBytes");
}
std::string AesCrypt::DecryptStringFromBytes(std::string_view cipherText, std::string_view Key, std::string_view IV) { /* NOT BUILT YET */
    throw std::logic_error("AesCrypt::DecryptStringFromBytes");
}
