// Mixes and unmixes the texts of tables. A mixed text has a header, and each of its characters is combined (XOR) with one of the
// key's. This keeps curious players from reading the odds in a text editor; it is no protection.
#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace Tillgrove::Common {

class CodingUtil {
public:
    static constexpr std::u16string_view charHeadArray = u"%mixed1%";

    // Nothing if the text isn't mixed. The key has 16 units; a shorter one throws.
    static std::optional<std::string> CharXorDecrypt(std::string_view input, std::u16string_view key);
    static std::string CharXorEncrypt(std::string_view input, std::u16string_view key);
    static std::u16string_view keyToCharArray(std::u16string_view key);

    static std::u16string ToUtf16(std::string_view text);
    static std::string ToUtf8(std::u16string_view text);
};

}  // namespace Tillgrove::Common
